/*
 * Fetches bundles with their dependencies and hands out operations that callers wait on. The
 * public loads normalise the name and go through Begin, which asks for the bundle and queues the
 * operation. Once a frame OnUpdate calls TakeDownloads, which turns finished requests into loaded
 * bundles or errors, and then updates the queued operations, which poll GetLoadedAssetBundle. A
 * bundle's name moves between the dictionaries for downloading, loaded and failed, and the order
 * of checks in LoadAssetBundleInternal keeps it from being downloading and loaded at once.
 */
using Vyr.Engine;

namespace Norv.AssetBundles;

public sealed partial class AssetBundleManager
{
    private readonly Dictionary<string, LoadedAssetBundle> LoadedAssetBundles = [];
    private readonly Dictionary<string, BundleRequest> DownloadingWWWs = [];
    /// <summary>
    /// An entry ends the wait of operations on that bundle. It stays until the bundle is asked for
    /// again, which makes a new attempt possible.
    /// </summary>
    private readonly Dictionary<string, string> DownloadingErrors = [];
    private readonly List<AssetBundleLoadOperation> InProgressOperations = [];

    /// <summary>Which bundles a loaded one holds on to.</summary>
    private readonly Dictionary<string, string[]> Dependencies = [];

    /// <summary>Loads one asset. Wait for the operation, then take the asset from it.</summary>
    public AssetBundleLoadAssetOperation<T> LoadAssetAsync<T>(string assetPath)
        where T : class => LoadAssetAsync<T>(GuessBundleName(assetPath), assetPath);

    /// <summary>
    /// Names are lowered because the dictionaries tell upper from lower case; the asset path is
    /// passed on unchanged.
    /// </summary>
    public AssetBundleLoadAssetOperation<T> LoadAssetAsync<T>(string bundleName, string assetPath)
        where T : class => Begin(new AssetBundleLoadAssetOperation<T>(NormalizeBundleName(bundleName), assetPath, multiple: false));

    /// <summary>Loads all assets of the type that the path holds.</summary>
    public AssetBundleLoadAssetOperation<T> LoadAllAssetsAsync<T>(string assetPath)
        where T : class => LoadAllAssetsAsync<T>(GuessBundleName(assetPath), assetPath);

    public AssetBundleLoadAssetOperation<T> LoadAllAssetsAsync<T>(string bundleName, string assetPath)
        where T : class => Begin(new AssetBundleLoadAssetOperation<T>(NormalizeBundleName(bundleName), assetPath, multiple: true));

    public AssetBundleLoadAssetOperation LoadAssetAsync(string assetPath, Type type) =>
        LoadAssetAsync(GuessBundleName(assetPath), assetPath, type);

    public AssetBundleLoadAssetOperation LoadAssetAsync(string bundleName, string assetPath, Type type) =>
        Begin(new AssetBundleLoadAssetOperation(NormalizeBundleName(bundleName), assetPath, type, multiple: false));

    public AssetBundleLoadAssetOperation LoadAllAssetsAsync(string assetPath, Type type) =>
        LoadAllAssetsAsync(GuessBundleName(assetPath), assetPath, type);

    public AssetBundleLoadAssetOperation LoadAllAssetsAsync(string bundleName, string assetPath, Type type) =>
        Begin(new AssetBundleLoadAssetOperation(NormalizeBundleName(bundleName), assetPath, type, multiple: true));

    public AssetBundlePreDownloadOperation PreLoadAssetBundleWithAssset(string assetPath) => PreLoadAssetBundle(GuessBundleName(assetPath));

    /// <summary>Fetches a bundle with all that it needs, before anything in it is asked for.</summary>
    public AssetBundlePreDownloadOperation PreLoadAssetBundle(string bundleName) =>
        Begin(new AssetBundlePreDownloadOperation(NormalizeBundleName(bundleName)));

