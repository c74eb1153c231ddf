namespace Vyr.Engine;

/// <summary>All open bundles as one source, so that a folder that several of them share is found whole.</summary>
internal sealed class OpenBundles : AssetSource
{
    private static readonly OpenBundles Instance = new();
    private static readonly Lock Gate = new();
    private volatile Bundle[] _bundles = [];

    public static void Add(Bundle bundle) => Change(bundles => [.. bundles, bundle]);

    public static void Remove(Bundle bundle) => Change(bundles => [.. bundles.Where(other => other != bundle)]);

    /// <summary>Drops what was gathered from the bundles, such as atlases.</summary>
    public static void Relist() => Change(bundles => bundles);

    // Folders with sprites get their atlases from the list of all files.
    protected override IEnumerable<AssetFile> ListFiles() => _bundles.SelectMany(bundle => bundle.OwnFiles);

    private static void Change(Func<Bundle[], Bundle[]> change)
    {
        lock (Gate)
        {
            Instance._bundles = change(Instance._bundles);
            Instance.ListAnew();
            Asset.RemoveSource(Instance);
            if (Instance._bundles.Length > 0)
                Asset.AddSource(Instance);
        }
    }
}
