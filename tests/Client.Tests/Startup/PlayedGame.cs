using System.Diagnostics;
using Engine.Tests;
using Norv.Loggers;
using Norv.Services;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.SignIn;
using Vyr.Ui;

namespace Client.Tests.Startup;

/// <summary>The whole game, started as a player starts it but without a window, on a device with nothing on it.</summary>
public abstract class PlayedGame : EngineTest
{
    private readonly TempFolder _home = new();
    private readonly ContentFolder _content = new(ContentFolder.FindRoot()!);

    protected PlayedGame()
    {
        Asset.AddSource(_content);
        AppFolders.Data = Path.Combine(_home.Root, "Vyr");
        Preferences.Open(Path.Combine(AppFolders.Data, "preferences.json"));
    }

    /// <summary>What the system calls the folder of the programs' data.</summary>
    protected string Home => _home.Root;

    /// <summary>From the first scene to the login screen.</summary>
    protected static LogoScreen Start()
    {
        GData.Instance = new GData();
        Services.BeforeSceneLoad();
        Layouts.LoadScene("Scene/VyrTitle", SceneMode.First);
        return StepUntilThere(() =>
        {
            // The question whether the new game data may be fetched.
            Scenes.FindComponent<AlertMessage>()?.Object.GetBelow<Button>()?.Click();
            return Scenes.FindComponent<LogoScreen>();
        });
    }

    /// <summary>Plays on until something is there.</summary>
    protected static T StepUntilThere<T>(Func<T?> find)
        where T : class
    {
        for (var watch = Stopwatch.StartNew(); ; Thread.Sleep(1))
        {
            if (find() is { } found)
                return found;
            Assert.True(watch.Elapsed.TotalSeconds < 30, $"There is no {typeof(T).Name}.");
            Step();
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        Logger.Instance.DetachTarget(Services.Log);
        GData.Instance.DisposeGlobalService();
        Preferences.Close();
        Asset.RemoveSource(_content);
        _home.Dispose();
    }
}
