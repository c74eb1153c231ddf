using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>
/// Units walk cell by cell. The player's walk is only a plan until it is confirmed: it changes <see cref="m_MoveTmpPos"/> and
/// not the unit's cell. The walks of the AI and of events count at once.
/// </remarks>
public partial class BattleBase
{
    private bool IsMonsterPvp => Manager.BattleType == BattleType.MonsterPvp;

    /// <summary>Whether the unit in focus may go to the cell. If it has to walk for it, its steps are laid ready.</summary>
    public bool CheckFocusUnitCanMoveThenShowStep(GridPos pos, out FindMoveData? useFMD)
    {
        useFMD = null;
        if (ctrlState is not (CtrlState.ViewMove or CtrlState.ViewSkill))
            return false;
        if (m_NowFocusUnit is not { } unit)
            return RefuseMove("m_NowFocusUnit is null");
        if (pos == unit.m_Pos && !unit.CannotAction)
            return true;
        if (unit.CannotMove || unit.CannotAction || !unit.HasMoveRAP())
            return false;
        if (GetBattleCell(pos) == null)
            return RefuseMove("cells.Length == 0");
        useFMD = m_FocusUnitFMD.Find(path => path.vTo == pos);
        if (useFMD == null)
            return RefuseMove("m_FocusUnitFMD Find false");
        SetCtrlState(CtrlState.Moving);
        unit.m_MovePos = unit.m_Pos;
        ResetMoveStepFroMoveTemp(useFMD);
        return true;
    }

    /// <summary>Lays the steps of another way ready.</summary>
    public void ResetMoveStepFroMoveTemp(FindMoveData? tmpFMD)
    {
        if (tmpFMD == null)
            return;
        m_MoveSetps.Clear();
        m_MoveSetps.AddRange(tmpFMD.passSteps);
    }

    public void SetUnitMovePos()
    {
        if (m_NowFocusUnit is { } unit)
            StartRoutine(UnitMovePos(unit, false, false));
    }

    /// <summary>Walks the steps that lie ready. The state stays <see cref="CtrlState.Moving"/>; the caller knows what comes next.</summary>
    /// <param name="bPreview">A walk to where an attack would be made from; the marks on the board stay as they are.</param>
    public IEnumerator UnitMovePos(BattleUnit unit, bool IsAiMove, bool bPreview)
    {
        unit.HideInfo();
        SetCtrlState(CtrlState.Moving);
        while (m_MoveSetps.Count > 0)
        {
            var step = m_MoveSetps[0];
            m_MoveSetps.RemoveAt(0);
            unit.MoveToDirect(step.Direct);
            var pos = unit.m_MovePos;
            Guard.Run(this, () => UpdateSkillBtns?.Invoke(unit, (unit.m_BHero?.m_RAP ?? 0) + (GetBattleCell(pos)?.m_NowCostRAP ?? 0)));
            yield return ShowStep(unit, step);
            if (IsAiMove)
                unit.SetPos(pos.x, pos.y, true);
            else if (!bPreview)
                UpdateUnitInfoAndCellinMoving(unit, pos);
        }
        EndWalk(unit);
        if (IsAiMove)
            OnAIMoveEnd(true);
    }

    /// <summary>The unit in focus walks on from where it has come so far, while its range stays on the board.</summary>
    public IEnumerator UnitMovinginViewMove(GridPos vGoal)
    {
        if (ctrlState != CtrlState.ViewMove || m_NowFocusUnit is not { } unit)
            yield break;
        if (unit.m_MovePos == default)
            unit.m_MovePos = unit.m_Pos;
        if (GetFMDFromMoveTmpToTargetPos(m_MoveTmpPos, vGoal, false) is { } path)
        {
            // The way begins there, wherever a push or a dash has taken the unit since its last walk.
            unit.m_MovePos = path.vFrom;
            ResetMoveStepFroMoveTemp(path);
            yield return UnitMovePos(unit, false, false);
            SetCtrlState(CtrlState.ViewMove);
            Guard.Raise(this, OnUpdateEndMoveBtn);
        }
        if (!m_IsAutoMode)
            yield break;
        ResetCellsStatus(true, true);
        OnAIMoveEnd(true);
    }

    /// <summary>A walk that a story tells; whatever the player is in the middle of stays as it is.</summary>
    public IEnumerator EventUnitMove(FindMoveData aFMD, BattleUnit unit)
    {
        unit.HideInfo();
        unit.m_MovePos = unit.m_Pos;
        foreach (var step in aFMD.passSteps.ToArray())
        {
            unit.MoveToDirect(step.Direct);
            yield return ShowStep(unit, step);
            unit.SetPos(unit.m_MovePos.x, unit.m_MovePos.y, true);
        }
        EndWalk(unit);
    }

    /// <summary>While the player's unit walks, the enemies show what it could do to them from the cell that it has reached.</summary>
    public void UpdateUnitInfoAndCellinMoving(BattleUnit unit, GridPos pos)
    {
        if (GetBattleCell(pos) is not { } cell || m_BattleMap.GetBattlePoint(pos) == null || m_IsAutoMode || !IsPlayersTurn)
            return;
        SetCellsStatus(m_canATKV2s.Values.SelectMany(ring => ring), SetCellType.Atk, !cell.IsMoveFar || unit.HasATKRAP(cell.m_NowCostRAP));
        foreach (var enemy in m_AllEnemyList)
            UpdateInfoText(pos, unit, enemy);
    }

    /// <summary>Puts every unit back to where it last settled.</summary>
    public void ReCheckAllUnitFace()
    {
        foreach (var unit in m_AllUnitList)
            unit.RestoreTransPosAndDirect(false);
        if (IsDeploying)
            SetAllBirthMD();
    }

    /// <summary>Draws a way on the cells, as a rail with a mark at its end.</summary>
    public void ShowMovingTail(FindMoveData path)
    {
        var pos = path.vFrom;
        foreach (var (index, step) in path.passSteps.Index())
        {
            if (index == 0)
                GetBattleCell(pos)?.ShowMoveRailStart(step.Direct);
            else
                GetBattleCell(pos)?.ShowMoveRailTurn(path.passSteps[index - 1].Direct, step.Direct);
            pos += step.Direct.ToStep();
        }
        GetBattleCell(pos)?.ShowMoveRailFinal();
    }

    private IEnumerator ShowStep(BattleUnit unit, MoveStep step)
    {
        CameraToFocusCell(unit.m_MovePos, 0, null);
        return ShowMotion(unit, unit.m_MovePos, place => unit.UnitMove(place, step.WayType));
    }

    /// <summary>Takes a unit's figure to a cell. It stands exactly there afterwards, even if the motion has failed.</summary>
    private IEnumerator ShowMotion(BattleUnit unit, GridPos to, Func<Vector3, IEnumerator> motion)
    {
        if (PlaceOn(to) is not { } place)
            yield break;
        yield return StartRoutine(motion(place));
        unit.CloseTwPMove(place);
    }

    /// <summary>Where the object of a unit is when it stands on a cell.</summary>
    public Vector3? PlaceOn(GridPos pos) => GetBattleCell(pos)?.Object.LocalPosition + BattleUnit.UnitOffset;

    private void EndWalk(BattleUnit unit) => Guard.Run(this, () =>
    {
        unit.SetWait();
        unit.ShowInfo();
    });

    private static bool RefuseMove(string reason)
    {
        EngineLog.Warning(reason);
        return false;
    }
}
