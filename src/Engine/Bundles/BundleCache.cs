namespace Vyr.Engine;

/// <summary>The bundles that were downloaded, each in the versions that its hash tells apart.</summary>
public static class BundleCache
{
    private static string? _folder;

    public static string Folder
    {
        get => _folder ??= Path.Combine(AppFolders.Cache, "Bundles");
        set => _folder = value;
    }

    /// <summary>The hashes of all versions of a bundle that are here.</summary>
    public static List<BundleHash> VersionsOf(string name)
    {
        var start = StartOf(name);
        var found = new List<BundleHash>();
        if (!Directory.Exists(Folder))
            return found;
        foreach (var file in Directory.EnumerateFiles(Folder, start + "*"))
        {
            if (BundleHash.TryParse(Path.GetFileName(file)[start.Length..], out var hash))
                found.Add(hash);
        }

        return found;
    }

    /// <summary>Where a version belongs, whether it is there or not.</summary>
    internal static string FileOf(string name, BundleHash hash) => Path.Combine(Folder, StartOf(name) + hash);

    /// <summary>Removes the versions that a newer one has replaced.</summary>
    internal static void KeepOnly(string name, BundleHash hash)
    {
        foreach (var old in VersionsOf(name).Where(version => version != hash))
            File.Delete(FileOf(name, old));
    }

    // Names come from servers: escaped, they can't lead out of the folder.
    private static string StartOf(string name) => Uri.EscapeDataString(name) + "@";
}
