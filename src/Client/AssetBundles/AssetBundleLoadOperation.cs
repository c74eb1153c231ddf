using Vyr.Engine;

namespace Norv.AssetBundles;

/// <summary>Something that is being loaded from a bundle. The manager looks after it once a frame.</summary>
public abstract class AssetBundleLoadOperation(string bundleName) : IWaitable
{
    public string BundleName { get; } = bundleName;

    /// <summary>What went wrong with the bundle or with one that it needs, or nothing.</summary>
    public string? Error { get; protected set; }

    public abstract bool IsDone { get; }

    /// <summary>Goes on if it can; false when there is nothing left to look after.</summary>
    internal abstract bool Update(AssetBundleManager manager);

    /// <summary>The bundle, once it is there; false while it may still come.</summary>
    protected bool TryGetBundle(AssetBundleManager manager, out LoadedAssetBundle? bundle)
    {
        bundle = manager.GetLoadedAssetBundle(BundleName, out var error);
        Error = error;
        return bundle != null || error != null;
    }
}
