using System.Collections;
using GameCore.BattleGameCore;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// The end of the player's turn, and the beginning of each.
public sealed partial class BattleWnd
{
    private const uint EndTurnString = 5066;

    public void OnClickTurnEndBtn()
    {
        if (!MayEndTurn || IsDeafToTaps)
            return;
        if (TurnEndAlert && IsSomebodyReady)
            AlertYesNo.Create(null, EndTurnString, okFunc: TakeBackAndEnd);
        else
            TakeBackAndEnd();

        // A walk that was not confirmed does not count. Who answers no keeps it.
        void TakeBackAndEnd()
        {
            m_battleBase.m_NowFocusUnit?.RestoreTransPosAndDirect(true);
            TurnEnd();
        }
    }

    public IEnumerator ChangeTurnAnim(Action callBack)
    {
        var turn = m_battleBase.m_NowTurn;
        if (turn == TurnType.PLAYERPET && m_BattleType != BattleType.MonsterPvp)
        {
            m_battleBase.AIEnd();
            yield break;
        }

        yield return Undisturbed(Announce());
        if (m_battleBase.ctrlState != CtrlState.BattleEnd)
            callBack();

        IEnumerator Announce()
        {
            if (turn != TurnType.OTHER)
                yield return ShowTurnBanner(turn == TurnType.ENEMY);
            yield return m_battleBase.UnitShowChangeTurn();
        }
    }

    private void TurnEnd()
    {
        if (!MayEndTurn)
            return;
        StopRoutines();
        DropPlan();
        m_battleBase.SetCtrlState(CtrlState.None);
        m_battleBase.ResetCellsStatus(true, true);
        SetCmdAnim(false);
        BottomTipSkillTweenAlpha(false);
        BottomTipAlertTweenAlpha(false);
        m_BottomTipAlertBack.Object.Active = false;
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
