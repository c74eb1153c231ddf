using Norv.AssetLoader;
using Vyr.Engine;

namespace Norv.AssetBundles;

/// <summary>Loads one asset, or all of a type, once their bundle is there. An asset of a bundle of scenes is the scene itself.</summary>
public abstract class AssetBundleLoadAssetOperationBase(string bundleName, string assetName, Type type, bool multiple)
    : AssetBundleLoadOperation(bundleName)
{
    public string AssetName { get; } = assetName;

    public override bool IsDone => Request?.IsDone ?? Error != null;

    /// <summary>The load itself, once it has begun.</summary>
    protected IWaitable? Request { get; private set; }

    internal override bool Update(AssetBundleManager manager)
    {
        if (!TryGetBundle(manager, out var bundle))
            return true;
        if (bundle == null)
            EngineLog.Warning($"{AssetName}: {Error}");
        else
            Request = Load(bundle.AssetBundle);
        return false;
    }

    protected virtual IWaitable Load(Bundle bundle) =>
        multiple ? bundle.LoadAllAsync(AssetName, type)
        : bundle.HoldsScenes ? SceneChange.Start(AssetName)
        : bundle.LoadAsync(AssetName, type);

    protected T? GetLoaded<T>()
        where T : class => (Request as AssetRequest<object>)?.Result as T;

    protected T[]? GetAllLoaded<T>()
        where T : class => (Request as AssetRequest<object[]>)?.Result?.OfType<T>().ToArray();
}
