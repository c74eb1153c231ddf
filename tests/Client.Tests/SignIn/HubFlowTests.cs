using Assets.Modules.Mails;
using Vyr.Engine;
using Vyr.Social;
using Vyr.Ui;

namespace Client.Tests.SignIn;

/// <summary>An evening at the main screen: a look around, a letter with a gift, and back the next time.</summary>
public sealed class HubFlowTests : SignInTest
{
    [Fact]
    public void AGiftFromTheMailBoxIsThereToStay()
    {
        EnterHub();
        MainScreen.Instance!.MoveLeft();
        StepUntil(() => MainScreen.Instance.RoomWnd.Alive());
        MainScreen.Instance.MoveLeft();

        var before = Points;
        ButtonOf("MailBtn").Click();
        StepUntil(() => MailWnd.Instance.Alive());
        Step(2);
        Assert.Equal("1", TextOf("MailNum"));
        MailWnd.Instance!.Object.Find("GetGiftButton")!.Get<Button>()!.Click();
        StepUntil(() => Scenes.FindComponent<AlertRewardList>() != null);
        Assert.True(MailWnd.Instance.Object.Find("NoGiftWarning")!.Active);
        Assert.False(TopStatusBar.Instance!.Object.Find("MailAlert")!.Active);
        Assert.NotEqual(before, Points);

        var after = Points;
        Network.Close();
        Scenes.Load("Elsewhere", () => { });
        EnterHub();
        Assert.Equal(after, Points);
        Assert.DoesNotContain(Get<MailManager>().GetAll(), mail => !mail.IsGet);
    }

    [Fact]
    public void NothingIsLeftForTheCollectorWhileNothingHappens()
    {
        EnterHub();
        // Until all that greets the player has come to rest.
        Step(300);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Step(100);

        // A clock or a piece of news may change its words meanwhile.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 100, 0, 64);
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

    private static Button ButtonOf(string name) => TopStatusBar.Instance!.Object.Find(name)!.Get<Button>()!;
}
