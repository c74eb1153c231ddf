using PracticeServer;
using PracticeServer.Http;
using Vyr.Engine;
using Vyr.Net;
using Vyr.SignIn;
using Vyr.Startup;
using Vyr.Ui;

namespace Client.Tests.Startup;

/// <summary>The whole game, started as a player starts it but without a window, on a device with nothing on it.</summary>
public abstract class PlayedGame : ScreenTest
{
    protected PlayedGame()
    {
        Preferences.Open(Path.Combine(AppFolders.Data, "preferences.json"));
        // It lasts for the process, which has seen other starts.
        typeof(TitleScreen).GetProperty(nameof(TitleScreen.TitleStartFin))!.SetValue(null, false);
    }

    /// <summary>From the first scene to the login screen.</summary>
    /// <param name="server">Without one, the game starts its own.</param>
    protected static LogoScreen Start(PracticeServerHost? server = null)
    {
        // Within its first frame, a game without an address may already begin a server of its own.
        Scenes.Loaded += NameTheServer;
        Layouts.LoadScene("Scene/VyrTitle", SceneMode.First);
        Step();
        Scenes.Loaded -= NameTheServer;
        // The question whether the game may be fetched.
        Player.PressUntil(Spot.In<AlertMessage>("OKClickBtn"), Player.Sees<LogoScreen>);
        Assert.Equal(server == null, OwnServer.IsRunning);
        return Player.Await<LogoScreen>();

        void NameTheServer(Scene scene, SceneMode mode)
        {
            if (server != null)
                Get<ServerOption>().PathSettingUrl = new Uri(server.Address, StartDocuments.PathSetting).AbsoluteUri;
        }
    }

    /// <summary>From the login screen of a new device into the game, as a guest.</summary>
    protected static void SignUp(string name)
    {
        Player.Press<AlertAgreement>("CloseButton");
        Player.Press<LogoScreen>("ApiLoginButton");
        Player.Press<AlertSelectLoginApi>("GuestLoginButton");
        Player.Press<AlertYesNo>("OKClickBtn");

        Player.Type<LogoScreen>("CharaNameField", name);
        Player.Press<LogoScreen>("EditNameBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
    }
}
