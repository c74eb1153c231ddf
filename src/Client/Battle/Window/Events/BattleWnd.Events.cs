using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using Vyr.Engine;
using Vyr.Story;

namespace BattleSpace;

// The stage's events. A pass marks what is due; the next pause of the battle plays it.
public sealed partial class BattleWnd
{
    private const float PauseAfterTalk = 1;

    /// <summary>Seconds from the camera's start until the newcomer stands there.</summary>
    private const float ArrivalTime = 2.5f;

    /// <summary>What is said of who comes to the player, the enemy and a third side.</summary>
    private static readonly uint[] ArrivalStrings = [5110, 5111, 5112];

    /// <summary>Talks for the next pause after a move or an action.</summary>
    private readonly List<uint> m_EventDialogList = [];
    private readonly HashSet<uint> m_EventPosDialogHistroy = [];

    private EventTriggers _triggers = null!;

    public List<BattleEventEx> GetAllBattleEventExList() => m_AllBattleEventExList;

    /// <summary>A talk of the stage is waited for.</summary>
    public bool m_WaitDialoging { get; set; }

    public void CheckBattleEventAndEditorEventForUnit()
    {
        foreach (var happening in _triggers.Fire(m_AllBattleEventExList))
        {
            if (happening.data is { BeforeDialog: not 0, AfterDialog: not 0 and var talk })
                m_EventDialogList.Add(talk);
        }
        foreach (var place in m_AllBattleEventList.Where(place => !place.isExecute && _triggers.Holds(place)))
        {
            if (place.IsReinforcement())
            {
                place.isReadyToTrigger = true;
                QueueTalkOf(place);
            }
            if (place.uCompleteQuest != 0)
                SetCollectQuestEventPos(place);
        }
    }

    /// <summary>The battle waits between two units.</summary>
    public void WaitPlayBattleEvent()
    {
        if (_isWatchedEnough)
            AskToWatch(GoOn);
        else
            GoOn();

        void GoOn() => StartRoutine(PlayBattleEventTrigger(bAfter: false));
    }

    /// <summary>Brings the reinforcements that are due, then plays each event's talk and bonuses.</summary>
    /// <param name="bAfter">The events' second talks instead of their first.</param>
    public IEnumerator PlayBattleEventTrigger(bool bAfter)
    {
        foreach (var place in m_AllBattleEventList.Where(place => place is { isExecute: false, isReadyToTrigger: true }))
            yield return Reinforce(place);

        foreach (var happening in m_AllBattleEventExList.Where(happening => happening is { isExecute: false, isReadyToTrigger: true }))
        {
            var talk = bAfter ? happening.data!.AfterDialog : happening.data!.BeforeDialog;
            if (talk != 0)
                yield return ShowBattleEventDialog(talk);
            // A routine of its own, so that the battle goes on whatever a bonus throws.
            yield return StartRoutine(SetBattleEventBonusCon(happening));
            if (talk != 0)
                yield return Wait.Seconds(PauseAfterTalk);
        }
        CheckAllUnitState();
        m_battleBase.m_WaitBattleEventPlay = false;
    }

    /// <summary>Ends when the talk is over, or could not be opened. The battle's music goes on afterwards.</summary>
    public IEnumerator ShowBattleEventDialog(uint uDialogID)
    {
        m_WaitDialoging = true;
        // The talk's buttons and its speech box stand where the battle has its own.
        BattleCanvasTweenAlpha(BattleCanvasTwnA.value, 0, FadeTime);
        yield return DialogWnd.Create(uDialogID, null, () => m_WaitDialoging = false, endNoShowLoading: true, nowBGM: SoundManager?.GetPlayingBgmName() ?? "");
        yield return Wait.While(() => m_WaitDialoging);
        // The talk fades out first: a late press on its "Skip" must not find the switch for the speed.
        yield return Wait.Seconds(FadeTime);
        BattleCanvasTweenAlpha(BattleCanvasTwnA.value, 1, FadeTime);
    }

    private void ConnectEvents(BattleBase battle)
    {
        _triggers = new EventTriggers(battle, m_AllBattleEventList);
        battle.CheckBattleEventAndEditorEventForUnit += CheckBattleEventAndEditorEventForUnit;
        battle.WaitPlayBattleEvent += WaitPlayBattleEvent;
        battle.OnSaveChessStep += SaveChessStep;
    }

    private IEnumerator Reinforce(BattleEventPos place)
    {
        (place.isExecute, place.isReadyToTrigger) = (true, false);
        TellArrival(place, place.cEventType, place.GetParamHeroID());
        return m_battleBase.AddReinforce(place);
    }

    /// <summary>Names who is about to come, if there is room.</summary>
    private void TellArrival(BattleEventPos place, BattleEventPos.EventType side, uint row)
    {
        if (Settings.Enemys.Find(row) is { } newcomer && m_battleBase.GetSavePos(null, place.vPos, out _))
            ShowNews(Settings.Format(ArrivalStrings[(int)side], newcomer.Name), ArrivalTime);
    }

    /// <summary>Several places may share a talk; it is played once.</summary>
    private void QueueTalkOf(BattleEventPos place)
    {
        if (place.uTriggerDialog != 0 && m_EventPosDialogHistroy.Add(place.uTriggerDialog))
            m_EventDialogList.Add(place.uTriggerDialog);
    }

    private void CreditQuest(uint questId)
    {
        if (Settings.Quests.Find(questId) is { } quest)
            m_AllCollectQuestEvents[quest] = m_AllCollectQuestEvents.GetValueOrDefault(quest) + 1;
    }
}
