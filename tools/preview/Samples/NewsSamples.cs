using Assets.GUI.ActivityAds;
using Vyr.Hub;

namespace Vyr.Tools.Preview;

internal sealed class AdvertsSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => screen.StartRoutine(ActivityAdWnd.Create(null, null));
}

internal sealed class NewsBoardSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => screen.StartRoutine(BannerWnd.Create(null));
}
