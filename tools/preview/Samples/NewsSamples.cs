using Assets.GUI.ActivityAds;
using Vyr.Hub;
using Vyr.Startup;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal sealed class AdvertsSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => screen.StartRoutine(ActivityAdWnd.Create(null, null));
}

internal sealed class NewsBoardSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => screen.StartRoutine(BannerWnd.Create(null));
}

/// <summary>The sample game has no page of news, so its help page is shown.</summary>
internal sealed class WebVersionBannerWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => WindowHost.Open<WebVersionBannerWnd>()!.UrlStringId = 125;
}
