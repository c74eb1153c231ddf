using Vyr.Engine;

namespace Norv.AssetBundles;

public sealed partial class AssetBundleManager
{
    /// <summary>What every scene uses: the loading overlay, the fonts and the shaders.</summary>
    private static readonly string[] DontUnloadBundles = ["assets-bundles-loadingcanvas", "assets-bundles-fonts-tw", "assets-shaders-norv"];

    /// <summary>Lets go of a bundle once. With the last hold its assets go, and its hold on those it needs.</summary>
    public void UnloadAssetBundle(string bundleName)
    {
        ArgumentNullException.ThrowIfNull(bundleName);
        bundleName = NormalizeBundleName(bundleName);
        if (!Release(bundleName) || !Dependencies.Remove(bundleName, out var dependencies))
            return;
        foreach (var dependency in dependencies)
            Release(dependency);
    }

    public void UnloadAssetBundleOfAsset(string assetName, ServerOption serverOption)
    {
        ArgumentNullException.ThrowIfNull(assetName);
        if (serverOption.AssetLoaderSource != Vyr.Net.AssetSource.AssetDatabase)
            UnloadAssetBundle(GuessBundleName(assetName));
    }

    public void ForceUnloadAll() => ForceUnload([]);

    /// <summary>To be called right before a scene change: gives back the memory of what the next scene may not need.</summary>
    public void ForceUnloadAllWithoutDontUnloadBundles()
    {
        var kept = OpenBundles.Keys.Where(name => DontUnloadBundles.Any(keep => keep.StartsWith(name, StringComparison.Ordinal))).ToHashSet();
        kept.UnionWith(kept.SelectMany(name => BundleRequestMetas.GetValueOrDefault(name)?.AllDependencies ?? []).ToArray());
        ForceUnload(kept);
    }

    private void ForceUnload(HashSet<string> kept)
    {
        foreach (var (name, bundle) in OpenBundles)
        {
            if (kept.Contains(name))
                continue;
            bundle.Forget();
            LoadedAssetBundles.Remove(name);
            Dependencies.Remove(name);
        }

        // Those who still wait would otherwise wait for what nobody brings.
        foreach (var operation in InProgressOperations)
            LoadAssetBundle(operation.BundleName);
    }

    /// <summary>True if nobody uses the bundle any more.</summary>
    private bool Release(string bundleName)
    {
        if (!LoadedAssetBundles.TryGetValue(bundleName, out var loaded) || --loaded.ReferencedCount > 0)
            return false;
        loaded.AssetBundle.Forget();
        LoadedAssetBundles.Remove(bundleName);
        EngineLog.Info($"'{bundleName}' has been unloaded successfully");
        return true;
    }
}
