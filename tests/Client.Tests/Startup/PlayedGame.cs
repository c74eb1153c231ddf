using Vyr.Engine;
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
    protected static LogoScreen Start()
    {
        Layouts.LoadScene("Scene/VyrTitle", SceneMode.First);
        // The question whether the game may be fetched.
        Player.PressUntil(Spot.In<AlertMessage>("OKClickBtn"), Player.Sees<LogoScreen>);
        return Player.Await<LogoScreen>();
    }
}
