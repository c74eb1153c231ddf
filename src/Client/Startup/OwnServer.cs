using System.Collections;
using Norv.Settings;
using PracticeServer;
using Vyr.Engine;

namespace Vyr.Startup;

/// <summary>The practice server inside the program, for as long as the run lasts.</summary>
public static class OwnServer
{
    private static Task<PracticeServerHost>? _starting;

    public static bool IsRunning => _starting != null;

    /// <summary>The disk refuses what players do, so it ends their connections.</summary>
    public static bool CannotSave => _starting is { IsCompletedSuccessfully: true } starting && !starting.Result.CanSave;

    /// <summary>
    /// Starts it beside the frames, unless it runs or the options name another. Who knows early that it will be needed
    /// has less to wait for later.
    /// </summary>
    public static void Begin(ServerOption option)
    {
        if (option.PathSettingUrl.Length > 0 || IsRunning)
            return;
        _starting = Task.Run(Start);
        Loop.Ended += Stop;
    }

    /// <summary>Points the options to the server once it names all addresses, or says why it can't start.</summary>
    public static IEnumerator Connect(ServerOption option, Action<string> onError)
    {
        Begin(option);
        if (_starting is not { } starting || option.PathSettingUrl.Length > 0)
            yield break;
        yield return WaitFor(starting, onError);
        if (starting.IsCompletedSuccessfully)
            option.PathSettingUrl = AddressOf(starting.Result);
    }

    /// <summary>Waits until players can come in, or says why they can't. Any other server is there already.</summary>
    public static IEnumerator WaitUntilOpen(Action<string> onError)
    {
        if (_starting is { IsCompletedSuccessfully: true } starting)
            yield return WaitFor(starting.Result.Opening, onError);
    }

    public static void Stop()
    {
        // The game may end while the server begins.
        if (_starting is { IsCompletedSuccessfully: true })
            _starting.Result.Dispose();
        else
            _ = _starting?.ContinueWith(left => left.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        _starting = null;
    }

    private static PracticeServerHost Start()
    {
        var server = PracticeServerHost.Begin(FindFiles());
        // The first answer takes many times as long as the next, on both sides, so it is asked for before anybody waits.
        WebRequest.Get(AddressOf(server));
        return server;
    }

    private static string AddressOf(PracticeServerHost server) => new Uri(server.Address, "path_setting.json").AbsoluteUri;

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
