using Vyr.Engine;

namespace Norv.AssetBundles;

/// <summary>How assets, bundles and addresses find to each other.</summary>
public static class NamingPaths
{
    public static string AssetPathToBundleName(string assetPath) => BundleName.Of(assetPath);

    /// <summary>
    /// The bundle that holds an asset: that of the file itself, else of its folder, else of the nearest folder above. If
    /// there is none, the name that the file's own would have.
    /// </summary>
    public static string GuessBundleName(string assetPath, IReadOnlyCollection<string>? bundleNames)
    {
        if (bundleNames == null)
        {
            EngineLog.Error("GuessBundleName require AssetBundleManifest initialized.");
            return AssetPathToBundleName(assetPath);
        }

        for (var path = assetPath; path.Length > 0; path = AssetPath.FolderOf(path))
        {
            var name = AssetPathToBundleName(path);
            if (bundleNames.Contains(name))
                return name;
        }

        return AssetPathToBundleName(assetPath);
    }

    /// <summary>The folder in which servers keep the bundles for this system.</summary>
    public static string GetPlatformName() => AppInfo.Platform.ToLowerInvariant();

    public static string CombinUri(string baseUri, params string[] parts) =>
        baseUri + (baseUri.EndsWith('/') ? "" : "/") + string.Join('/', parts);
}
