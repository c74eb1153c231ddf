/*
 * Checks how a component's Ask waits for the server: the screen is blocked meanwhile, one request
 * waits at a time, and the wait ends in an answer, in a failure, or in silence if its owner is
 * gone. Asker turns the first two ends into strings, so that Ends shows what came, how often and
 * in which order. IsScreenFree tells the block by whether the mail button can be pressed.
 */
using GameCore;
using GameCore.CharactersGameCore;
using GameCore.ProtocolHandler;
using Norv.Network.Protocols;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Ui;

public sealed class AskTests : SignedInScreenTest
{
    private readonly Asker _asker;

    public AskTests() => _asker = new SceneObject("Asker").Add<Asker>();

    private static bool IsScreenFree => Player.CanPress<TopStatusBar>("MailBtn");

    [Fact]
    public void OneRequestWaitsAtATimeAndItsAnswerComesAfterTheManagers()
    {
        Describe("one");
        Describe("two");
        Assert.False(IsScreenFree);
        Player.WaitFor(() => _asker.Ends.Count > 0);
        Assert.True(IsScreenFree);
        // Leaves time for a second answer. None may come, since the request for "two" is dropped
        // and not queued.
        Player.Pass(0.5f);
        Assert.Equal(["answered: one"], _asker.Ends);
        Assert.Equal("one", Character.Description);
    }

    [Fact]
    public void TheSecondHalfOfADoubleClickAsksNothingHoweverQuickTheServerIs()
    {
        var button = MainScreen.Instance!.Object.Find("MailBtn")!.Get<Button>()!;
        var sent = 0;
        button.Clicked = () => _asker.Request<M2C_Echo>(() =>
        {
            sent++;
            Network.SendProtocol(new C2M_Echo { Content = "" });
            // The answer is there when the next frame begins.
            Thread.Sleep(300);
        });
        Player.Press(button);
        Player.WaitFor(() => _asker.Ends.Count > 0);
        // Makes sure that the next press still falls within the double click; otherwise its being
        // in vain would prove nothing.
        Assert.True(Pointer.AwaitsSecondClick(Pointer.Position));
        Player.PressInVain(button);
        Assert.Equal(1, sent);
        Player.Press(button);
        Assert.Equal(2, sent);
    }

    [Fact]
    public void NothingWaitsIfNothingWasSent()
    {
        _asker.Request<M2C_Echo>(() => { });
        // The failure is reported within the call itself, as no frame passes before this check.
        Assert.Equal(["failed"], _asker.Ends);
        Assert.True(IsScreenFree);
    }

    [Theory]
    [InlineData("owner")]
    [InlineData("line")]
    [InlineData("time")]
    public void AWaitWithoutAnAnswerLeavesNoMark(string end)
    {
        // The server answers with something else.
        _asker.Request<M2C_GetLvUpAward>(() => Character.SendChangeStatus(ChangeDataType.ChangeDescription, "", 0));
        Player.Pass(1);
        Assert.False(IsScreenFree);
        if (end == "owner")
        {
            _asker.Object.Destroy();
        }
        else if (end == "line")
        {
            // The new server knows nothing of what the old one was asked.
            StopServer();
            RestartServer();
            Assert.Equal(Settings.GetString(SharedStrings.AnswerLost), Player.ReadMessage());
        }
        else
        {
            // With the second above this makes 61, just over the minute that a wait lasts. Finding
            // no alert after closing one shows that only one was raised.
            Player.Pass(60);
            WindowHost.Find<AlertMessage>()!.Close();
            Assert.Null(WindowHost.Find<AlertMessage>());
        }

        Player.WaitFor(() => IsScreenFree);
        // A destroyed owner hears neither of an answer nor of a failure.
        Assert.Equal(end == "owner" ? [] : ["failed"], _asker.Ends);
    }

    [Fact]
    public void TheSharedMarkGivesUpAMinuteAfterItWasLastSwitchedOn()
    {
        LoadingCanvas.SetConnecting(true, true);
        Player.Pass(50);
        LoadingCanvas.SetConnecting(true, true);
        // 100 seconds after the first call but only 50 after the second, so no alert yet; the 11
        // that follow make it 61.
        Player.Pass(50);
        Assert.Null(WindowHost.Find<AlertMessage>());
        Assert.False(IsScreenFree);
        Player.Pass(11);
        WindowHost.Find<AlertMessage>()!.Close();
        Player.WaitFor(() => IsScreenFree);
    }

    [Fact]
    public void ARequestWithoutALineIsAnsweredOnceItIsBackInAnyScene()
    {
        Scenes.Load("Bare", () => { }, SceneMode.Single);
        Step(2);
        // Loading a single scene takes the asker of the constructor away with the old one, so this
        // scene needs its own.
        var asker = new SceneObject("Asker").Add<Asker>();
        StopServer();
        // The loss must have been noticed first, or the request could still go out on the old
        // line.
        Player.WaitFor(() => !Network.Connected);
        RestartServer();
        Describe("back", asker);
        Player.WaitFor(() => asker.Ends.Count > 0);
        Assert.Equal(["answered: back"], asker.Ends);
    }

    private void Describe(string text, Asker? asker = null) =>
        (asker ?? _asker).Request<M2C_ChangeCharacterData>(() => Character.SendChangeStatus(ChangeDataType.ChangeDescription, text, 0));

    private sealed class Asker : GameComponent
    {
        public List<string> Ends { get; } = [];

        /// <summary>
        /// The description is read when the answer arrives, so the text "answered: one" proves that
        /// the character was updated before this callback ran.
        /// </summary>
        public void Request<TAnswer>(Action send)
            where TAnswer : ProtocolBase => Ask<TAnswer>(send, _ => Ends.Add($"answered: {Character.Description}"), () => Ends.Add("failed"));
    }
}
