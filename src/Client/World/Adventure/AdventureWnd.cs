/*
 * Runs a menu with three levels: the main list, the daily areas and the stages of one area.
 * OnStart fills the main list and slides it in; ChangeTo slides it out, fills the new level and
 * slides it in again. Close walks the same levels upwards. All of this shares _level, the level
 * that is shown or on its way, and _change, the routine at work, which is stopped before a change
 * of level starts another.
 */
using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using GameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;
using Vyr.Units;
using Vyr.World;

namespace MapSpace;

/// <summary>The way to what lies beside the story: the events of the week, the daily stages and the dungeon.</summary>
[Window("GUI/Adventure/AdventureWnd")]
public sealed partial class AdventureWnd : MapWindow
{
    private const uint TitleString = 718;
    private const uint DungeonLockedString = 721;
    private const uint OpenMenuStep = 10401;
    private const uint OpenDailyStep = 10402;
    private const uint DailyTutorialGroup = 4;

    [Wired] private SceneObject StagePage = null!;
    [Wired] private ScrollView StageView = null!;
    [Wired] private TweenPosition StageAreaTwnP = null!;
    [Wired] private HeroSpineObj Figure = null!;
    [Wired] private CellGroup Activities = null!;
    [Wired] private ActivityPointObj DailyEntry = null!;
    [Wired] private ActivityPointObj DungeonEntry = null!;

    /// <summary>
    /// Set at the start of a change, before the old list has left, so it tells where the window is
    /// going.
    /// </summary>
    private Level _level;
    /// <summary>
    /// May be the first slide, a change of level or the opening of the dungeon.
    /// </summary>
    private Routine? _change;

    private enum Level
    {
        Main,
        DailyAreas,
        Stages,
    }

    /// <summary>
    /// Depends on _level, which is why TakeBar is called only after the level has been set.
    /// </summary>
    protected override string BarTitle => Settings.GetString(_level == Level.Main ? TitleString : DailyTitleString);

    private static bool IsInDailyTutorial => TutorialWnd.Instance is { Kind: TutorialKind.Dispersion, TutorialGroupId: DailyTutorialGroup };

    /// <summary>
    /// Takes the same way as a click, so the check for entering the daily stages applies here too.
    /// </summary>
    public void SetTutorialEvent(TutorialSetting? step)
    {
        if (step?.Id == OpenDailyStep && IsInDailyTutorial)
            ClickDailyStageArea();
    }

    /// <summary>Goes up one level; from the main list, out.</summary>
    public override void Close()
    {
        // A change that is still running would otherwise go on to fill and show the level that is
        // being left.
        _change?.Stop();
        switch (_level)
        {
            case Level.Stages:
                ChangeTo(Level.DailyAreas, SetDaliyStageAreas);
                break;
            case Level.DailyAreas:
                // This step has no slide: the main list is filled and shown at once, since
                // SetTableValue ends with ShowLevel.
                _level = Level.Main;
                TakeBar();
                SetTableValue();
                // The way back may have been pressed while the list was out.
                if (StageAreaTwnP.IsRunning)
                    StageAreaTwnP.ResetToPlay(true);
                break;
            default:
                MainScreen.Instance?.SetInterfaceAction(true);
                base.Close();
                break;
        }
    }

    protected override void OnCreated()
    {
        DailyEntry.ClickAction = ClickDailyStageArea;
        DungeonEntry.ClickAction = ClickDungeon;
        // A finished battle may have changed the stages, so their cells are filled again, whatever
        // level is on view.
        Listen(Service<BattleManager>().OnBattleFinish, _ => UpdatePage());
    }

    protected override void OnStart()
    {
        ShowHero();
        Listen(Service<Character>().MainHeroChanged, ShowHero);
        // The list is filled before it slides in, so that it does not arrive empty.
        SetTableValue();
        _change = StartRoutine(SlideIn());
    }

