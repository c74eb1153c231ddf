/*
 * Opens the option window and those for settings, exchange, lead codes, agreement, help and
 * account binding over the main screen. Where a window depends on some state, the sample sets it
 * first and opens the window afterwards. The sound, system and battle settings share one Go and
 * differ only in the tab they click.
 */
using Assets.Modules.Lead;
using GameCore.LeadGameCore;
using Norv.Services;
using SettingSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.SignIn;
using Vyr.Ui;
using Vyr.Ui.Tabs;

namespace Vyr.Tools.Preview;

internal sealed class OptionWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => OptionWnd.Open();
}

internal sealed class OptionLoginRewardSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        OptionWnd.Open();
        // The button is looked up under the map area, so the option window has to be open before
        // it can be found.
        screen.MapAreaWnd.Find("LoginRewardBtn")!.Get<Button>()!.Click();
    }
}

internal sealed class SimpleSettingSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => NewSettingWnd.Open();
}

internal class SoundSettingSample : VyrMainSample
{
    /// <summary>
    /// The number passed to ClickTab; subclasses override it to show another tab of the same
    /// window.
    /// </summary>
    protected virtual int Tab => 1;

    protected override void Go(MainScreen screen)
    {
        // Detail mode is switched on before the window opens, because the tabs are clicked in its
        // detailed form. The common settings must already be there.
        GData.Instance.GetRequiredService<PlayerSetting>().CommonSetting!.DetailSettingMode = true;
        NewSettingWnd.Open();
        screen.MapAreaWnd.Find("TabBox")!.Get<TabBox>()!.ClickTab(Tab);
    }
}

internal sealed class SystemSettingSample : SoundSettingSample
{
    protected override int Tab => 2;
}

internal sealed class BattleSettingSample : SoundSettingSample
{
    protected override int Tab => 3;
}

internal sealed class ExchangeWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => ExchangeWnd.Open();
}

internal sealed class LeadSettingWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => LeadSettingWnd.Open();
}

internal sealed class LeadCodeSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        // A made-up code, loaded before the window opens so that it can be shown.
        GData.Instance.GetRequiredService<LeadManager>().LoadData(new LeadData { LeadCode = "K7QM-2XWP-9RTD" });
        LeadSettingWnd.Open();
    }
}

internal sealed class AgreementWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => AgreementWnd.Open();
}

internal sealed class HelpWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => HelpWnd.Open();
}

internal sealed class AccountBindingWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        // Signs in as a guest first, so the window is opened for an account that has no other
        // platform.
        LoginInfo.SetFireBaseLoginInfo(new LoginInfo { SignInPlatform = ThirdPartySignInPlatform.Guest });
        AccountBindingWnd.Open();
    }
}
