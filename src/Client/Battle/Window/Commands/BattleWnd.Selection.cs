using System.Collections;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// Choosing a unit, and letting it go.
public sealed partial class BattleWnd
{
    /// <summary>The range that is still spreading over the board.</summary>
    private Routine? _range;

    /// <summary>The player's unit that was chosen last, until somebody else or nobody is.</summary>
    public BattleUnit? LastClickPlayerUnit { get; set; }

    /// <summary>Nobody has tapped the unit, so a panel that still slides is no reason to refuse.</summary>
    /// <param name="keepsWalk">The figure stays where it has walked to.</param>
    public void ClickPlayerUnit(BattleUnit? unit, bool keepsWalk = false)
    {
        if (MaySelect(evenIfAniming: true))
            Select(unit, keepsWalk, movesCamera: !IsOpeningView(unit));
    }

    /// <summary>Automatic play was switched off. What it has done last may have been the last that could be done.</summary>
    private void TakeOver(BattleUnit unit)
    {
        if (AutoTurnEnd && m_battleBase.CheckTurnEnd())
            TurnEnd();
        else
            ClickPlayerUnit(unit);
    }

    /// <param name="bForAlertBack">A command was taken back: the figure stays where it has walked to.</param>
    /// <param name="bDontMoveCamera">The player has tapped it, so it is in view.</param>
    public void ClickPlayerUnit(BattleUnit? unit, bool bForAlertBack, bool bDontMoveCamera)
    {
        if (!MaySelect(evenIfAniming: bForAlertBack))
            return;
        // Resting can't be taken back. Only a second tap offers it, and none that takes a walk back: nobody who clicks on may
        // find it where another button was.
        var isSecondTap = bDontMoveCamera && unit != null && unit == LastClickPlayerUnit && !IsWalkOpen;
        Select(unit, bForAlertBack, !bDontMoveCamera);
        m_CmdStop.Object.Active = isSecondTap && MayRest;
    }

    /// <summary>Shows a unit that the player does not command, with what it threatens.</summary>
    public void ClickOtherUnit(BattleUnit? unit, bool bDontMoveCamera)
    {
        if (unit is not { IsAlive: true } || IsDeafToTaps)
            return;
        var battle = m_battleBase;
        LastClickPlayerUnit = null;
        m_CmdEndMoveBtn.Object.Active = m_CmdStop.Object.Active = m_TacticsArea.Active = false;
        battle.m_NowFocusUnit?.RestoreTransPosAndDirect(true);
        if (IsCommanded(unit))
            return;
        battle.SetCtrlState(CtrlState.None);
        battle.ShowAnotherUnits(true, HeroElement.None, null);
        ShowMoveCells(unit, false);
        ShowCommandsOf(unit);
        if (!bDontMoveCamera)
            battle.CameraToFocusCell(unit.m_Pos);
    }

    public void ShowWnd_ClickPlayerUnit()
    {
        InfoAnim(bBottom: true, bOpen: true);
        ShowDefaultCmd();
    }

    public void ShowMoveCells(BattleUnit aClickUnit, bool bdontResetTmpMove)
    {
        var battle = m_battleBase;
        ClearMarks();
        ShowHeight(battle.HeightOf(aClickUnit.m_Pos));
        battle.m_NowFocusUnit = aClickUnit;
        if (!bdontResetTmpMove)
            battle.m_MoveTmpPos = aClickUnit.m_Pos;
        if (IsCommanded(aClickUnit))
        {
            CloseForecastIfOpen();
            if (!aClickUnit.CannotAction)
                aClickUnit.SetMove();
        }
        Spread(m_BattleType == BattleType.MonsterPvp ? battle.ShowMoveCellsForMonsterPvp() : battle.ShowMoveCells());
    }

    /// <summary>Goes through the side of the chosen unit, backwards.</summary>
    public void onClickNextUnit() => StepThrough(-1, NextUnits);

    /// <summary>Goes forwards, through all who began the battle.</summary>
    public void onClickArrowLeft() => StepThrough(1, side => side == UnitType.Player ? m_battleBase.PlayerBirthUnits : m_battleBase.GetEnemyBattleUnitList);

    /// <summary>The player's are those who can still act.</summary>
    private IEnumerable<BattleUnit> NextUnits(UnitType side) => side == UnitType.Player
        ? m_battleBase.AllPlayerUnitList.Where(unit => IsCommanded(unit) && unit.IsAlive && !unit.IsEnd)
        : m_battleBase.GetEnemyBattleUnitList.Where(unit => unit.IsAlive);

