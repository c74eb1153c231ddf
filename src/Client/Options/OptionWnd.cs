/*
 * Shows the version and makes each button of the menu a way to another window. Most buttons go
 * through LeaveFor, which gives Leave a callback that destroys this menu and then opens the next
 * window, while Close gives it the destruction alone. The news button and the return to the title
 * have handlers of their own, because the first has two places to go and the second has to ask
 * first. Windows derived from OptionPage call Open when they close, which brings up a menu again.
 */
using GameCore;
using Vyr.Activities;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Startup;

namespace SettingSpace;

/// <summary>The option menu: one button for each window about the account and the game. All of them lead back here.</summary>
[Window("GUI/Setting/OptionWnd")]
public sealed class OptionWnd : SlidingWindow
{
    private const uint TitleString = 167;
    private const uint ReturnTitleString = 2551;
    private const uint NewsString = 126;
    private const uint OkString = 11;
    private const uint CancelString = 12;

    [Wired] private Text VersionText = null!;
    [Wired] private Button SettingBtn = null!;
    [Wired] private Button HelpBtn = null!;
    [Wired] private Button BannerBtn = null!;
    [Wired] private Button ReviewBtn = null!;
    [Wired] private Button LoginRewardBtn = null!;
    [Wired] private Button TermsBtn = null!;
    [Wired] private Button LeadBtn = null!;
    [Wired] private Button ExchangeBtn = null!;
    [Wired] private Button AccountBindingBtn = null!;
    [Wired] private Button ReturnTitleBtn = null!;
    [Wired] private TweenPosition OptionTwnP = null!;
    [Wired] private TweenPosition MobileTwnP = null!;

    protected override string BarTitle => Settings.GetString(TitleString);

    protected override UITweener[] Slides => [OptionTwnP, MobileTwnP];

    public static void Open() => WindowHost.Open<OptionWnd>();

    public override void Close() => Leave(Object.Destroy);

    protected override void OnCreated()
    {
        var platform = Service<PlatformNative>();
        VersionText.Content = $"Ver.{platform.VersionName} ({platform.VersionCode})";
        SettingBtn.Clicked = () => LeaveFor(NewSettingWnd.Open);
        ReviewBtn.Clicked = () => LeaveFor(ReviewWnd.Open);
        LoginRewardBtn.Clicked = () => LeaveFor(OpenLoginRewardWnd);
        TermsBtn.Clicked = () => LeaveFor(AgreementWnd.Open);
        HelpBtn.Clicked = () => LeaveFor(HelpWnd.Open);
        LeadBtn.Clicked = () => LeaveFor(LeadSettingWnd.Open);
        ExchangeBtn.Clicked = () => LeaveFor(ExchangeWnd.Open);
        AccountBindingBtn.Clicked = () => LeaveFor(AccountBindingWnd.Open);
        BannerBtn.Clicked = OnClickBanner;
        ReturnTitleBtn.Clicked = OnClickReturnTitle;
    }

    /// <summary>
    /// Both steps sit in the callback, so the menu stays until Leave runs it, and the old window is
    /// destroyed before the next one opens.
    /// </summary>
    private void LeaveFor(Action openNext) => Leave(() =>
    {
        Object.Destroy();
        openNext();
    });

    /// <summary>
    /// The menu is already destroyed when this runs, so it has to be opened again from here:
    /// through the callback given to ShowAsPage if Init returns true, or at once if Init returns
    /// false and the reward window is thrown away.
    /// </summary>
    private void OpenLoginRewardWnd()
    {
        if (WindowHost.Open<ContinueLoginWnd>() is not { } clock)
            return;
        if (clock.Init())
        {
            clock.ShowAsPage(Open);
            return;
        }

        clock.Object.Destroy();
        Open();
    }

    /// <summary>A game without a page of news has its board.</summary>
    private void OnClickBanner()
    {
        // Only the news page makes the menu leave. The board is opened through the status bar
        // while the menu stays, and without a status bar the click does nothing.
        if (Settings.GetString(NewsString).Length > 0)
            Leave(OpenBanner);
        else
            TopStatusBar.Instance?.OpenBannerWnd();
    }

    /// <summary>The news lie over the map; after them the return button leads there.</summary>
    private void OpenBanner() =>
        WindowHost.Open<WebVersionBannerWnd>()?.SetAction(() => TopStatusBar.Instance.OrNone()?.ShowReturnBtn(true));

    /// <summary>
    /// The way to the title is handed over as a method and not called here, so the click itself
    /// only raises the question.
    /// </summary>
    private void OnClickReturnTitle() =>
        AlertYesNo.Create(null, ReturnTitleString, OkString, CancelString, LoadingCanvas.LeaveForTitle);
}
