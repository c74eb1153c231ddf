using System.Collections;
using Norv.Settings;
using PracticeServer;
using Vyr.Engine;

namespace Vyr.Startup;

/// <summary>The practice server inside the program, for as long as the program runs.</summary>
public sealed class OwnServer : Component
{
    private readonly Task<PracticeServerHost> _starting = Task.Run(() => PracticeServerHost.Begin(FindFiles()));

    /// <summary>
    /// Starts it beside the frames, unless it runs or the options name another. Who knows early that it will be needed
    /// has less to wait for later.
    /// </summary>
    public static void Begin(ServerOption option)
    {
        if (option.PathSettingUrl.Length == 0 && Scenes.FindComponent<OwnServer>() == null)
            new SceneObject(nameof(OwnServer)).Add<OwnServer>().Object.Survive();
    }

    /// <summary>Points the options to the server once it names all addresses, or says why it can't start.</summary>
    public static IEnumerator Connect(ServerOption option, Action<string> onError)
    {
        Begin(option);
        if (Scenes.FindComponent<OwnServer>() is not { } server || option.PathSettingUrl.Length > 0)
            yield break;
        yield return WaitFor(server._starting, onError);
        if (server._starting.IsCompletedSuccessfully)
            option.PathSettingUrl = new Uri(server._starting.Result.Address, "path_setting.json").AbsoluteUri;
    }

    /// <summary>Waits until players can come in, or says why they can't. Any other server is there already.</summary>
    public static IEnumerator WaitUntilOpen(Action<string> onError)
    {
        if (Scenes.FindComponent<OwnServer>() is { _starting: { IsCompletedSuccessfully: true } starting })
            yield return WaitFor(starting.Result.Opening, onError);
    }

    protected override void OnDestroyed()
    {
        // The game may end while the server begins.
        if (_starting.IsCompletedSuccessfully)
            _starting.Result.Dispose();
        else
            _ = _starting.ContinueWith(left => left.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    private static IEnumerator WaitFor(Task task, Action<string> onError)
    {
        if (!task.IsCompleted)
            yield return Wait.Until(() => task.IsCompleted);
        if (task.Exception?.InnerException is { } error)
            onError(SettingContext.Describe(error));
    }

    /// <summary>What was packed beside the program; while the game is being made, the content's own files.</summary>
    private static PracticeServerOptions FindFiles()
    {
        var isPacked = PackedFolder.IsPacked(AppFolders.Shipped);
        var resources = isPacked ? AppFolders.Shipped
            : Path.Combine(ContentFolder.FindRoot() ?? throw new DirectoryNotFoundException("There is no content."), "Resources");
        return new PracticeServerOptions
        {
            SettingPath = Path.Combine(resources, isPacked ? "setting.dat" : ServerOption.SETTING_RES_PATH),
            DataFolder = Path.Combine(AppFolders.Data, "PracticeServer"),
            ResourceFolders = [resources],
        };
    }
}
