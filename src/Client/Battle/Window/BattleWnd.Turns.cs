/*
 * Ends the player's turn and announces the next one. The button leads to TurnEnd, directly or
 * through a question, and TurnEnd clears what the player had open before the controller changes
 * turns. The controller's ChangeTurning state then calls BeginTurn, which plays ChangeTurnAnim
 * with RoundEndEventCheck as its callback.
 */
using System.Collections;
using GameCore;
using GameCore.BattleGameCore;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// The end of the player's turn, and the beginning of each.
public sealed partial class BattleWnd
{
    private const uint EndTurnString = 5066;
    private const uint WalkLeftString = 5088;

    public void OnClickTurnEndBtn()
    {
        // Panels that still slide are no reason to refuse: the button can be seen and pressed.
        if (!MayEndTurn || m_bIsStageInfoing || IsActing)
            return;
        // A walk that was not confirmed does not count. Who answers no keeps it.
        if (TurnEndAlert && IsWalkOpen)
            AlertYesNo.Create(null, Settings.Format(WalkLeftString, m_battleBase.m_NowFocusUnit!.m_BHero!.pName), okFunc: TurnEnd);
        else if (TurnEndAlert)
            AlertYesNo.Create(null, EndTurnString, okFunc: TurnEnd);
        else
            TurnEnd();
    }

    public IEnumerator ChangeTurnAnim(Action callBack)
    {
        var turn = m_battleBase.m_NowTurn;
        // This turn has no announcement outside MonsterPvp: it goes straight to the AI, and the
        // callback is not called.
        if (turn == TurnType.PLAYERPET && m_BattleType != BattleType.MonsterPvp)
        {
            ShowBars();
            m_battleBase.AIEnd();
            yield break;
        }

        yield return Undisturbed(Announce());
        // The battle can end during the announcement, and then the turn must not go on.
        if (m_battleBase.ctrlState != CtrlState.BattleEnd)
            callBack();

        IEnumerator Announce()
        {
            // The turn OTHER gets no banner, but the units still show the change.
            if (turn != TurnType.OTHER)
                yield return ShowTurnBanner(turn == TurnType.ENEMY);
            yield return m_battleBase.UnitShowChangeTurn();
        }
    }

    private void TurnEnd()
    {
        // Asked again, because the answer to the question may come after the turn has stopped
        // being the player's to end.
        if (!MayEndTurn)
            return;
        StopRoutines();
        // Needs the chosen unit, whose figure it puts back, so it comes before SetWait and
        // ChangeTurn.
        DropPlan();
        m_battleBase.SetCtrlState(CtrlState.None);
        m_battleBase.ResetCellsStatus(true, true);
        SetCmdAnim(false);
        BottomTipSkillTweenAlpha(false);
        BottomTipAlertTweenAlpha(false);
        InfoAnim(bBottom: true, bOpen: false);
        m_battleBase.m_NowFocusUnit?.SetWait();
        m_battleBase.ChangeTurn();
        UpdateTactics();
    }

    private void BeginTurn()
    {
        RestUnits();
        CloseAllWnd();
        m_battleBase.ResetCellsStatus(true, true);
        ShowRound(m_battleBase.m_nRound);
        CheckNextTutorial();
        StartRoutine(ChangeTurnAnim(RoundEndEventCheck));
    }
}
