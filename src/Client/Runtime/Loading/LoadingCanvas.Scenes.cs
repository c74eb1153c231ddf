using System.Collections;
using Norv.AssetBundles;
using Vyr.Engine;

namespace Vyr.Runtime;

public sealed partial class LoadingCanvas
{
    /// <summary>Changes to a scene below the content root, such as "Bundles/Scenes/VyrMain".</summary>
    public IEnumerator LoadScene(string name)
    {
        yield return HoldWhileNetworkNotReachable();
        AssetBundleManager.Instance.ForceUnloadAllWithoutDontUnloadBundles();
        yield return AssetLoader.LoadSceneAsync($"Assets/{name}");
    }

    /// <summary>Waits for a network while scenes come from another machine.</summary>
    public IEnumerator HoldWhileNetworkNotReachable()
    {
        var option = Service<ServerOption>();
        if (option.AssetLoaderSource == Net.AssetSource.AssetDatabase || Connection.CanReach(option.AssetBundleUrl))
            yield break;
        EngineLog.Error("Network not reachable.");
        yield return Wait.Until(() => Connection.CanReach(option.AssetBundleUrl));
    }
}
