using System.Collections;
using Vyr.Engine;

namespace Norv.AssetLoader;

internal static class SceneChange
{
    /// <summary>Loads a scene in place of the current one; a missing scene changes nothing.</summary>
    public static Routine Start(string scenePath) => Routine.StartFree(Run(scenePath));

    private static IEnumerator Run(string scenePath)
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
