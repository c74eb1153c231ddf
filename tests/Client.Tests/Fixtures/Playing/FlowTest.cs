using Assets.GameStartLoadSpace;
using Assets.Modules.ActivityLoginGifts;
using Assets.Modules.Characters;
using Engine.Tests;
using GameCore.CharactersGameCore;
using GameCore.Tests.Sample;
using PracticeServer;
using PracticeServer.Http;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Net;
using Vyr.Runtime;
using Vyr.SignIn;

namespace Client.Tests;

/// <summary>The game after its start-up against a practice server of the test's own, before anybody has signed in.</summary>
public abstract class FlowTest : ScreenTest
{
    private readonly int _port;
    private bool _wasStopped;

    protected FlowTest()
    {
        Asset.LoadsAtOnce = true;
        Server = PracticeServerHost.Start(ServerOptions(0));
        _port = Server.Address.Port;
        Scenes.Load("VyrTitle", () => { }, SceneMode.First);
        Step();
        PackedContent.SkipDownload();
        Get<ServerOption>().PathSettingUrl = new Uri(Server.Address, StartDocuments.PathSetting).AbsoluteUri;
        var host = new SceneObject("Start-up").Add<Probe>();
        StepUntilDone(host.StartRoutine(new GameStartLoad().Run(host)));
        StepUntilDone(host.StartRoutine(LoadingCanvas.AddLoadingCanvasInService()));
        ForgiveEarlierLines();
    }

    protected PracticeServerHost Server { get; private set; }

    /// <summary>How far the server's clock is ahead of the machine's.</summary>
    protected TimeSpan ServerAhead { get; set; }

    protected static Character Character => Get<Character>();

    protected static Network Network => Get<Network>();

    protected static bool LogIn(string account, Action? whileWaiting = null)
    {
        bool? outcome = null;
        Routine.StartFree(LoginExtend.LoginRoutine(account, 0, Network, Character, Settings, (success, _) => outcome = success));
        whileWaiting?.Invoke();
        Player.WaitFor(() => outcome != null);
        return outcome!.Value;
    }

    /// <summary>Signs in and, as a new player, answers that no tutorial is wanted. No greeting of the day will come either.</summary>
    protected static void LogInPastTutorial(string account)
    {
        Assert.True(LogIn(account));
        if (Character.NeedOpenStartStory)
            Character.SendChangeStatus(ChangeDataType.SetSkipTutorialState, "", (uint)CharacterData.SkipTutorialState.SkipTutorial);
        Player.WaitFor(() => !Character.NeedOpenStartStory);
        (Character.FirstLoginToday, Character.FirstShowMainScreen) = (false, false);
        var gifts = Get<ActivityLoginGiftManager>();
        foreach (var calendar in gifts.GetShowLoginGiftSettings(Get<ServerTimeManager>().ServerTime).ToArray())
            gifts.SetFirsLoginTodayFlag(calendar.Id);
    }

    /// <summary>Comes to the main scene, as after a login or a battle.</summary>
    protected static void EnterHub()
    {
        var before = MainScreen.Instance;
        Routine.StartFree(Get<LoadingCanvas>().LoadScene(MainScreen.SceneName));
        Player.WaitFor(() => MainScreen.Instance is { } screen && screen != before);
        // Taps count only when the player has had time to look.
        Player.Pass(2);
    }

    /// <summary>From here on, the game may complain of the line.</summary>
    protected void StopServer()
    {
        _wasStopped = true;
        Server.Dispose();
    }

    /// <summary>Brings the server back where the client looks for it.</summary>
    protected void RestartServer() => Server = PracticeServerHost.Start(ServerOptions(_port));

    protected override void Release()
    {
        Server.Dispose();
        if (_wasStopped)
            Forgive("HandleSocketError", "Connect fail", "Load SettingVersion fail");
    }

    private protected PracticeServerOptions ServerOptions(int port) => new()
    {
        SettingPath = SampleData.Tables,
        DataFolder = Path.Combine(Home, "Server"),
        ResourceFolders = [PackedContent.Folder],
        Port = port,
        Clock = () => DateTime.Now + ServerAhead,
    };
}
