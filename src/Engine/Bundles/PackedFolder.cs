namespace Vyr.Engine;

/// <summary>Packed content that lies on this machine, all of it at hand: bundles are read piece by piece, as needed.</summary>
public sealed class PackedFolder(string root) : AssetSource
{
    /// <summary>Where the packer puts what the program itself brings along.</summary>
    public const string Resources = "resources";

    /// <summary>A folder of content, whether it is packed or holds the files themselves.</summary>
    public static AssetSource Open(string folder) => IsPacked(folder) ? new PackedFolder(folder) : new ContentFolder(folder);

    public static bool IsPacked(string folder) => File.Exists(Path.Combine(folder, Resources));

    protected override IEnumerable<AssetFile> ListFiles()
    {
        var platform = AppInfo.Platform.ToLowerInvariant();
        var bundles = new DirectoryInfo(Path.Combine(root, platform));
        var files = bundles.Exists ? bundles.GetFiles().Where(file => file.Name != platform).Select(file => file.FullName) : [];
        return files.Prepend(Path.Combine(root, Resources))
            .SelectMany(file => BundleFormat.Open(file).Entries)
            .Select(entry => new BundleEntryFile(this, entry));
    }
}
