using GameCore.Tests.Sample;
using Microsoft.Extensions.DependencyInjection;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Net;
using Vyr.Runtime;
using Vyr.Tools.Preview;
using Vyr.Ui;

namespace Client.Tests.Hub;

/// <summary>The main scene as a player finds it who is past the tutorial; without a server.</summary>
public abstract class MainScreenTest : ScreenTest
{
    protected MainScreenTest()
    {
        PackedContent.SkipStartUp();
        Asset.LoadsAtOnce = true;
        GData.Instance.ConfigureGlobalServices(services => services
            .AddGame().AddSingleton(SampleData.Settings).AddSingleton<Network>(Network)
            .AddSingleton(new ServerOption { AssetLoaderSource = Vyr.Net.AssetSource.FromPathSetting, SettingSource = SettingSource.LocalResourcesXmlFiles }));
        GData.Instance.ConfigureSceneServices(services => services.AddSoundManagerToScene());
        SamplePlayer.SignIn();
        Enter();
    }

    /// <summary>Keeps what the screen sends.</summary>
    protected SentMessages Network { get; } = new();

    protected static MainScreen Screen => MainScreen.Instance!;

    protected static TopStatusBar Bar => TopStatusBar.Instance!;

    /// <summary>Comes to the main scene, as after a login or a battle.</summary>
    protected static void Enter()
    {
        Layouts.LoadScene("Scenes/VyrMain");
        // Taps count only when the player has had time to look.
        Pass(2);
    }

    protected static void Pass(float seconds) => Player.Pass(seconds);
}
