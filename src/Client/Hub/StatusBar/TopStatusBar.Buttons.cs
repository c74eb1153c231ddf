/*
 * Connects the status bar's buttons with the windows and map pages they open, and keeps the weekly
 * event's banner. OnStart calls StartButtons, which assigns the click handlers; those that need
 * the main screen open nothing while there is none. Pop-ups run as routines of the main screen,
 * map shortcuts go through FreeMap, and gated systems ask SystemGate first, which tells the player
 * when it refuses. The weekly event opens from its button here or from the news strip; both ways
 * go through EnterWeeklyActivity, so leaving it ends in WeeklyActivityWndBack.
 */
using System.Collections;
using ChatSpace;
using DrawCardSpace;
using GameCore;
using GameCore.MapGameCore;
using GameCore.ServerValuesGameCore;
using MapSpace;
using Vyr.Activities;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Quests;
using Vyr.Social;

namespace Vyr.Hub;

// Where the bar's buttons lead.
public sealed partial class TopStatusBar
{
    private const uint RefreshedString = 727;

    [Wired] private Button AccountDetailBtn = null!;
    [Wired] private Button APAddBtn = null!;
    [Wired] private Button RefreshPointBtn = null!;
    [Wired("RefreshPointBtn")] private TweenRotation RefreshPointTurn = null!;
    [Wired] private Button ResAddBtn = null!;
    [Wired] private Button MailBtn = null!;
    [Wired] private Button ChatBtn = null!;
    [Wired] private Button FocusNextStageAreaBtn = null!;
    [Wired] private SceneObject FocusNextStageAreaNameParent = null!;
    [Wired] private Text FocusNextStageAreaName = null!;
    [Wired] private Button ToAdventureStageBtn = null!;
    [Wired] private Button ToTownBtn = null!;
    [Wired] private Button ToStageBtn = null!;
    [Wired] private Button ToHardStageBtn = null!;
    [Wired] private Button ToQuestBtn = null!;
    [Wired] private Button ToExploreBtn = null!;
    [Wired] private Button ToDrawCardBtn = null!;
    [Wired] private Button m_MultiQuestGroupBtn = null!;
    [Wired] private Button m_MultiQuestGroupForCreateRoleBtn = null!;
    [Wired] private Button m_LvUpAwardBtn = null!;
    [Wired] private Button EventBtn = null!;
    [Wired] private Button ActivityBtn = null!;
    [Wired] private Image ActivityImage = null!;
    [Wired] private Text ActivityName = null!;
    [Wired] private Atlas ActivityAtlas = null!;

    /// <summary>
    /// Read anew at each click, so no handler holds on to an old map. It is null without a map, or
    /// while the stage page and the village window are both up; one of the two flags alone still
    /// gives the map.
    /// </summary>
    private static MapWnd? FreeMap => MainScreen.Instance?.MapWnd is { } map and not { IsStagePageShow: true, VillageWndAct: true } ? map : null;

    /// <summary>The map's buttons show only while the map does. Every way back to it ends here.</summary>
    public void ShowMapButtons(bool show)
    {
        // A request to hide is followed as it stands. A request to show holds without a main
        // screen, or when the map is shown and no village window is active; otherwise it hides the
        // buttons.
        show = show && MainScreen.Instance is null or { IsMapShown: true, MapWnd: not { VillageWndAct: true } };
        // Checked before Active is written, so that the view changes only when the buttons go from
        // hidden to shown, not on repeated calls.
        if (show && !MapBtnArea.Active)
            Pointer.ChangeView();
        MapBtnArea.Active = show;
    }

    /// <summary>Names the place where the story goes on, if it does.</summary>
    public void UpdateNextStageArea(string? place)
    {
        FocusNextStageAreaNameParent.Active = !string.IsNullOrEmpty(place);
        FocusNextStageAreaName.Content = place ?? "";
    }

    /// <summary>Opens the summoning on one of its pools; 0 for the first.</summary>
    public void OpenDrawCard(uint initGroup)
    {
        // The gate is asked first, so a closed system gives its tip even when there is no main
        // screen.
        if (SystemGate.MayEnter(ServerSwitchData.Type.DrawCardSystem) && MainScreen.Instance is { } screen && !screen.CheckrefershTime())
            screen.StartRoutine(DrawCardWnd.Create(screen.MapAreaWnd, (int)initGroup));
    }

    public void OpenDiamondShop() => WindowHost.Open<DiamondShopWnd>();

    /// <summary>Opens the player's own profile over the map.</summary>
    /// <param name="callBack">Runs when the player has left it.</param>
    public void OpenAccountDetailWnd(Action? callBack)
    {
        // The window is created only once MoveToMap runs its callback. Without a main screen
        // nothing opens and callBack doesn't run.
        if (MainScreen.Instance is { } screen)
            screen.MoveToMap(() => screen.StartRoutine(AccountDetailWnd.Create(screen.MapAreaWnd, callBack)));
    }