    private void StepThrough(int step, Func<UnitType, IEnumerable<BattleUnit>> unitsOf)
    {
        if (m_battleBase is not { ctrlState: CtrlState.None or CtrlState.ViewMove, m_NowFocusUnit: { UnitType: UnitType.Player or UnitType.Enemy } chosen }
            || (unitsOf(chosen.UnitType).ToList() is var units && units.TrueForAll(unit => unit == chosen)))
            return;
        CloseForecastIfOpen();
        var index = units.IndexOf(chosen) + step;
        if (m_battleBase.GetBattleCell(units[index < 0 ? units.Count - 1 : index % units.Count].m_Pos) is not { } cell)
            return;
        ClickFloor(cell);
        // Unlike a unit that was tapped, this one may stand outside the picture.
        m_battleBase.CameraToFocusCell(cell.m_Pos);
    }

    private bool IsCommanded(BattleUnit unit) => m_BattleType == BattleType.MonsterPvp ? unit.m_PlayerID == Character.Id : unit.m_BHero is { bIsCanControl: true };

    private bool MaySelect(bool evenIfAniming)
    {
        var refusal = m_bIsAniming && !evenIfAniming ? $"0 : {m_bIsAniming}  {m_bIsStageInfoing}"
            : m_bIsStageInfoing ? $"1 : {m_bIsAniming}  {m_bIsStageInfoing}"
            : IsActing ? $"2 : {m_battleBase.ctrlState}"
            : !IsControllableTurn ? $"3 : {m_BattleType}  {m_battleBase.m_NowTurn}"
            : null;
        if (refusal != null)
            EngineLog.Info($"ClickPlayerUnit return{refusal}");
        return refusal == null;
    }

    private void Select(BattleUnit? unit, bool keepsWalk, bool movesCamera)
    {
        // Before anything is forgotten: a tap on a friend who is not the player's leaves the walk of the chosen unit as it is.
        if (unit is not { IsAlive: true, m_BHero: not null } || unit.m_PlayerID != Character.Id)
            return;
        var battle = m_battleBase;
        if (battle.m_IsToCloseAuto)
            battle.CloseBaseAutoMode();
        m_CmdStop.Object.Active = false;
        (LastClickPlayerUnit, battle.Plan) = (unit, null);
        PutFiguresBack();
        // A forecast renews talents and territories. Renewed here already, they are the same whether the player asks for one or not.
        battle.CheckPassiveSkill();
        PlaceFigure(unit, keepsWalk ? unit.m_MovePos : unit.m_Pos);
        if (movesCamera)
            battle.CameraToFocusCell(unit.m_MovePos);

        battle.SetCtrlState(unit.HasMoveRAP() ? CtrlState.ViewMove : CtrlState.None);
        if (unit.HasMoveRAP())
        {
            ShowMoveCells(unit, keepsWalk);
        }
        else
        {
            ClearMarks();
            battle.m_NowFocusUnit = unit;
            battle.m_FocusUnitFMD = [];
        }
        battle.ShowAnotherUnits(true);
        ShowCommandsOf(unit);
        UpdateSkillBtnsAndBottomRAP(unit, RapAfterWalk(unit));
        UpdateEndMoveBtn();
        ShowTacticsOf(unit);
    }

    private void ShowCommandsOf(BattleUnit unit)
    {
        SetBottomInfo(unit);
        ShowWnd_ClickPlayerUnit();
        StartRoutine(SetSkillListData(unit.m_BHero!));
    }

    private void ForgetLastTap() => LastClickPlayerUnit = null;

    private void Deselect()
    {
        PutFiguresBack();
        ClearMarks();
        m_battleBase.ShowAnotherUnits(true, HeroElement.None, null);
        m_battleBase.SetCtrlState(CtrlState.None);
        m_battleBase.m_NowFocusUnit = null;
        InfoAnim(bBottom: true, bOpen: false);
        InfoAnim(bBottom: false, bOpen: false);
        SetCmdAnim(false);
        BottomTipSkillTweenAlpha(false);
    }

    private void PutFiguresBack()
    {
        foreach (var unit in m_battleBase.AllPlayerUnitList)
            unit.RestoreTransPosAndDirect(false);
    }

    /// <summary>Only the figure: the unit keeps its cell.</summary>
    private void PlaceFigure(BattleUnit unit, GridPos pos)
    {
        unit.m_MovePos = pos;
        if (m_battleBase.GetBattleCell(pos) is { } cell)
            unit.CloseTwPMove(cell.Object.LocalPosition + BattleUnit.UnitOffset);
    }

    private int RapAfterWalk(BattleUnit unit) => unit.m_BHero!.m_RAP + GetMoveBeforeUseRAP(unit, m_battleBase.WayTo(unit, unit.m_MovePos));

    private void Spread(IEnumerator range)
    {
        _range?.Stop();
        _range = StartRoutine(range);
    }

    private void ClearMarks(bool focusToo = true)
    {
        _range?.Stop();
        m_battleBase.ResetCellsStatus(true, focusToo);
    }
}