    /// <summary>
    /// The bundle, once it and all it needs are loaded. With an error and no bundle it will not come; with both, something
    /// that it needs will not.
    /// </summary>
    public LoadedAssetBundle? GetLoadedAssetBundle(string bundleName, out string? error)
    {
        bundleName = NormalizeBundleName(bundleName);
        // Null with no error means that it may still come, and TryGetBundle goes on waiting.
        if (DownloadingErrors.TryGetValue(bundleName, out error) || !LoadedAssetBundles.TryGetValue(bundleName, out var bundle))
            return null;
        // Dependencies are checked in order. If the first is still loading and the second has
        // failed, the answer is null without an error until the first arrives; then the bundle
        // comes with the second's error.
        foreach (var dependency in Dependencies.GetValueOrDefault(bundleName, []))
        {
            // It does as well as it can without.
            if (DownloadingErrors.TryGetValue(dependency, out error))
                return bundle;
            if (!LoadedAssetBundles.ContainsKey(dependency))
                return null;
        }

        return bundle;
    }

    private T Begin<T>(T operation)
        where T : AssetBundleLoadOperation
    {
        // Even if the bundle is loaded already, the operation makes no progress until the
        // manager's next update.
        LoadAssetBundle(operation.BundleName);
        InProgressOperations.Add(operation);
        return operation;
    }

    private void LoadAssetBundle(string bundleName)
    {
        // True means its dependencies were asked for before, or that it has no valid hash and will
        // not come. Stopping here holds them once for each loaded bundle, which matches the single
        // release in UnloadAssetBundle.
        if (LoadAssetBundleInternal(bundleName))
            return;
        if (!BundleRequestMetas.TryGetValue(bundleName, out var meta))
        {
            EngineLog.Warning($"LoadDependencies bundle '{bundleName}' meta not found");
            return;
        }

        if (meta.AllDependencies.Length == 0)
            return;
        // Recorded before anything arrives, so GetLoadedAssetBundle knows what to wait for. The
        // loop does not recurse; it fetches just what this list names.
        Dependencies[bundleName] = meta.AllDependencies;
        foreach (var dependency in meta.AllDependencies)
            LoadAssetBundleInternal(dependency);
    }

    /// <summary>Takes hold of a bundle or asks for it; true if it was in use or on its way already.</summary>
    private bool LoadAssetBundleInternal(string bundleName)
    {
        if (LoadedAssetBundles.TryGetValue(bundleName, out var loaded))
        {
            loaded.ReferencedCount++;
            return true;
        }

        if (DownloadingWWWs.ContainsKey(bundleName))
            return true;
        DownloadingErrors.Remove(bundleName);
        // An unloaded bundle stays open on this machine, so it can be taken up again without a
        // download.
        if (OpenBundles.TryGetValue(bundleName, out var open))
        {
            LoadedAssetBundles.Add(bundleName, new LoadedAssetBundle(open));
            return false;
        }

        if (!BundleRequestMetas.TryGetValue(bundleName, out var meta))
        {
            // Without a catalogue entry the address is the base address plus the name, and no hash
            // is passed.
            DownloadingWWWs.Add(bundleName, BundleRequest.Get(BaseDownloadingURL + bundleName, timeout: Timeout));
            return false;
        }

        if (!meta.Hash.IsValid)
        {
            // Add can't meet an old entry, as it was removed above. Returning true keeps the
            // caller from fetching dependencies for a bundle that won't come.
            DownloadingErrors.Add(bundleName, $"{bundleName} has no valid hash.");
            return true;
        }

        DownloadingWWWs.Add(bundleName, BundleRequest.Get(meta.Uri, meta.Hash, Timeout));
        return false;
    }

    private void TakeDownloads()
    {
        // Works on a copy, because the loop removes entries from the dictionary.
        foreach (var (name, request) in DownloadingWWWs.Where(entry => entry.Value.IsDone).ToArray())
        {
            DownloadingWWWs.Remove(name);
            if (request.Bundle is { } bundle)
            {
                // Enters the bundle among the open ones and closes any older one of that name.
                Open(name, bundle);
                LoadedAssetBundles.Add(name, new LoadedAssetBundle(bundle));
                DownloadingErrors.Remove(name);
            }
            else
            {
                // A request can end without an error and still hold no bundle; then the content
                // itself is reported as invalid.
                var error = request.Error == null
                    ? $"{name} is not a valid asset bundle."
                    : $"Failed downloading bundle {name} from {request.Address}: {request.Error}";
                EngineLog.Warning(error);
                DownloadingErrors[name] = error;
            }

            // Comes last because the error text above still reads the request.
            request.Dispose();
        }
    }
}
