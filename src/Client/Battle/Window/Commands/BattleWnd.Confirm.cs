using System.Collections;
using Assets.Modules.Battle;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// The player's yes. Only here does a unit leave its cell or pay for anything.
public sealed partial class BattleWnd
{
    [Wired] private Button m_CmdStop = null!;
    [Wired] private Button m_CmdEndMoveBtn = null!;
    [Wired] private TweenAlpha m_BottomTipAlertTwnA = null!;
    [Wired] private Text m_BottomTipAlertContext = null!;
    [Wired] private Button m_BottomTipAlertBack = null!;
    [Wired] private Button m_BottomTipAlertOK = null!;
    [Wired] private RapCrystals m_BottomTipRAPArea = null!;

    private Routine? _command;

    /// <param name="uBeforeRap">-1 for what costs no action points.</param>
    public void SetBottomTipAlert(bool bShowOK, string pContext, int uBeforeRap, int uAfterRap)
    {
        m_BottomTipAlertOK.Object.Active = bShowOK;
        m_BottomTipAlertBack.Object.Active = bShowOK && !IsLedByHand;
        m_BottomTipAlertContext.Content = pContext;
        m_BottomTipRAPArea.Object.Active = uBeforeRap != -1 && uAfterRap != -1;
        m_BottomTipRAPArea.Show(uBeforeRap);
        m_BottomTipRAPArea.BlinkFrom(uAfterRap);
    }

    /// <summary>The chosen unit's figure has walked, and the player has not confirmed it yet.</summary>
    private bool IsWalkOpen => m_battleBase.m_NowFocusUnit is { } unit && unit.m_MovePos != unit.m_Pos;

    public void UpdateEndMoveBtn()
    {
        m_CmdEndMoveBtn.Object.Active = IsWalkOpen;
        // The marker goes with the figure.
        if (m_battleBase.m_NowFocusUnit is { UnitType: UnitType.Player } unit)
            MarkOnly(m_battleBase.GetBattleCell(unit.m_MovePos));
    }

    public void onClickCmdEndMoveBtn()
    {
        if (m_battleBase is not { ctrlState: CtrlState.ViewMove, m_NowFocusUnit: { } unit } battle || !IsWalkOpen)
            return;
        battle.Plan = new WalkPlan(battle, unit);
        battle.SetCtrlState(battle.Plan.Question);
        onClickAlertOK();
    }

    /// <summary>Once a turn. In the arena nobody rests: there are no tactics to fill.</summary>
    private bool MayRest => m_battleBase is { CanRest: true, m_NowFocusUnit: { UnitType: UnitType.Player, IsStandBy: false } };

    /// <summary>The unit rests on its own cell; what it has left goes to the tactics.</summary>
    public void onClickCmdStop()
    {
        if (!MayRest || m_battleBase.m_NowFocusUnit is not { } unit || IsActing || m_battleBase.AwaitsYes)
            return;
        DropPlan();
        ClearMarks();
        BottomTipSkillTweenAlpha(false);
        m_CmdEndMoveBtn.Object.Active = false;
        m_battleBase.ChangeRapToTactics(unit);
        UpdateTactics();
        unit.PlayStandByVoice();
    }

    /// <summary>Lets another command be confirmed, whatever the last one does.</summary>
    public void BtnLockClose() => _command = null;

    public void onClickAlertOK()
    {
        if (!IsCarryingOut)
            _command = StartRoutine(onClickAlertOKCon());
    }

    public IEnumerator onClickAlertOKCon()
    {
        if (!m_battleBase.AwaitsYes || m_battleBase.Plan is not { } plan)
            yield break;
        m_CmdStop.Object.Active = m_CmdEndMoveBtn.Object.Active = false;
        _range?.Stop();
        yield return plan.Skill == null ? CarryOutMove(plan) : CarryOutSkill(plan, plan.Skill);
    }

    private IEnumerator CarryOutMove(Plan plan)
    {
        var (battle, unit) = (m_battleBase, plan.Unit);
        unit.PlayStandByVoice();
        CommitWalk(plan);
        battle.Plan = null;
        battle.UpdateCheckingPos(unit);
        CheckFloorObjStandEvent();
        battle.CheckPassiveSkill();
        CheckAllUnitState();
        Buttons2TweenPosAnim(true);
        ShowDefaultCmd();
        // A chest takes its time, and what the walk has cost shows already.
        UpdateBattleWndInfo();
        CheckBattleEventAndEditorEventForUnit();
        var isOver = false;
        StartRoutine(EventPosTriggering(() => isOver = true));
        yield return Wait.Until(() => isOver && !m_bIsAniming);
        ClearMarks();
        GoOn(hasActed: false);
    }

    private IEnumerator CarryOutSkill(Plan plan, BSkill skill)
    {
        var (battle, unit, target) = (m_battleBase, plan.Unit, plan.Target?.m_Pos ?? plan.Aim);
        Buttons2TweenPosAnim(true);
        // Only the cell counts: the range has asked already what the way to it costs.
        if (battle.AsIfWalked(unit, new FindMoveData { vTo = plan.From }, plan.Use) is not { } use)
        {
            // Without a forecast there is no button to go back with.
            if (!BattlePredictionAlert)
                StartRoutine(CancelSoon());
            yield break;
        }

        if (unit.m_BHero is { bIsCanControl: true } hero)
            BattleManager.StepCollection.Add(hero.Id, plan.LoggedAs, (int)skill.uXID, unit.m_Pos.x, unit.m_Pos.y, target.x, target.y);
        CommitWalk(plan);
        battle.CheckPassiveSkill();
        CloseAllWndAni();
        if (plan is SkillPlan)
            ShowSkillTip(use);
        CheckBattleEventAndEditorEventForUnit();
        yield return PlayBattleEventTrigger(false);
        // The controller says so only when the camera has arrived; nothing may come between.
        battle.SetCtrlState(CtrlState.Skilling);
        battle.SkillTimeLinePlay(use, SlideTime);
    }

    private IEnumerator CancelSoon()
    {
        yield return null;
        onClickAlertBack();
    }

    private void CommitWalk(Plan plan)
    {
        plan.Unit.UpdateRAP(GetMoveBeforeUseRAP(plan.Unit, plan.Walk));
        PlaceFigure(plan.Unit, plan.From);
        plan.Unit.SetPos(plan.From.x, plan.From.y, true);
    }
}
