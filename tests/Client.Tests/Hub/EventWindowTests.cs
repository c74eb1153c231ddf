/*
 * Checks the level-up award window and the two banner displays on the main screen. Windows are
 * opened as routines, so a short Pass has to run before they can be looked up. Presses go through
 * Player, while the server's replies are handed in by the test through Network.Receive.
 */
using Assets.Modules.Banners;
using Assets.Modules.Characters;
using GameCore.BannerGameCore;
using GameCore.CharactersGameCore;
using GameCore.ProtocolHandler;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Hub;

public sealed class EventWindowTests : MainScreenTest
{
    [Fact]
    public void AwardsAreClaimedOneByOneUntilTheLast()
    {
        // With index 5 already claimed, awards 6 and 7 are left, and level 99 is enough for both.
        var character = Get<Character>();
        (character.Level, character.LvUpAwardIndex) = (99, 5);
        Screen.StartRoutine(LvUpAwardWnd.Create(Screen.StatusAreaWnd));
        Pass(0.1f);
        var window = Scenes.FindComponent<LvUpAwardWnd>()!.Object;
        // The last digit of the seconds is left open because the clock has moved on since opening.
        Assert.StartsWith("26 days 23:59:5", window.Find("LastTimeText")!.Get<Text>()!.Content);

        // The last one is reached as well, but has to wait.
        Player.Press(window, "Award7/GetItemBtn");
        Assert.Equal("Claim the one before it first.", Player.Read<SimpleTipObj>("Val"));

        // A second press while the first claim is on its way sends nothing.
        Player.Press(window, "Award6/GetItemBtn");
        // An ordinary press would wait for the button to be free, and the moment under test would
        // be gone.
        Player.PressInVain(Spot.In(window, "Award7/GetItemBtn"));
        Assert.IsType<C2M_GetLvUpAward>(Assert.Single(Network.Sent));
        for (var claimed = 6; claimed <= 7; claimed++)
        {
            // Award 6 was requested above, so only 7 still needs its press.
            if (claimed == 7)
                Player.Press(window, "Award7/GetItemBtn");
            Network.Receive(new M2C_GetLvUpAward { LvUpAwardIndex = claimed, ShowItems = [new(2, 1)] });
            Player.Press<AlertRewardList>("OKClickBtn");
            Pass(0.5f);
            // The window outlives the reply for 6 and is gone after the one for 7.
            Assert.Equal(claimed < 7, window.Alive());
        }
    }

    [Fact]
    public void AnEventThatIsOverDoesNotOpen()
    {
        Get<ServerTimeManager>().ServerTime = Get<Character>().CreateTime.AddDays(31);
        Screen.StartRoutine(LvUpAwardWnd.Create(Screen.StatusAreaWnd));
        Pass(0.1f);
        Assert.Null(Scenes.FindComponent<LvUpAwardWnd>());
    }

    [Fact]
    public void TheStripShowsOneBannerAfterTheOther()
    {
        Get<BannerManager>().LoadData([new BannerData { UniqueId = 1 }, new BannerData { UniqueId = 2, StartDate = new DateTime(2026, 1, 1) }]);
        var strip = Layouts.Open<MainBannerTip>("GUI/Banner/MainBannerTip", Screen.StatusAreaWnd);
        var pressed = new List<long>();
        strip.ClickAction = banner => pressed.Add(banner.UniqueId);
        strip.Initialize();
        // The pause after each press lets the strip move on; the third press finds the first
        // banner again.
        for (var i = 0; i < 3; i++, Pass(3.5f))
            Player.Press(strip, "BannerClickBtn");
        Assert.Equal([2, 1, 2], pressed);
    }

    [Fact]
    public void TheBoardBeginsWithTheBannerThatWasAskedFor()
    {
        Get<BannerManager>().LoadData(
            [new BannerData { UniqueId = 1, Content = "Old" }, new BannerData { UniqueId = 2, Content = "New", StartDate = new DateTime(2026, 1, 1) }]);
        // Asks for the older banner, though the strip above starts with the dated one; a click
        // then leads on to the other.
        Screen.StartRoutine(BannerWnd.Create(null, 1));
        Pass(0.1f);
        var board = Scenes.FindComponent<BannerWnd>()!.Object;
        Assert.Equal("Old", board.Find("BannerDetail")!.Get<Text>()!.Content);
        Player.Press(board, "ClickBtn");
        Assert.Equal("New", board.Find("BannerDetail")!.Get<Text>()!.Content);
    }
}
