namespace Norv.AssetBundles;

/// <summary>Ends when the bundle and all that it needs are here, or failed.</summary>
public sealed class AssetBundlePreDownloadOperation(string bundleName) : AssetBundleLoadOperation(bundleName)
{
    private bool isDone;

    public override bool IsDone => isDone;

    internal override bool Update(AssetBundleManager manager)
    {
        isDone = TryGetBundle(manager, out _);
        return !isDone;
    }
}
