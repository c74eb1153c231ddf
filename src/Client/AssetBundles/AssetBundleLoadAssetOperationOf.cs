namespace Norv.AssetBundles;

/// <summary>A load of assets whose type the caller knows.</summary>
public sealed class AssetBundleLoadAssetOperation<T>(string bundleName, string assetName, bool multiple)
    : AssetBundleLoadAssetOperationBase(bundleName, assetName, typeof(T), multiple)
    where T : class
{
    /// <summary>The asset, or nothing while it loads and when there is none.</summary>
    public T? GetAsset() => GetLoaded<T>();

    public T[]? GetAllAssets() => GetAllLoaded<T>();
}
