using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// The player's yes. Only here does a unit leave its cell or pay for anything.
public sealed partial class BattleWnd
{
    private const uint MoveHereString = 5037;

    [Wired] private Button m_CmdStop = null!;
    [Wired] private Button m_CmdEndMoveBtn = null!;
    [Wired] private TweenAlpha m_BottomTipAlertTwnA = null!;
    [Wired] private Text m_BottomTipAlertContext = null!;
    [Wired] private Button m_BottomTipAlertBack = null!;
    [Wired] private Button m_BottomTipAlertOK = null!;
    [Wired] private RapCrystals m_BottomTipRAPArea = null!;

    private Routine? _command;

    /// <summary>A confirmed command waits for the stage's events, still in the state that it was given in.</summary>
    private bool IsCarryingOut => _command is { IsRunning: true };

    /// <param name="uBeforeRap">-1 for what costs no action points.</param>
    public void SetBottomTipAlert(bool bShowOK, string pContext, int uBeforeRap, int uAfterRap)
    {
        m_BottomTipAlertOK.Object.Active = m_BottomTipAlertBack.Object.Active = bShowOK;
        m_BottomTipAlertContext.Content = pContext;
        m_BottomTipRAPArea.Object.Active = uBeforeRap != -1 && uAfterRap != -1;
        m_BottomTipRAPArea.Show(uBeforeRap);
        m_BottomTipRAPArea.BlinkFrom(uAfterRap);
    }

    public void UpdateEndMoveBtn()
    {
        if (m_battleBase.m_NowFocusUnit is { } unit)
            m_CmdEndMoveBtn.Object.Active = m_battleBase.m_MoveTmpPos != unit.m_Pos;
    }

    public void onClickCmdEndMoveBtn()
    {
        if (m_battleBase is not { ctrlState: CtrlState.ViewMove, m_NowFocusUnit: { } unit } || (m_focusPos = m_battleBase.m_MoveTmpPos) == unit.m_Pos)
            return;
        m_UseFMD = WalkSoFar(unit);
        m_battleBase.SetCtrlState(CtrlState.MovingCheck);
        onClickAlertOK();
    }

    /// <summary>The unit rests on its own cell; what it has left goes to the tactics.</summary>
    public void onClickCmdStop()
    {
        if (m_battleBase is not { CanRest: true, m_NowFocusUnit: { UnitType: UnitType.Player } unit } || IsActing || IsConfirming)
            return;
        DropPreview();
        ClearMarks();
        BottomTipSkillTweenAlpha(false);
        m_CmdEndMoveBtn.Object.Active = false;
        m_battleBase.ChangeRapToTactics(unit);
        UpdateTactics();
        unit.PlayStandByVoice();
    }

    public void onClickAlertOK()
    {
        if (!m_bBtnLock && !IsCarryingOut)
            _command = StartRoutine(onClickAlertOKCon());
    }

    public IEnumerator onClickAlertOKCon()
    {
        if (!IsConfirming || m_battleBase.m_NowFocusUnit is not { } unit)
            yield break;
        m_bBtnLock = true;
        m_CmdStop.Object.Active = m_CmdEndMoveBtn.Object.Active = false;
        _range?.Stop();
        yield return m_battleBase.ctrlState == CtrlState.MovingCheck ? CarryOutMove(unit) : CarryOutSkill(unit, m_battleBase.ctrlState == CtrlState.ATKCheck);
    }

    private void ShowMovingEndCheck(int before, int after)
    {
        BottomTipSkillTweenAlpha(false);
        SetBottomTipAlert(true, Settings.GetString(MoveHereString), before, after);
        BottomTipAlertTweenAlpha(true);
        SetCmdAnim(false);
    }

    private IEnumerator CarryOutMove(BattleUnit unit)
    {
        var battle = m_battleBase;
        unit.PlayStandByVoice();
        CommitWalk(unit);
        battle.UpdateCheckingPos(unit);
        CheckFloorObjStandEvent();
        battle.CheckPassiveSkill();
        CheckAllUnitState();
        battle.UpdateAllFieldBBuff();
        battle.ReCalcAllUnitFieldBuff();
        Buttons2TweenPosAnim(true);
        ShowDefaultCmd();
        CheckBattleEventAndEditorEventForUnit();
        var isOver = false;
        StartRoutine(EventPosTriggering(() => isOver = true));
        yield return Wait.Until(() => isOver && !m_bIsAniming);
        m_bBtnLock = false;
        GoOnAfterMove(unit);
    }

    private void GoOnAfterMove(BattleUnit unit)
    {
        var battle = m_battleBase;
        if (battle.ctrlState == CtrlState.BattleEnd)
            return;
        if (battle.CheckBattleResult(m_AllBattleEventExList) != BattleResultType.None)
        {
            ChangeState(CtrlState.BattleEnd);
            return;
        }

        battle.SetCtrlState(CtrlState.None);
        ClearMarks();
        if (m_IsAutoMode)
            HandOverToAi();
        else if (AutoTurnEnd && battle.CheckTurnEnd())
            TurnEnd();
        else if (IsNoRAPButFullAoyi())
            AlertYesNo.Create(null, AoyiLeftString, okFunc: TurnEnd, cancelFunc: ClickFirstOne);
        else if (unit.IsAlive && unit.HasMoveRAP() && !IsTeachingMoves)
            ClickHasUnitEvent(UnitType.Player, unit, battle.GetBattleCell(unit.m_Pos)!);
        else
            ClickFirstOne();
    }

    private IEnumerator CarryOutSkill(BattleUnit unit, bool isAttack)
    {
        var battle = m_battleBase;
        var target = battle.m_NowFocusTarget?.m_Pos ?? m_HitV2;
        if (isAttack)
            battle.CheckPassiveSkill();
        Buttons2TweenPosAnim(true);
        if (battle.GetBattleCell(isAttack ? target : m_HitV2) is not { } centre || battle.SkillUseCtrl(unit, centre, m_NowSkill, isAttack ? null : m_spreadArea) is not { } use)
        {
            m_bBtnLock = false;
            // Without a forecast there is no button to go back with.
            if (!BattlePredictionAlert)
                StartRoutine(CancelSoon());
            yield break;
        }

        if (unit.m_BHero is { bIsCanControl: true } hero)
            BattleManager.StepCollection.Add(hero.Id, isAttack ? BattleCommand.Atk : BattleCommand.Skill, (int)m_NowSkill!.uXID, unit.m_Pos.x, unit.m_Pos.y, target.x, target.y);
        CommitWalk(unit);
        battle.UpdateAllFieldBBuff();
        CloseAllWndAni();
        if (!isAttack)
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

    private void CommitWalk(BattleUnit unit)
    {
        unit.UpdateRAP(GetMoveBeforeUseRAP(unit, m_UseFMD));
        PlaceFigure(unit, m_focusPos);
        unit.SetPos(m_focusPos.x, m_focusPos.y, true);
    }
}