    private void ShowHero() => Figure.SetData(Service<Character>().SetHeroSettingId);

    /// <summary>
    /// Fills the main list. Activities are those open by the server's time, in order of their ids,
    /// and none while a tutorial window exists.
    /// </summary>
    private void SetTableValue()
    {
        var now = Service<ServerTimeManager>().ServerTime;
        Activities.Show<ActivityPointObj, WeeklyActivitySetting>(
            [.. Settings.WeeklyActivitys.Where(activity => TutorialWnd.Instance == null && activity.ActivityIsOpen(now)).OrderBy(activity => activity.Id)],
            (cell, activity) =>
            {
                cell.SetData(activity);
                cell.ClickAction = () => ClickWeeklyActivity(activity);
            });
        DailyEntry.SetLock(!IsDailyOpen);
        // Whether the dungeon is listed and whether it is locked are two questions. It is listed
        // only if its switch can be read and equals 1; the lock depends on progress in the story.
        DungeonEntry.Object.Active = Settings.TryGetSysVal(SysValSetting.ID.DungeonSwitch, out uint isOn) && isOn == 1;
        DungeonEntry.SetLock(!StageExtensions.SystemOpenMainTriggerCheck(SysValSetting.ID.Dungeon_Open_Need_MainTrigger));
        ShowLevel();
    }

    /// <summary>
    /// The page is hidden while the activity is open; WeeklyActivityWndBack, handed over as the way
    /// back, shows it again.
    /// </summary>
    private void ClickWeeklyActivity(WeeklyActivitySetting activity)
    {
        StagePage.Active = false;
        TopStatusBar.Instance?.OpenWeeklyActivityWnd(activity, WeeklyActivityWndBack);
    }

    private void WeeklyActivityWndBack()
    {
        TopStatusBar.Instance?.ClearHelpAction();
        StagePage.Active = true;
    }

    /// <summary>
    /// Asking for the level already set does nothing, so a second click cannot restart the slide.
    /// </summary>
    private void ChangeTo(Level level, Action fill)
    {
        if (_level == level)
            return;
        _level = level;
        TakeBar();
        _change?.Stop();
        _change = StartRoutine(Change());

        IEnumerator Change()
        {
            // The old list has to be out of sight before its content is replaced, and the new one
            // must be filled and shown before it slides in.
            yield return ShowStageAreaAni(false);
            fill();
            ShowLevel();
            yield return SlideIn();
        }
    }

    private void ClickDungeon()
    {
        // Refused while another routine is at work, so neither a slide nor a first opening is
        // doubled.
        if (SystemGate.MayEnter(SysValSetting.ID.Dungeon_Open_Need_MainTrigger, DungeonLockedString) && _change is not { IsRunning: true })
            _change = StartRoutine(OpenDungeon());
    }

    private IEnumerator OpenDungeon()
    {
        yield return DungeonWnd.Create(WeeklyActivityWndBack);
        // If no dungeon window came of it, nothing would call the way back, so the page is shown
        // again here.
        StagePage.Active = WindowHost.Find<DungeonWnd>() == null;
    }

    /// <summary>
    /// The tutorial moves on only when the list stands still, and only from the steps that open
    /// this menu or the daily areas.
    /// </summary>
    private IEnumerator SlideIn()
    {
        yield return ShowStageAreaAni(true);
        if (_level != Level.Stages && IsInDailyTutorial && TutorialWnd.Instance is { TutorialId: OpenMenuStep or OpenDailyStep } overlay)
            overlay.NextGuide();
    }

    /// <summary>
    /// Plays the slide in for true and out for false, and ends only when the tween has stopped, so
    /// callers can wait for it.
    /// </summary>
    private IEnumerator ShowStageAreaAni(bool forward)
    {
        StageAreaTwnP.ResetToPlay(forward);
        yield return Wait.While(() => StageAreaTwnP.IsRunning);
    }
}
