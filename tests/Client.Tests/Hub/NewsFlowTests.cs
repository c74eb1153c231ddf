/*
 * Follows banners and adverts from the main screen to the windows they open. PressBanner catches a
 * given picture on the strip and presses it, and Shows decides whether an image really displays
 * that picture at a fitting size. Pictures and windows may take a while to appear, so the tests
 * wait for them instead of passing a fixed time.
 */
using Assets.GUI.ActivityAds;
using DrawCardSpace;
using Vyr.Engine;
using Vyr.Hub;

namespace Client.Tests.Hub;

public sealed class NewsFlowTests : SignedInScreenTest
{
    [Fact]
    public void TheStripLeadsToTheBoardAndToWhatItPromises()
    {
        PressBanner("gift");
        Assert.Contains("WELCOME", Player.Read<BannerWnd>("BannerDetail"));
        Player.WaitFor(() => Shows(Player.Await<BannerWnd>(), "BannerMainPic", "gift_wide"));
        Player.Press<BannerWnd>("OKBtn");

        // Who has no guild reads about the war instead of going there.
        PressBanner("war");
        Assert.Contains("honour", Player.Read<BannerWnd>("BannerDetail"));
        Player.Press<BannerWnd>("OKBtn");

        PressBanner("dawn");
        Player.Await<DrawCardWnd>();
    }

    [Fact]
    public void AdvertsGreetThoseWhoKnowTheirWay()
    {
        ComeBackWith(_ => { });
        // Set before the hub is entered, because the adverts open on entering.
        Character.FirstShowMainScreen = true;
        EnterHub();
        Player.WaitFor(() => Shows(Player.Await<ActivityAdWnd>(), "Picture", "dawn"));
        Player.Press<ActivityAdWnd>("RightBtn");
        Player.WaitFor(() => Shows(Player.Await<ActivityAdWnd>(), "Picture", "festival"));
        Player.Press<ActivityAdWnd>("NotTodayBtn");
        // The key ends in the account name, so the mute of one account leaves others alone.
        Assert.NotEqual(0, Preferences.GetInt("ActivityAd_MuteExpire_" + Character.AccountName));
    }

    private static void PressBanner(string picture)
    {
        var strip = Player.Await<MainBannerTip>();
        // Waiting for the picture to be away first means that the press falls at the start of its
        // turn, not just before the strip moves on. A strip with a single picture would never get
        // past this wait.
        Player.WaitFor(() => !Shows(strip, "ShowBannerPic", picture));
        Player.WaitFor(() => Shows(strip, "ShowBannerPic", picture));
        Player.Press(strip, "BannerClickBtn");
    }

    /// <summary>Served pictures have more pixels than their places have units, and must not be cut for that.</summary>
    private static bool Shows(Component window, string image, string picture) =>
        window.Object.Find(image)!.Get<Image>()! is { Object.Active: true, Sprite: { } sprite } shown
        && sprite.Name.EndsWith($"/{picture}.png") && shown.Box.Size.X <= shown.Object.Parent!.Box!.Size.X + 10;
}
