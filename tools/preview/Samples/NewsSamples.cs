using Assets.GUI.ActivityAds;
using Assets.Modules.ActivityAds;
using Assets.Modules.Banners;
using GameCore.ActivityAdGameCore;
using GameCore.BannerGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal sealed class AdvertsSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        GData.Instance.GetRequiredService<ActivityAdManager>().LoadData(
            [new ActivityAdData { UniqueId = 1, AdPic = "harbor.png" }, new ActivityAdData { UniqueId = 2, AdPic = "festival.png" }]);
        screen.StartRoutine(ActivityAdWnd.Create(null, null));
    }
}

internal class NewsBoardSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        Load();
        screen.StartRoutine(BannerWnd.Create(null));
    }

    protected static void Load() => GData.Instance.GetRequiredService<BannerManager>().LoadData(
    [
        New(1, BannerConnect.Event, "Festival of Lanterns", "until Sunday", "festival",
            "The market burns its lanterns all week long.\n\nWin stages on the festival grounds, gather paper lanterns, and trade them for gifts."),
        New(2, BannerConnect.Drawcard, "Water heroes", "more often this week", "summons", "The spring of the cave runs high."),
        New(3, BannerConnect.Announce, "Ships again", "from tomorrow", "", "The harbour opens again. Thank you for waiting."),
    ]);

    private static BannerData New(int id, BannerConnect kind, string title, string subTitle, string picture, string content) => new()
    {
        UniqueId = id,
        BannerType = kind,
        Title = title,
        SubTitle = subTitle,
        Content = content,
        BannerPic = picture,
        MainPic = picture.Length == 0 ? "" : picture + "_wide",
        StartDate = SamplePlayer.Now.AddDays(-id),
    };
}

internal sealed class MainBannerTipSample : NewsBoardSample
{
    protected override void Go(MainScreen screen)
    {
        Load();
        Layouts.Open<MainBannerTip>("GUI/Banner/MainBannerTip", screen.StatusAreaWnd).Initialize();
    }
}
