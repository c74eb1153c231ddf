using Vyr.Engine;

namespace Norv.AssetBundles;

/// <summary>A bundle in use, and by how many loads.</summary>
public sealed class LoadedAssetBundle(Bundle assetBundle)
{
    public Bundle AssetBundle { get; } = assetBundle;

    public int ReferencedCount { get; internal set; } = 1;
}
