using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// From a tapped target to the question: the figure walks to where it would act from, but the unit keeps its cell.
public sealed partial class BattleWnd
{
    private const uint OutOfReachString = 5085;
    private const uint NoTargetString = 5086;

    public static bool SkillCanAttack(SkillEffectTarget skillTarget, BattleUnit aTarget) => skillTarget switch
    {
        SkillEffectTarget.Player => aTarget.UnitType == UnitType.Player,
        SkillEffectTarget.Enemy => aTarget.UnitType is UnitType.Enemy or UnitType.Other,
        _ => false,
    };

    public IEnumerator ShowATKPreview(BattleUnit atkUnit, BattleUnit TargetUnit, BattleCell battleCell)
    {
        var battle = m_battleBase;
        if (battle.m_FocusUnitFMD.Count == 0)
            yield break;
        if (atkUnit.m_BHero?.GetSkill(BSKType.AtkSkill) is not { xmlData: { } row } attack)
        {
            EngineLog.Error("ATK Unit Get ATKSkill ERROR!!");
            yield break;
        }
        if (new CastPlanner(battle, atkUnit, attack).PlanAttack(battleCell.m_Pos) is not { } path)
        {
            EngineLog.Info("Find useFMD ERROR!!");
            yield break;
        }
        if (!BeginPreview(atkUnit, path.vTo))
            yield break;

        (battle.m_TempNowFocusTargets, battle.m_NowFocusTarget, m_NowSkill) = ([TargetUnit], TargetUnit, attack);
        battleCell.IsDanger = TargetUnit.IsSkillTarget = true;
        battle.ShowAnotherUnits(false, HeroElement.None, [TargetUnit]);
        foreach (var unit in battle.AllAliveUnits)
            unit.HideInfo();
        yield return WalkToPreview(atkUnit, CtrlState.MovingCheck);
        if (m_IsAutoMode)
            yield break;
        ShowPreviewCamera([TargetUnit], row, atkUnit, TargetUnit, battleCell);
        if (BattlePredictionAlert)
            SetPreviewInfo(atkUnit, Foresee(atkUnit, row, [TargetUnit])[0], attack);
        CheckCtrlState();
    }

    public IEnumerator ShowSkillPreview(BSkill skill, BattleUnit atkUnit, BattleCell battleCell)
    {
        var battle = m_battleBase;
        var paths = battle.m_SkillFocusUnitFMD.Count > 0 ? battle.m_SkillFocusUnitFMD : battle.m_FocusUnitFMD;
        var cast = new CastPlanner(battle, atkUnit, skill).PlanCast(paths, battleCell.m_Pos, GetMoveBeforeUseRAP(atkUnit, WalkSoFar(atkUnit)));
        if (cast is not var (path, targets) || !BeginPreview(atkUnit, path.vTo))
        {
            SimpleTipObj.Create(Settings.GetString(cast == null && paths.Count > 0 ? NoTargetString : OutOfReachString));
            battle.SetCtrlState(CtrlState.ViewSkill);
            yield break;
        }

        m_HitV2 = battleCell.m_Pos;
        InfoAnim(bBottom: false, bOpen: false);
        ChangeState(CtrlState.ViewSpread);
        yield return WalkToPreview(atkUnit, CtrlState.SpreadCheck);
        if (m_IsAutoMode)
            yield break;
        battle.m_TempNowFocusTargets = targets;
        battle.m_NowFocusTarget ??= targets[0];
        if (!BattlePredictionAlert)
        {
            onClickAlertOK();
            yield break;
        }

        var row = skill.xmlData!;
        SetPreviewInfo(atkUnit, [.. Foresee(atkUnit, row, targets)], battleCell, skill);
        var rap = atkUnit.m_BHero!.m_RAP;
        if (skill.cBSKType is BSKType.SPSKill or BSKType.TacticsSkill)
            ShowPreviewInfo(true, true, -1, -1);
        else
            ShowPreviewInfo(true, true, rap, row.costType is CostType.CostAllRAP or CostType.CostAllRapAoyiPower ? 0 : rap + GetMoveBeforeUseRAP(atkUnit, m_UseFMD) - row.Cost);
        var farthest = targets.OrderBy(target => Apart(m_focusPos, target.m_Pos)).Last();
        ShowPreviewCamera([.. targets], row, atkUnit, battle.m_NowFocusTarget, row.SpreadShape == SpreadShape.Line ? battle.GetBattleCell(farthest.m_Pos)! : battleCell);
    }

    /// <summary>The way that a scripted walk takes, whatever stands or lies in it.</summary>
    public FindMoveData? SetMovingUnitFMD(BattleUnit unit, GridPos vTargetPos)
    {
        var steps = (int)SkillAreas.VerticalDistance(unit.m_Pos, vTargetPos) + 3;
        unit.m_MovePos = unit.m_Pos;
        return m_battleBase.m_BattleMap
            .GetAllFindMovePath(unit, unit.m_Pos, unit.m_BHero?.m_RAP ?? 0, m_battleBase.GetBattleUnitByPos, _ => true, new HashSet<GridPos>(), [], [], true, steps)
            .Find(path => path.vTo == vTargetPos);
    }

    private List<DefenderInfo> Foresee(BattleUnit unit, SkillSetting skill, List<BattleUnit> targets) =>
        m_battleBase.AsIfWalked(unit, m_UseFMD, () => m_battleBase.m_BattleCalc.CalculateAttackResult(m_battleBase, unit, unit.m_Pos, skill, false, targets));

    /// <summary>Lays the figure's steps to the cell ready and clears the screen; false if the unit may not go there.</summary>
    private bool BeginPreview(BattleUnit unit, GridPos from)
    {
        var battle = m_battleBase;
        if (!battle.CheckFocusUnitCanMoveThenShowStep(from, out var path))
            return false;
        // What is paid for is the way from the unit's cell; the figure walks on from where it stands.
        m_UseFMD = path ?? new FindMoveData { vFrom = from, vTo = from };
        m_focusPos = from;
        // Automatic play can drop the preview before the camera has framed it.
        battle.m_OldCameraSize = battle.m_BCamera.Size;
        unit.m_MovePos = battle.m_MoveTmpPos;
        battle.ResetMoveStepFroMoveTemp(battle.GetFMDFromMoveTmpToTargetPos(battle.m_MoveTmpPos, from, false) ?? new FindMoveData());
        InfoAnim(bBottom: true, bOpen: false);
        SetCmdAnim(false);
        BottomTipSkillTweenAlpha(false);
        SetBottomInfo(unit);
        battle.ClearTargetMark();
        ClearMarks();
        return true;
    }

    private IEnumerator WalkToPreview(BattleUnit unit, CtrlState then)
    {
        yield return m_battleBase.UnitMovePos(unit, false, true);
        PlaceFigure(unit, m_focusPos);
        m_battleBase.SetCtrlState(then);
        // Switched on during the walk, when nothing could be dropped.
        if (m_IsAutoMode)
            ClickAutoEvent();
    }
}
