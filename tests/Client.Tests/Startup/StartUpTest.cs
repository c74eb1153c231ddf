/*
 * Gives a test its own server, served folder and device folder, and runs the start-up of the game
 * between them. Write and the Publish methods change what is served; Start then builds fresh
 * services and runs the start-up until it is done or the game quits. Answer serves the files and
 * notes the GET requests, which TakeDownloads hands out and forgets. The folders outlive a Start,
 * so a test can start twice on the same device. Some paths and sources are shared by the whole
 * process, so Dispose has to undo them.
 */
using System.Net;
using Assets.GameStartLoadSpace;
using Engine.Tests;
using GameCore;
using Norv.AssetLoader;
using Norv.Services;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.Net;
using Vyr.Packer;
using Vyr.Runtime;

namespace Client.Tests.Startup;

/// <summary>A server with a little content, a device with nothing on it, and the start-up between them.</summary>
public abstract class StartUpTest : EngineTest
{
    protected const string News = "assets-bundles-news", Signs = "assets-bundles-signs";

    private readonly TempFolder _content = new();
    private readonly TempFolder _served = new();
    private readonly TempFolder _device = new();
    private readonly TestServer _server;
    /// <summary>
    /// Remembers the process-wide folder before Ship can change it; Dispose puts it back for the
    /// tests that follow.
    /// </summary>
    private readonly string _shipped = AppFolders.Shipped;
    private readonly ContentFolder _resources = new(ContentFolder.FindRoot()!);
    /// <summary>
    /// Guarded by a lock on itself, because Answer may add to it on another thread while the test
    /// reads.
    /// </summary>
    private readonly List<string> _downloads = [];

    protected StartUpTest()
    {
        Asset.AddSource(_resources);
        AppFolders.Data = _device.Root;
        BundleCache.Folder = Path.Combine(_device.Root, "Bundles");
        // Must come before PublishServers, which writes the address of this server into
        // path_setting.json.
        _server = new TestServer(Answer);
        Write("News/Today.txt", "The lamp is lit.");
        Write("Signs/Harbour.txt", "Harbour");
        PublishGameData(1);
        PublishServers();
    }

    /// <summary>The option of the last start.</summary>
    protected static ServerOption Option => GData.Instance.GetRequiredService<ServerOption>();

    /// <summary>
    /// Looked up anew at each use, since Start replaces the services and a kept context would
    /// belong to the start before.
    /// </summary>
    protected static GameSettingContext GameData => GData.Instance.GetRequiredService<GameSettingContext>();

    protected string DeviceFolder => _device.Root;

    /// <summary>Changes the answers of the server by file name.</summary>
    private protected Dictionary<string, Func<HttpListenerContext, byte[], Task<byte[]>>> Disturbed { get; } = [];

    private protected Answers Player { get; } = new();

    /// <summary>The files that were downloaded since this was last asked.</summary>
    protected string[] TakeDownloads()
    {
        lock (_downloads)
        {
            // Sorted by ordinal, because the order in which files arrive is not fixed; expected
            // lists must be sorted the same way.
            var files = _downloads.Order(StringComparer.Ordinal).ToArray();
            _downloads.Clear();
            return files;
        }
    }

    protected string PathOf(string served) => Path.Combine(_served.Root, served);

    protected void Write(string name, string text)
    {
        // Packs the whole content folder again, into the "res" folder that AssetBundleUrl points
        // to, so the change is served at once.
        _content.Write("Bundles/" + name, text);
        ContentPacker.Pack(_content.Root, Path.Combine(_served.Root, "res"), AppInfo.Platform);
    }

    /// <summary>Puts the content of now beside the program.</summary>
    protected void Ship()
    {
        AppFolders.Shipped = Path.Combine(_device.Root, "Program");
        ContentPacker.Pack(_content.Root, AppFolders.Shipped, AppInfo.Platform);
    }

    /// <summary>Game data in which a system value tells their version.</summary>
    protected void PublishGameData(int version)
    {
        using var file = File.Create(PathOf("setting.dat"));
        // String 1 holds the version itself: after PublishGameData(2) and a start,
        // GameData.GetString(1) gives "2".
        TestGameData.Load(("string.xml", $"<string id='1' text='{version}'/>")).SaveToSerializeStream(file);
        _served.Write("settingVer.txt", version.ToString());
    }

    protected void PublishServers(string maintainMessage = "") => _served.Write("path_setting.json", PlainJson.Write(new ServerOption.PathSetting
    {
        MaintainMessage = maintainMessage,
        SettingUrl = _server.Root + "setting.dat",
        AssetBundleUrl = _server.Root + "res",
    }));

    /// <summary>Starts the program anew, up to the login screen. False if it stopped with a message and ended.</summary>
    protected bool Start(Action<ServerOption>? configure = null)
    {
        // Ends what still runs from the start before, and then drops its services, so that a
        // second start can know nothing but what lies on the device.
        Loop.End();
        GData.Instance = new GData();
        GData.Instance.ConfigureGlobalServices(services => services.AddGame());
        (Option.PathSettingUrl, Option.AssetLoaderSource) = (_server.Root + "path_setting.json", Vyr.Net.AssetSource.FromPathSetting);
        // Runs after the defaults are set and before the start-up reads them, so a test can
        // override any of them.
        configure?.Invoke(Option);
        var strings = LocalStringSetting.Read(Asset.Load<TextAsset>("LocalSetting/TW/string")!.Bytes);
        var host = new SceneObject("Host").Add<Probe>();
        Player.Alerts.Clear();
        var start = host.StartRoutine(new GameStartLoad().Run(host, strings, Player));
        // A game that quits does not finish its start routine, so waiting for that alone would
        // hang; IsDone then tells the two endings apart.
        StepUntilDone(Wait.Until(() => start.IsDone || Loop.IsQuitting));
        return start.IsDone;
    }

    /// <summary>What a window finds.</summary>
    protected static string? Read(string name)
    {
        var load = AssetLoader.LoadAsync<TextAsset>($"Assets/Bundles/{name}");
        StepUntilDone(load);
        return load.GetAsset()?.Text;
    }

    public override void Dispose()
    {
        // The loop, the preferences and the server may still use the folders, so they end before
        // the folders are deleted.
        Loop.End();
        Preferences.Close();
        Asset.RemoveSource(_resources);
        AppFolders.Shipped = _shipped;
        _server.Dispose();
        _device.Dispose();
        _served.Dispose();
        _content.Dispose();
        base.Dispose();
    }

    private async Task<byte[]> Answer(HttpListenerContext context)
    {
        // Cuts off the leading slash: "/res/x" becomes "res/x", which PathOf can join to the
        // served folder.
        var name = context.Request.Url!.AbsolutePath[1..];
        var file = PathOf(name);
        if (!File.Exists(file))
        {
            context.Response.StatusCode = 404;
            return [];
        }

        // Other methods, such as HEAD, fetch no content and do not count as downloads; nor do
        // missing files, which have returned above.
        if (context.Request.HttpMethod == "GET")
        {
            lock (_downloads)
                _downloads.Add(Path.GetFileName(name));
        }

        var bytes = await File.ReadAllBytesAsync(file);
        // A disturbance gets the real bytes and may return others or change the response; the
        // request has been noted by then.
        return Disturbed.TryGetValue(Path.GetFileName(name), out var disturb) ? await disturb(context, bytes) : bytes;
    }
}
