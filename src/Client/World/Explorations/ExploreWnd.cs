/*
 * Keeps one entry for each kind of exploration and renews it when an exploration starts or ends.
 * The manager's events become steps in a queue, which a single routine works off in order.
 * RefreashData is the step for both events: it plays a talk if there is one, slides the list out,
 * lets UpdateData replace the entries, slides the list in and then shows any rewards. Close stops
 * the queue and starts Leave, which closes the window after the last slide.
 */
using System.Collections;
using Assets.Modules.Explores;
using Assets.Modules.Heros;
using GameCore;
using GameCore.ExploresGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Story;

namespace ExploreSpace;

/// <summary>Sends heroes and monsters on explorations, and shows what they bring home.</summary>
[Window("GUI/Explore/ExploreWnd")]
public sealed partial class ExploreWnd : MapWindow
{
    private const uint TitleString = 706;

    [Wired] private TweenPosition m_ExploreObjListTwnP = null!;
    [Wired] private TweenAlpha m_ExploreBGTwnA = null!;
    [Wired] private Template Entry = null!;

    private readonly ExploreManager ExploreManager = Service<ExploreManager>();
    private readonly Dictionary<ExploreType, ExploreObj> ExploreObjs = [];

    // One thing at a time: an exploration may end while the player is choosing for another.
    private readonly Queue<IEnumerator> _steps = [];
    private Routine? _work;
    private Routine? _closing;

    public event Action? OnClickReturnBtn;

    protected override string BarTitle => Settings.GetString(TitleString);

    /// <summary>
    /// _closing isn't set back to null, so once Close is called the window stays busy and takes no
    /// new choice or step.
    /// </summary>
    private bool IsBusy => _work is { IsRunning: true } || _closing != null;

    public override void Close()
    {
        // The current step is stopped first, so that its slide doesn't run against the one in
        // Leave. A second call to Close starts no second Leave.
        _work?.Stop();
        _closing ??= StartRoutine(Leave());
    }

    protected override void OnStart()
    {
        // The entries must exist before the list slides in.
        UpdateData();
        Then(ShowAni(true, withBackground: true));
        Listen(ExploreManager.UpdateExploreAction, StartExploreAction);
        Listen(ExploreManager.CheckExploreAction, FinishExplore);
    }

    private void StartExploreAction(M2C_StartExplore started) => Then(RefreashData(FindRelationship(started.exploreData)?.ToExploreTalkId));

    private void FinishExplore(ExploreRewardData finished) =>
        Then(RefreashData(FindRelationship(finished.exploreData)?.EndExploreTalkId, () => PrintReward(finished.rewards)));

    private void PrintReward(ItemData[] rewards)
    {
        // The manager is told in both cases: at once when there is nothing to show, otherwise
        // through the callback of the reward list.
        if (rewards.Length == 0)
            ExploreManager.CheckExploreReward();
        else
            AlertRewardList.Show(rewards, ExploreManager.CheckExploreReward);
    }

    private static HeroRelationshipSetting? FindRelationship(ExploreData? explore)
    {
        List<uint> heroes = [];
        foreach (var id in new[] { explore?.Hero1Id ?? Guid.Empty, explore?.Hero2Id ?? Guid.Empty })
        {
            // One hero who can't be found ends the search, and the refresh then goes on without a
            // talk.
            if (!Service<HeroManager>().TryGet(id, out var hero))
            {
                EngineLog.Error($"Id {id} Can't Find Hero");
                return null;
            }

            heroes.Add(hero.SettingId);
        }

        // Takes the first row that names both heroes, in whichever order they were sent.
        return Settings.HeroRelationship.FirstOrDefault(row => heroes.All(id => row.RelationshipHeroIds.Contains(id)));
    }

    private IEnumerator RefreashData(uint? talk, Action? then = null)
    {
        if (talk is { } id)
        {
            // The talk runs as a routine of its own, so its end is passed on by this flag. Waiting
            // for it holds back the later steps of the queue.
            var isOver = false;
            Routine.StartFree(DialogWnd.Create(id, () => TopStatusBar.Instance?.Hide(), () => isOver = true, review: true));
            yield return Wait.Until(() => isOver);
            TopStatusBar.Instance?.Show();
            MainScreen.Instance?.PlayBGM();
        }

        // The entries are replaced while the list is out, so the player doesn't see the exchange.
        yield return ShowAni(false);
        UpdateData();
        yield return ShowAni(true);
        then?.Invoke();
    }

    /// <summary>Makes the entries anew whose exploration has begun or ended. The others keep whom the player has chosen.</summary>
    private void UpdateData()
    {
        foreach (var type in Enum.GetValues<ExploreType>())
        {
            var explore = ExploreManager.GetAll().FirstOrDefault(explore => explore.ExploreType == (byte)type);
            var before = ExploreObjs.GetValueOrDefault(type);
            // Two nulls are equal as well, so an entry that was idle and still is stays untouched.
            // A change from null to an id, or back, makes a new one.
            if (before != null && before.ExploreId == explore?.Id)
                continue;
            var entry = ExploreObjs[type] = Entry.Copy<ExploreObj>(m_ExploreObjListTwnP.Object);
            entry.OnClickChangeHero = ClickOnChangeHero;
            entry.OnClickChangeMonster = ClickOnChangeMonster;
            entry.SetExplore(type, explore);
            if (before == null)
                continue;
            // Gives the copy the old entry's place in the list, which must be read before the old
            // one is destroyed.
            entry.Object.SiblingIndex = before.Object.SiblingIndex;
            before.Object.Destroy();
        }
    }

    private IEnumerator ShowAni(bool forward, bool withBackground = false)
    {
        TopStatusBar.Instance.OrNone()?.ShowReturnBtn(forward);
        m_ExploreObjListTwnP.ResetToPlay(forward);
        if (withBackground)
            m_ExploreBGTwnA.ResetToPlay(forward);
        // Ends only with the slide, so a step that yields this goes on when the list has come to
        // rest.
        yield return Wait.While(() => m_ExploreObjListTwnP.IsRunning);
    }

    private IEnumerator Leave()
    {
        yield return ShowAni(false, withBackground: true);
        // Calls the base, because this class's own Close would only come back to the routine
        // already running.
        base.Close();
        OnClickReturnBtn?.Invoke();
    }

    private void Then(IEnumerator step)
    {
        // Queued before the test, so a routine already at work finds the step by itself; otherwise
        // a new one is started.
        _steps.Enqueue(step);
        if (!IsBusy)
            _work = StartRoutine(Work());
    }

    private IEnumerator Work()
    {
        // Asks the queue again after each step, so steps added meanwhile are done in the same run.
        while (_steps.TryDequeue(out var step))
            yield return step;
    }
}
