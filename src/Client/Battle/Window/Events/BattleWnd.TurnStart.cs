using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// Between a turn's banner and its first command: events, the round's reinforcements, and who begins.
public sealed partial class BattleWnd
{
    private const uint OthersFightOnString = 5095;
    private const uint WatchString = 5098;
    private const uint LeaveString = 5012;

    [Wired("WatcherLeaveBtn")] private Button _watcherLeaveButton = null!;

    /// <summary>The player wants to see the end of a battle in which nobody is left to command.</summary>
    private bool _isWatching;

    /// <summary>Who watches has had enough. What runs comes to its own end before the question.</summary>
    private bool _isWatchedEnough;

    public void RoundEndEventCheck() => StartRoutine(RoundEndEventCheckCon());

    public IEnumerator RoundEndEventCheckCon()
    {
        CheckBattleEventAndEditorEventForUnit();
        yield return PlayBattleEventTrigger(bAfter: false);
        MenuBarPosAnim(IsControllableTurn && m_BattleType is BattleType.Normal or BattleType.MonsterPvp);
        OpenTurnCameraBtn(true);
        Buttons2TweenPosAnim(true);
        ShowBars();
        if (!IsControllableTurn)
        {
            m_battleBase.AIEnd();
            yield break;
        }

        uint talk = 0;
        foreach (var place in m_AllBattleEventList.Where(ComesThisRound))
        {
            yield return Reinforce(place);
            if (place.uTriggerDialog != 0)
                talk = place.uTriggerDialog;
        }
        if (talk != 0)
            yield return ShowBattleEventDialog(talk);
        EndToRoundEndEvent();
    }

    public void EndToRoundEndEvent()
    {
        var battle = m_battleBase;
        if (battle.CheckBattleResult(m_AllBattleEventExList) != BattleResultType.None)
        {
            ChangeState(CtrlState.BattleEnd);
            return;
        }

        battle.CheckPassiveSkill();
        if (battle.ctrlState == CtrlState.BattleStart)
            BeginFirstRound();
        else if (battle.ctrlState != CtrlState.ChangeTurning)
            return;

        if (battle.GetOneUnit(m_BattleType, battle.m_NowTurn, UnitType.Player, bRandom: true, bIgnoreRAP: true) == null)
        {
            PassTurn();
            return;
        }
        // The turn has begun: it can be ended, also if nobody gets selected.
        battle.SetCtrlState(CtrlState.None);
        _isWatching = _isWatchedEnough = false;
        if (m_IsAutoMode)
            battle.AIEnd();
        else
            ClickFirstOne();
    }

    // The rounds are still counted as 0 while the first one is announced.
    private bool ComesThisRound(BattleEventPos place) =>
        place is { isExecute: false, cEventCondition: BattleEventPos.EventCondition.Round } && place.IsReinforcement()
        && int.TryParse(place.pParam.FirstOrDefault(), out var round) && (round == m_battleBase.m_nRound || (round, m_battleBase.m_nRound) == (1, 0));

    /// <summary>Nobody can be commanded in this turn. Who has lost all heroes may leave; in the war, what the others still do counts.</summary>
    private void PassTurn()
    {
        var mayLeave = m_StageSetting.CanRetreat == Solution.YES && !IsArena && m_BattleType != BattleType.GuildWar;
        if ((_isWatching && !_isWatchedEnough) || m_IsAutoMode || !mayLeave || m_battleBase.AllPlayerControlUnit.Exists(unit => unit.IsAlive))
            m_battleBase.ChangeTurn();
        else
            AskToWatch(m_battleBase.ChangeTurn);
    }

    private void StopWatching() => _isWatchedEnough = true;

    private void AskToWatch(Action goOn)
    {
        var question = Settings.Format(OthersFightOnString, Settings.GetString(PriceOfRetreat));
        AlertYesNo.Create(null, question, Settings.GetString(WatchString), Settings.GetString(LeaveString), Watch, Retreat);

        void Watch()
        {
            (_isWatching, _isWatchedEnough) = (true, false);
            goOn();
        }
    }

    /// <summary>The menu is closed to who only watches, but the way out is not.</summary>
    private void ShowWatcherLeave()
    {
        _watcherLeaveButton.Object.Active = _isWatching && !IsOver && MayOnlyWatch;
        _watcherLeaveButton.IsInteractable = !_isWatchedEnough;
    }

    private void BeginFirstRound()
    {
        m_battleBase.m_nRound = 1;
        BottomTipSkillTweenAlpha(false);
        m_battleBase.HideEditPartyCell();
        // A hero whose fall decides the battle is on the board only now.
        m_battleBase.SetThisBattleAllResult(null);
        if (m_StageSetting.StageType != StageType.Dungeon)
            return;
        m_battleBase.m_TeamTactics = BattleManager.DungeonDatas
            .Where(data => data is { Type: (byte)DungeonData.UnitType.Hero }).Select(data => data.Tactic).DefaultIfEmpty().Max();
        UpdateTactics();
    }
}
