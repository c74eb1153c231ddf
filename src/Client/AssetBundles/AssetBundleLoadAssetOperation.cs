using Vyr.Engine;

namespace Norv.AssetBundles;

/// <summary>A load of assets whose type is known only while the program runs, as tools need it.</summary>
public sealed class AssetBundleLoadAssetOperation(string bundleName, string assetName, Type type, bool multiple)
    : AssetBundleLoadAssetOperationBase(bundleName, assetName, type, multiple)
{
    public T? GetAsset<T>()
        where T : class => GetLoaded<T>();

    public T[]? GetAllAssets<T>()
        where T : class => GetAllLoaded<T>();

    protected override IWaitable Load(Bundle bundle)
    {
        EngineLog.Info($"Assets of '{BundleName}':\n{string.Join('\n', bundle.AssetNames)}");
        return base.Load(bundle);
    }
}
