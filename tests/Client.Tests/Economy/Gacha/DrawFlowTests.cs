/*
 * Plays summoning from the status bar to the result window, with a server behind it. GetProposal
 * leads to the point where a set of ten can be kept or drawn again; from there the tests keep it,
 * lose the line, let a day pass or click on. What the server holds at the end is checked through
 * the mails, after coming in anew.
 */
using Assets.Modules.Coins;
using Assets.Modules.Heros;
using Assets.Modules.Mails;
using DrawCardSpace;
using GameCore;
using GameCore.CharactersGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Economy.Gacha;

/// <summary>A player summons heroes, and comes back to the window with them.</summary>
public sealed class DrawFlowTests : SignedInScreenTest
{
    [Fact]
    public void BannersFitTheirCardsAndFeaturedHeroesOpenTheirDetails()
    {
        Player.Press<TopStatusBar>("ToDrawCardBtn");
        // A card can exist while it is out of sight, so both its group and its visible banner are
        // awaited.
        var banner = Player.Await<DrawCardGroupObj>(cell => cell.DrawCardObjData.GroupId == 2 && Player.Sees(Spot.In(cell, "DrawCardBannerPic")));
        var screen = MainScreen.Instance!.Object;
        // Siblings are drawn in their order, so the backdrop needs the lower index to lie behind
        // the window.
        Assert.True(screen.Find("DrawCardBg")!.SiblingIndex < screen.Find("MapAreaWnd")!.SiblingIndex, "The backdrop covers the window.");
        Assert.True(banner.Object.Find("DrawCardBannerPic")!.Box!.Size.Y < banner.Object.Box!.Size.Y);
        // The last hours are counted down.
        banner.DrawCardObjData.EndTime = Get<ServerTimeManager>().ServerTime.AddHours(5);
        // Five hours less the moment that has passed gives 04:59:5x, which holds for the first ten
        // seconds.
        Player.WaitFor(() => Player.Read(banner, "ShowTimeValue").StartsWith("04:59:5"));
        Player.Press(banner);
        Player.Press<DrawCardWnd>("ShowPickHeroBtn");
        Player.Press(Player.Await<HeroIconObj>(card => Player.Read(card, "HeroName") == "Vesna"));
        Assert.StartsWith("Shown at their best", Player.Read<HeroSpace.HeroDetailWnd>("DrawCardWarning"));
        Player.Press<HeroSpace.HeroDetailWnd>("BackBtn");
        Player.Press<CheckPickUpWnd>("CloseBtn");
    }

    [Fact]
    public void AProposalThatWasKeptWithoutAnAnswerLetsThePlayerGo()
    {
        GetProposal();
        Player.Press<DrawCardResult>("OkBtn");
        // The delay is laid only after the proposal is there, so that just the answer to keeping
        // it is still on its way when the line drops.
        SlowLine.Lay(Network, () => 5);
        Player.Press<AlertYesNo>("OKClickBtn");
        ((SlowLine)Network.Client!).Drop();
        // The next server knows of the heroes, but not that somebody waits for them.
        StopServer();
        RestartServer();
        Assert.Equal(Settings.GetString(SharedStrings.AnswerLost), Player.ReadMessage());
        Player.AwaitGone<DrawCardWnd>();
        Player.WaitFor(() => Player.CanPress<TopStatusBar>("ToDrawCardBtn"));
    }

