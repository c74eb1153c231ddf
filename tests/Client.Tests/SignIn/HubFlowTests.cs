using Assets.Modules.Mails;
using GameCore.ServerValuesGameCore;
using Vyr.Engine;
using Vyr.Ui;

namespace Client.Tests.SignIn;

/// <summary>A new player's first visit to the main screen, and the next one.</summary>
public sealed class HubFlowTests : SignInTest
{
    [Fact]
    public void TheGuideLeadsToTheFirstGiftWhichIsThereToStay()
    {
        EnterHub();
        var before = Points;
        Assert.Equal("1", TextOf("MailNum"));
        Assert.DoesNotContain(Enum.GetValues<ServerSwitchData.Type>(), SystemGate.IsClosed);
        StepUntil(() => TutorialWnd.Instance != null);
        StepUntil(FollowTheGuide);
        Assert.NotEqual(before, Points);
        Assert.False(TopStatusBar.Instance!.Object.Find("MailAlert")!.Active);

        Assert.True(MainScreen.Instance!.MoveLeft());
        StepUntil(() => MainScreen.Instance.RoomWnd.Alive());

        var after = Points;
        Network.Close();
        Scenes.Load("Elsewhere", () => { });
        EnterHub();
        Step(10);
        Assert.Null(TutorialWnd.Instance);
        Assert.Equal(after, Points);
        Assert.DoesNotContain(Get<MailManager>().GetAll(), mail => !mail.IsGet);
    }

    [Fact]
    public void NothingIsLeftForTheCollectorWhileNothingHappens()
    {
        EnterHub();
        StepUntil(FollowTheGuide);
        // Until all that greets the player has come to rest.
        Step(300);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Step(100);

        // A clock or a piece of news may change its words meanwhile.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 100, 0, 64);
    }

    /// <summary>Presses what the guide points at, and closes what opens above it. True when there is nothing left to press.</summary>
    private static bool FollowTheGuide()
    {
        if (Scenes.FindComponent<AlertRewardList>() is { } rewards)
            ButtonOf("OKClickBtn", rewards.Object).Click();
        else if (TutorialWnd.Instance is { TutorialId: not 0 } guide)
            (ButtonOf("ClickPageBtn", guide.Object) is { IsRunning: true } page ? page : ButtonOf("ClickFrameBtn", guide.Object)).Click();
        return TutorialWnd.Instance == null;
    }

    private void EnterHub()
    {
        Assert.True(LogIn("ann"));
        Layouts.LoadScene("Scenes/VyrMain");
        StepUntil(() => TopStatusBar.Instance != null);
        Step(2);
    }

    private static string Points => TextOf("ResTotalPoint");

    private static string TextOf(string name) => TopStatusBar.Instance!.Object.Find(name)!.Get<Text>()!.Content;

    private static Button ButtonOf(string name, SceneObject window) => window.Find(name)!.Get<Button>()!;
}
