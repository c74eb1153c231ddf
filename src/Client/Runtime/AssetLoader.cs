using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>Changes of scene by the path of an asset.</summary>
public static class AssetLoader
{
    /// <summary>Loads a scene in place of the current one. Wait for the result; a missing scene changes nothing.</summary>
    public static IWaitable LoadSceneAsync(string scenePath)
    {
        if (string.IsNullOrEmpty(scenePath))
            throw new ArgumentException("SceneName is empty.");
        return Routine.StartFree(LoadScene(scenePath));
    }

    private static System.Collections.IEnumerator LoadScene(string scenePath)
    {
        // Read beside the frames, so that the change itself is short.
        var load = Asset.LoadAsync<Template>(scenePath);
        yield return load;
        if (load.Result == null)
            yield break;
        var scene = Layouts.LoadScene(scenePath);
        yield return Wait.Until(() => scene.IsLoaded);
    }
}