    [Fact]
    public void NoMailNamesHeroesThatWereProposedAndKept()
    {
        GetProposal();
        Player.Press<DrawCardResult>("OkBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.AwaitGone<DrawCardResult>();
        AssertNoMailNamesThem();
    }

    [Fact]
    public void WhoLeavesAProposalOpenOverNightCanStillKeepItBeforeTheNewDay()
    {
        SlowLine.Lay(Network, () => 1);
        GetProposal(meanwhile: () =>
        {
            // The server's day changes while the heroes are still on their way. The touch that
            // follows must do nothing, and the proposal must still open and be kept.
            Get<ServerTimeManager>().ServerTime = Character.LoginTime.AddDays(1);
            Player.PressInVain(Spot.At(0, 0));
        });
        Player.Press<DrawCardResult>("OkBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.AwaitGone<DrawCardResult>();
        Player.WaitFor(() => DrawCardWnd.Instance is { AnimationLock: false });
        // Only the next banner touched afterwards brings the message.
        Player.Press(Player.All<DrawCardGroupObj>()[1]);
        Assert.Equal(Settings.GetString(410), Player.ReadMessage());
    }

    [Fact]
    public void ClickingOnThroughTheHeroesDoesNotLetThemGo()
    {
        GetProposal();
        Player.Press<DrawCardResult>("RerollBtn");
        // The pointer still rests where RerollBtn was pressed. Clicking on at this very spot
        // through the next show ends on the same button of the new result.
        var place = Spot.At(Pointer.Position.X, Pointer.Position.Y);
        Player.AwaitGone<DrawCardResult>();
        Player.PressUntil(place, () => Player.Sees<DrawCardResult>("RerollBtn"));
        Player.Pass(1);
        // Counted after a second of rest, so that only a request caused by the last click could
        // change it.
        var sent = Network.SentCount;
        Player.PressInVain(place);
        Assert.Equal(sent, Network.SentCount);
    }

    [Fact]
    public void HeroesAreDrawnShownAndKept()
    {
        Player.Press<TopStatusBar>("ToDrawCardBtn");
        Player.WaitFor(() => DrawCardWnd.Instance is { AnimationLock: false });
        var (window, points) = (DrawCardWnd.Instance!, Get<CoinManager>().TotalHavePoint);

        // So leaves it a show whose last hero was touched away early.
        window.ParentSetDrawCardSkipBtn(false);
        // The first is the welcome, which only has ten.
        Player.Press(Player.All<DrawCardGroupObj>()[1]);
        Player.Press(window, "SpOneDrawBtn");
        // The second press must not pay again: 50 points are taken, not 100.
        Player.PressTwice(Spot.In(window.DrawCheckAlert!, "OKBtn"));
        Player.WaitFor(() => window.DrawCardAnim.Alive());
        Assert.Equal(points - 50, Get<CoinManager>().TotalHavePoint);
        // While the heroes are on their way, nothing else can be begun.
        Player.PressInVain(Spot.In(window, "OneDrawBtn"));
        Assert.False(window.DrawCheckAlert.Alive());
        Player.WaitFor(() => Player.Sees(Spot.In(window, "NextPartBtn")));
        Assert.True(Player.Sees(Spot.In(window, "SkipBtn")));
        // They are here, and can be looked at without a line.
        Network.Close();

        // The button may need several presses, as each can end just one part of the show.
        Player.PressUntil(Spot.In(window, "NextPartBtn"), () => window.DrawCardResult.Alive());
        var drawn = Assert.Single(window.DrawCardResult!.ResultHeroObjs).ResultHero.HeroId;
        // The hero drawn is already among the player's own, though the line is closed by now.
        Assert.Contains(Get<HeroManager>().GetAll(), hero => hero.SettingId == drawn);

        Player.Press(window.DrawCardResult.ResultHeroObjs[0]);
        Player.Press<HeroSpace.HeroDetailWnd>("BackBtn");
        Player.AwaitGone<HeroSpace.HeroDetailWithBgWnd>();

        // Pressed until the result is gone, since one press may only end what still moves there.
        Player.PressUntil(Spot.In(window.DrawCardResult, "OkBtn"), () => !window.DrawCardResult.Alive());
        Player.WaitFor(() => !window.AnimationLock);
        // The wish of the day has been made.
        Assert.False(window.Object.Find("SpOneDrawBtn")!.Active);

        Player.Press<TopStatusBar>("ReturnBtn");
        Player.WaitFor(() => DrawCardWnd.Instance == null);
        Assert.True(MainScreen.Instance!.MapScreen!.Object.Active);
        AssertNoMailNamesThem();
    }

    /// <param name="meanwhile">Comes while the heroes are on their way.</param>
    private static void GetProposal(Action? meanwhile = null)
    {
        Player.Press<TopStatusBar>("ToDrawCardBtn");
        Player.Press<DrawCardWnd>("MultiDrawBtn");
        Player.Press<DrawCheckAlert>("OKBtn");
        meanwhile?.Invoke();
        // Presses whichever of the two buttons is there, until the result can take a press on
        // RerollBtn. Callers can rely on that button being ready.
        Player.PressUntil([Spot.In<DrawCardWnd>("SkipBtn"), Spot.In<DrawCardWnd>("NextPartBtn")], () => Player.CanPress<DrawCardResult>("RerollBtn"));
    }

    private void AssertNoMailNamesThem()
    {
        // Its answer tells that the server has heard everything before.
        Character.SendChangeStatus(ChangeDataType.ChangeDescription, "Lamplighter", 0);
        Player.WaitFor(() => Character.Description == "Lamplighter");
        // Coming in again makes the check look at the mails of a new session and not at a list
        // held from before.
        ComeIn();
        Assert.DoesNotContain(Get<MailManager>().GetAll(), mail => mail.Content.StartsWith("You have summoned"));
    }
}
