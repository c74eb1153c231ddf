using System.Collections;
using Norv.Settings;
using PracticeServer;
using Vyr.Engine;

namespace Vyr.Startup;

/// <summary>The practice server inside the program, for as long as the program runs.</summary>
public sealed class OwnServer : Component
{
    private PracticeServerHost? _host;

    /// <summary>Starts it beside the frames and points the options to it, or says why it can't start.</summary>
    public static IEnumerator Begin(ServerOption option, Action<string> onError)
    {
        var starting = Task.Run(() => PracticeServerHost.Start(FindFiles()));
        OwnServer? server = null;
        try
        {
            yield return Wait.Until(() => starting.IsCompleted);
            if (starting.Exception?.InnerException is { } error)
            {
                onError(SettingContext.Describe(error));
                yield break;
            }

            server = new SceneObject(nameof(OwnServer)).Add<OwnServer>();
            server.Object.Survive();
            server._host = starting.Result;
            option.PathSettingUrl = new Uri(server._host.Address, "path_setting.json").AbsoluteUri;
        }
        finally
        {
            // The game ended while the server began.
            if (server == null)
                _ = starting.ContinueWith(left => left.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        }
    }

    protected override void OnDestroyed() => _host?.Dispose();

    /// <summary>What was packed beside the program; while the game is being made, the content's own files.</summary>
    private static PracticeServerOptions FindFiles()
    {
        var resources = PackedFolder.IsPacked(AppFolders.Shipped) ? AppFolders.Shipped
            : Path.Combine(ContentFolder.FindRoot() ?? throw new DirectoryNotFoundException("There is no content."), "Resources");
        return new PracticeServerOptions
        {
            SettingPath = Path.Combine(resources, ServerOption.SETTING_RES_PATH),
            DataFolder = Path.Combine(AppFolders.Data, "PracticeServer"),
            ResourceFolders = [resources],
        };
    }
}
