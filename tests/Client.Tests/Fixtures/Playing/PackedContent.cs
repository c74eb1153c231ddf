using System.Collections.Concurrent;
using GameCore.Tests.Sample;
using Norv.AssetBundles;
using Norv.Loggers;
using Vyr.Engine;
using Vyr.Packer;

namespace Client.Tests;

/// <summary>The content as players get it. It is kept between runs, and a run packs only what has changed.</summary>
internal static class PackedContent
{
    private static readonly Lazy<string> Packed = new(Pack);
    private static readonly Lazy<Bundle> OwnBundle = new(() => Bundle.ReadFile(Path.Combine(Folder, PackedFolder.Resources)));
    private static readonly Lazy<Dictionary<string, Bundle>> Served = new(() => new DirectoryInfo(Path.Combine(Folder, Platform))
        .GetFiles().Where(file => file.Name != Platform).ToDictionary(file => file.Name, file => Bundle.ReadFile(file.FullName)));

    /// <summary>What lies beside the published program.</summary>
    public static string Folder => Packed.Value;

    /// <summary>What the program brings along.</summary>
    public static Bundle Resources => OwnBundle.Value;

    private static string Platform => NamingPaths.GetPlatformName();

    /// <summary>Gives the game the bundles that a player who was here before has on the device.</summary>
    public static void SkipDownload()
    {
        foreach (var (name, bundle) in Served.Value)
            AssetBundleManager.Instance.Open(name, bundle);
    }

    /// <summary>For screens that have no server to fetch the manifest from.</summary>
    public static void SkipStartUp()
    {
        AssetBundleManager.Instance.Initialize(Folder, Served.Value.Keys.Select(name => new BundleRequestMeta(name, "", default, [])), 0);
        SkipDownload();
    }

    private static string Pack()
    {
        var folder = Directory.CreateDirectory(Path.Combine(SampleData.Content, "..", "artifacts", "test-content")).FullName;
        var mistakes = new ConcurrentQueue<string>();
        EngineLog.Written += Keep;
        ContentPacker.Pack(SampleData.Content, folder, Platform, PackCache.OfUser);
        EngineLog.Written -= Keep;
        Assert.True(mistakes.IsEmpty, $"The content can't be packed:\n{string.Join('\n', mistakes)}");
        return folder;

        void Keep(LogLevel level, string text)
        {
            if (level == LogLevel.Error)
                mistakes.Enqueue(text);
        }
    }
}
