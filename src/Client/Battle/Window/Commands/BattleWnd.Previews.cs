using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using GameCore.SkillGameCore;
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
        if (AttackPlan.On(m_battleBase, atkUnit, TargetUnit, battleCell.m_Pos) is { } plan && SetOut(plan))
            yield return Propose(plan);
    }

    public IEnumerator ShowSkillPreview(BSkill skill, BattleUnit atkUnit, BattleCell battleCell)
    {
        var plan = new SkillPlan(m_battleBase, atkUnit, skill).AimAt(battleCell.m_Pos);
        if (plan == null || !SetOut(plan))
        {
            SimpleTipObj.Create(Settings.GetString(plan == null ? NoTargetString : OutOfReachString));
            m_battleBase.SetCtrlState(CtrlState.ViewSkill);
            yield break;
        }

        yield return Propose(plan);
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

    /// <summary>Makes this the plan, lays the figure's steps ready and clears the screen; false if the unit may not go there.</summary>
    private bool SetOut(Plan plan)
    {
        var (battle, unit, stands) = (m_battleBase, plan.Unit, m_battleBase.m_MoveTmpPos);
        if (!battle.CheckFocusUnitCanMoveThenShowStep(plan.From, out _))
            return false;
        battle.Plan = plan;
        // What is paid for is the way from the unit's cell; the figure walks on from where it stands.
        battle.m_MoveTmpPos = stands;
        battle.ResetMoveStepFroMoveTemp(battle.GetFMDFromMoveTmpToTargetPos(stands, plan.From, false) ?? new FindMoveData());
        InfoAnim(bBottom: true, bOpen: false);
        SetCmdAnim(false);
        BottomTipSkillTweenAlpha(false);
        SetBottomInfo(unit);
        ClearMarks();
        return true;
    }

    /// <summary>Shows the plan on the board, takes the figure to where it would act from, and asks.</summary>
    private IEnumerator Propose(Plan plan)
    {
        InfoAnim(bBottom: false, bOpen: false);
        ChangeState(CtrlState.ViewSpread);
        yield return m_battleBase.UnitMovePos(plan.Unit, false, true);
        PlaceFigure(plan.Unit, plan.From);
        m_battleBase.SetCtrlState(plan.Question);
        // Switched on during the walk, when nothing could be dropped.
        if (m_IsAutoMode)
            ClickAutoEvent();
        else
            Ask(plan);
    }

    /// <summary>Tells what the plan will come to and what it costs, and waits for the player's yes.</summary>
    private void Ask(Plan plan)
    {
        if (!BattlePredictionAlert)
        {
            onClickAlertOK();
            return;
        }

        var (battle, unit, row) = (m_battleBase, plan.Unit, plan.Skill!.xmlData!);
        var (before, after) = plan.Rap ?? (-1, -1);
        var results = battle.AsIfWalked(unit, plan.Walk, () => battle.m_BattleCalc.CalculateAttackResult(battle, unit, unit.m_Pos, row, false, plan.Targets));
        SetPreviewInfo(unit, [.. results], battle.GetBattleCell(plan.Aim)!, plan.Skill);
        ShowPreviewInfo(true, plan.Words, before, after);
        var edge = row.SpreadShape == SpreadShape.Line ? plan.Targets.OrderBy(target => Apart(plan.From, target.m_Pos)).Last().m_Pos : plan.Aim;
        ShowPreviewCamera([.. plan.Targets], row, unit, plan.Target, battle.GetBattleCell(edge)!);
    }
}