    /// <summary>Opens the chat, on a private talk if one is asked for.</summary>
    public void OpenChatWnd(bool isOpenSecret = false, Guid characterId = default, string characterName = "") =>
        ChatWnd.Open(isOpenSecret ? characterId : default, characterName);

    /// <param name="endAction">Runs when the player leaves the event's window.</param>
    public void OpenWeeklyActivityWnd(WeeklyActivitySetting? activity, Action? endAction)
    {
        // A missing event is only logged; endAction doesn't run, as there is no window to leave.
        if (activity == null)
            EngineLog.Warning("Activity is null.");
        else
            WeeklyActivityWnd.Open(activity, endAction);
    }

    private void StartButtons()
    {
        RefreshPointBtn.Clicked = RefreshPoint;
        AccountDetailBtn.Clicked = () => OpenAccountDetailWnd(null);
        APAddBtn.Clicked = () => OpenPopUp(AlertAPRecover.Create);
        ResAddBtn.Clicked = OpenDiamondShop;
        MailBtn.Clicked = () => OpenPopUp(MailWnd.Create);
        ChatBtn.Clicked = () => OpenChatWnd();
        ToAdventureStageBtn.Clicked = () => MainScreen.Instance?.OpenAdventureWnd();
        ToTownBtn.Clicked = () => FreeMap?.ClickShowStagePage(ShortCutMode.Town);
        ToStageBtn.Clicked = () => FreeMap?.ClickShowStagePage(ShortCutMode.Stage);
        ToHardStageBtn.Clicked = ClickHardStages;
        ToQuestBtn.Clicked = () => FreeMap?.ClickToQuest();
        ToExploreBtn.Clicked = () => FreeMap?.ClickToExplore();
        ToDrawCardBtn.Clicked = () => OpenDrawCard(0);
        FocusNextStageAreaBtn.Clicked = () => FreeMap?.MapScreen.MoveCameraToNextPoint();
        m_MultiQuestGroupBtn.Clicked = SelectMultiQuestGroupWnd.ShowWnd;
        m_MultiQuestGroupForCreateRoleBtn.Clicked = SelectMultiQuestGroupWnd.ShowWndForCreateRole;
        m_LvUpAwardBtn.Clicked = () => OpenPopUp(LvUpAwardWnd.Create);
        EventBtn.Clicked = () => OpenPopUp(EventWnd.Create);
        ActivityBtn.Clicked = ClickWeeklyActivityBanner;
        SetWeeklyActivityBanner();
        ChatWnd.OpenHidden();
    }

    /// <summary>The numbers are mostly right already, so it says what it is for.</summary>
    private void RefreshPoint()
    {
        RefreshPointTurn.ResetToPlay();
        CoinManager.SendRefreshPoint();
        // Comes with the click itself; nothing here waits for the server's answer.
        SimpleTipObj.Create(RefreshedString);
    }

    private static void ClickHardStages()
    {
        if (SystemGate.MayEnter(SysValSetting.ID.Difficult_Open_Need_MainTrigger, SharedStrings.OpensWithStory))
            FreeMap?.ClickShowStagePage(ShortCutMode.HardStage);
    }

    private static void OpenPopUp(Func<SceneObject, IEnumerator> create)
    {
        if (MainScreen.Instance is { } screen)
            screen.StartRoutine(create(WindowHost.Popups));
    }

    private void SetWeeklyActivityBanner()
    {
        var activity = FindOpenActivity();
        ActivityBtn.Object.Active = activity != null;
        ActivityName.Content = activity?.Name ?? "";
        ActivityImage.SetImage(ActivityAtlas[activity?.BannerPic], isResize: false);
    }

    /// <summary>
    /// Of several open events the lowest Id wins: with 4 and 7 open it is 4, and once 4 closes it
    /// is 7. Null when none is open.
    /// </summary>
    private WeeklyActivitySetting? FindOpenActivity() =>
        Settings.WeeklyActivitys.Where(activity => activity.ActivityIsOpen(ServerTimeManager.ServerTime)).MinBy(activity => activity.Id);

    private void ClickWeeklyActivityBanner()
    {
        // Looked up again, because the event may have ended since the banner was set. If another
        // has taken its place, that one opens.
        if (FindOpenActivity() is not { } activity)
        {
            EngineLog.Info("Activity not open.");
            return;
        }

        EnterWeeklyActivity(activity);
    }

    private void EnterWeeklyActivity(WeeklyActivitySetting activity)
    {
        // The map scene is switched off before the window opens; WeeklyActivityWndBack goes along
        // to run when the player leaves.
        MainScreen.Instance?.MapScreen?.Object.Active = false;
        OpenWeeklyActivityWnd(activity, WeeklyActivityWndBack);
    }

    private void WeeklyActivityWndBack()
    {
        // Drops any help action still set, so that the button can't run it after the event is
        // left.
        ClearHelpAction();
        ShowPageBtn(true);
        MainScreen.Instance?.CloseActivityPage();
    }
}
