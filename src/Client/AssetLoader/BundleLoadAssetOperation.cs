using Norv.AssetBundles;

namespace Norv.AssetLoader;

/// <summary>A load from a bundle, which may have to be fetched first.</summary>
internal sealed class BundleLoadAssetOperation<T>(AssetBundleLoadAssetOperation<T> ABOP) : LoadAssetOperation<T>
    where T : class
{
    public override bool IsDone => ABOP.IsDone;

    public override T? GetAsset() => ABOP.GetAsset();

    public override T[]? GetAllAssets() => ABOP.GetAllAssets();
}
