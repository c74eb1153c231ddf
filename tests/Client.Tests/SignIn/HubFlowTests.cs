using Assets.Modules.Mails;
using Engine.Tests;
using GameCore.ServerValuesGameCore;
using Vyr.Activities;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;
using Vyr.Ui;

namespace Client.Tests.SignIn;

/// <summary>A new player's first visit to the main screen, and the next one.</summary>
public sealed class HubFlowTests : FlowTest
{
    [Fact]
    public void TheGuideLeadsToTheFirstGiftWhichIsThereToStay()
    {
        ComeIn();
        var before = Points;
        Assert.Equal("1", TextOf("MailNum"));
        Assert.DoesNotContain(Enum.GetValues<ServerSwitchData.Type>(), SystemGate.IsClosed);
        Player.WaitFor(() => TutorialWnd.Instance != null);
        Player.WaitFor(FollowTheGuide);
        Assert.NotEqual(before, Points);
        Assert.False(TopStatusBar.Instance!.Object.Find("MailAlert")!.Active);

        Player.Press<TopStatusBar>("ToLeftPageBtn");
        Player.WaitFor(() => MainScreen.Instance!.RoomWnd.Alive());

        var after = Points;
        Network.Close();
        Scenes.Load("Elsewhere", () => { });
        ComeIn();
        Step(10);
        Assert.Null(TutorialWnd.Instance);
        Assert.Equal(after, Points);
        Assert.DoesNotContain(Get<MailManager>().GetAll(), mail => !mail.IsGet);
    }

    [Fact]
    public void NothingIsLeftForTheCollectorWhileNothingHappens()
    {
        ComeIn();
        Player.WaitFor(FollowTheGuide);
        // Until all that greets the player has come to rest.
        Step(450);

        // A clock or a piece of news may change its words meanwhile.
        Assert.InRange(Garbage.Of(() => Step(100)) / 100, 0, 64);
    }

    /// <summary>Presses what the guide points at, and closes what greets the player. True when there is nothing left.</summary>
    private static bool FollowTheGuide()
    {
        Spot[] ways =
        [
            Spot.In<AlertRewardList>("OKClickBtn"), Spot.In<TutorialWnd>("ClickPageBtn"), Spot.In<TutorialWnd>("ClickFrameBtn"),
            Spot.In<AlertRewardWnd>("ConfirmBtn"), Spot.In<ContinueLoginWnd>("BlockBtn"), Spot.In<ActivityLoginGiftWnd>("DefineBtn"),
        ];
        if (Array.Find(ways, Player.CanPress) is { } way)
            Player.PressUntil(way, () => !Player.CanPress(way) || Pointer.WasReleased);
        return TutorialWnd.Instance == null && Array.TrueForAll(ways, spot => spot.Target == null);
    }

    private static void ComeIn()
    {
        Assert.True(LogIn("ann"));
        Layouts.LoadScene("Scenes/VyrMain");
        Player.WaitFor(() => TopStatusBar.Instance != null);
        Step(2);
    }

    private static string Points => TextOf("ResTotalPoint");

    private static string TextOf(string name) => TopStatusBar.Instance!.Object.Find(name)!.Get<Text>()!.Content;
}
