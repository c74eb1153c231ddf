using System.Diagnostics.CodeAnalysis;
using Vyr.Engine;

namespace Norv.AssetBundles;

/// <summary>
/// Owns the downloaded bundles: knows where each comes from, fetches what is missing, and counts who uses them. Games load
/// through <see cref="AssetLoader.AssetLoader"/>.
/// </summary>
/// <remarks>
/// Bundles that lie on this machine stay open, because windows and pictures load their parts in passing and can't wait. To
/// unload one is to give back the memory of its assets; those in use stay valid.
/// </remarks>
public sealed partial class AssetBundleManager : Component
{
    private static AssetBundleManager? _Instance;

    private readonly SortedDictionary<string, BundleRequestMeta> BundleRequestMetas = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Bundle> OpenBundles = [];
    private string? _BaseDownloadingURL;

    /// <summary>The one manager, made when it is first asked for.</summary>
    public static AssetBundleManager Instance
    {
        get
        {
            if (_Instance.Alive())
                return _Instance;
            _Instance = new SceneObject(nameof(AssetBundleManager)).Add<AssetBundleManager>();
            _Instance.Object.Survive();
            return _Instance;
        }
    }

    /// <summary>Whether the catalogue is there.</summary>
    public bool IsManifestReady { get; private set; }

    /// <summary>Seconds without a sign of the server until a download fails.</summary>
    public int Timeout { get; private set; }

    public string? BaseDownloadingURL
    {
        get
        {
            if (string.IsNullOrEmpty(_BaseDownloadingURL))
                EngineLog.Warning("BaseDownloadingURL require AssetBundleManifest initialized.");
            return _BaseDownloadingURL;
        }
    }

    /// <summary>In alphabetical order.</summary>
    public IReadOnlyCollection<string> AllBundleNames => BundleRequestMetas.Keys;

    /// <summary>Takes over a catalogue. Bundles in use stay.</summary>
    /// <param name="absolutePath">The folder on the server that holds one folder for each system.</param>
    public void Initialize(string absolutePath, IEnumerable<BundleRequestMeta> metas, int timeout)
    {
        ArgumentNullException.ThrowIfNull(absolutePath);
        _BaseDownloadingURL = NamingPaths.CombinUri(absolutePath, NamingPaths.GetPlatformName()) + "/";
        Timeout = timeout;
        BundleRequestMetas.Clear();
        foreach (var meta in metas)
            BundleRequestMetas.Add(meta.Name, meta);
        IsManifestReady = true;
    }

    public string? GetBundleUri(string bundleName) => BundleRequestMetas.GetValueOrDefault(bundleName)?.Uri;

    public BundleHash GetBundleHash(string bundleName) => BundleRequestMetas.GetValueOrDefault(bundleName)?.Hash ?? default;

    public string GuessBundleName(string assetPath) =>
        NamingPaths.GuessBundleName(assetPath, IsManifestReady ? BundleRequestMetas.Keys : null);

    [return: NotNullIfNotNull(nameof(bundleName))]
    public static string? NormalizeBundleName(string? bundleName) => bundleName?.ToLowerInvariant();

    /// <summary>Whether the bundle lies on this machine and its assets answer to their names.</summary>
    public bool IsOpen(string bundleName) => OpenBundles.ContainsKey(bundleName);

    /// <summary>Makes the assets of a bundle known that has arrived.</summary>
    public void Open(string bundleName, Bundle bundle)
    {
        if (OpenBundles.Remove(bundleName, out var old))
            old.Close();
        OpenBundles.Add(bundleName, bundle.Open());
    }

    protected override void OnUpdate()
    {
        if (DownloadingWWWs.Count > 0)
            TakeDownloads();
        for (var i = 0; i < InProgressOperations.Count;)
        {
            if (InProgressOperations[i].Update(this))
                i++;
            else
                InProgressOperations.RemoveAt(i);
        }
    }

    protected override void OnDestroyed()
    {
        foreach (var bundle in OpenBundles.Values)
            bundle.Close();
        foreach (var request in DownloadingWWWs.Values)
            request.Dispose();
    }
}
