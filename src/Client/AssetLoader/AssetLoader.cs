using Norv.AssetBundles;
using Vyr.Engine;
using AssetSource = Vyr.Net.AssetSource;

namespace Norv.AssetLoader;

/// <summary>
/// Loads assets and scenes by path, wherever they come from: what ships with the program, bundles, or the content's own
/// files while the game is being made.
/// </summary>
public static class AssetLoader
{
    private const string ResourcesFolder = "assets/resources/";

    /// <summary>The scenes that ship with the program.</summary>
    private const string SceneFolder = "assets/scene/";

    public static LoadAssetOperation<T> LoadAsync<T>(string assetPath)
        where T : class => Load<T>(assetPath, false, nameof(LoadAsync));

    /// <summary>Loads all assets of the type that the path holds, such as the sprites of a folder.</summary>
    public static LoadAssetOperation<T> LoadAllAsync<T>(string assetPath)
        where T : class => Load<T>(assetPath, true, nameof(LoadAllAsync));

    /// <summary>Loads a scene in place of the current one; a missing scene changes nothing.</summary>
    public static LoadSceneOperation LoadSceneAsync(string scenePath)
    {
        if (string.IsNullOrEmpty(scenePath))
            throw new ArgumentException("SceneName is empty.");
        if (IsBelow(SceneFolder, scenePath) || Source == AssetSource.AssetDatabase)
        {
            var change = SceneChange.Start(scenePath);
            return new LoadSceneOperation(() => !change.IsDone);
        }

        var load = LoadAsync<Template>(scenePath);
        return new LoadSceneOperation(() => !load.IsDone);
    }

    public static bool IsResourcesPath(string assetPath) => assetPath.Contains("/resources/", StringComparison.OrdinalIgnoreCase);

    private static AssetSource Source => GData.Instance.GetRequiredService<ServerOption>().AssetLoaderSource;

    private static LoadAssetOperation<T> Load<T>(string assetPath, bool loadAll, string caller)
        where T : class
    {
        if (string.IsNullOrEmpty(assetPath))
            throw new ArgumentException("AssetPath is empty.");
        assetPath = FullPath<T>(assetPath);
        if (IsResourcesPath(assetPath))
        {
            return IsBelow(ResourcesFolder, assetPath)
                ? new ResourcesLoadAssetOperation<T>(assetPath, loadAll)
                : throw new ArgumentException("Resources API Require AssetPath Prefix: " + ResourcesFolder);
        }

        return Source switch
        {
            AssetSource.AssetDatabase when HasContentFiles => new ResourcesLoadAssetOperation<T>(assetPath, loadAll),
            AssetSource.AssetDatabase => throw new InvalidOperationException(
                $"Call {caller} with ServerOption.Instance.AssetLoaderSource is AssetSource.AssetDatabase at non-editor."),
            AssetSource.AssetBundleUrl or AssetSource.FromPathSetting => new BundleLoadAssetOperation<T>(loadAll
                ? AssetBundleManager.Instance.LoadAllAssetsAsync<T>(assetPath)
                : AssetBundleManager.Instance.LoadAssetAsync<T>(assetPath)),
            var unknown => throw new ArgumentOutOfRangeException(
                nameof(ServerOption.AssetLoaderSource), unknown, $"Unknow AssetLoaderSource Type Of {caller}: {assetPath}"),
        };
    }

    /// <summary>Bundles are named after full paths; everybody else may write names as layouts do, such as "GUI/Mail/MailWnd".</summary>
    private static string FullPath<T>(string path)
        where T : class
    {
        if (IsBelow("assets/", path) || IsResourcesPath(path))
            return path;
        if (IsBelow("bundles/", path) || IsBelow("resources/", path))
            return "Assets/" + path;
        return (Asset.Exists<T>("Resources/" + path) ? "Assets/Resources/" : Constants.BundleAssetPathPrefix) + path;
    }

    /// <summary>Only where the game is being made are there files that nobody packed.</summary>
    private static bool HasContentFiles => Asset.Sources.OfType<ContentFolder>().Any();

    private static bool IsBelow(string folder, string path) => path.StartsWith(folder, StringComparison.OrdinalIgnoreCase);
}
