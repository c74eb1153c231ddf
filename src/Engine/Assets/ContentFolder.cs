namespace Vyr.Engine;

/// <summary>The content as its plain files, as tools and the development build use it.</summary>
public sealed class ContentFolder(string root) : AssetSource
{
    public string Root { get; } = Path.GetFullPath(root);

    /// <summary>Pixels for each design unit when pictures are drawn from their descriptions.</summary>
    public float Quality { get; init; } = SvgFile.DefaultQuality;

    /// <summary>The folder "content" beside the program or the working folder, or the nearest one above them; else nothing.</summary>
    public static string? FindRoot()
    {
        foreach (var start in (string[])[AppContext.BaseDirectory, Environment.CurrentDirectory])
        {
            for (var folder = new DirectoryInfo(start); folder != null; folder = folder.Parent)
            {
                var content = Path.Combine(folder.FullName, "content");
                // Where letter case doesn't count, the packed "Content" beside the program has the same name.
                if (Directory.Exists(content) && !PackedFolder.IsPacked(content))
                    return content;
            }
        }

        return null;
    }

    /// <summary>Where a file of the given name belongs on disk, for tools that write it; nothing for a refused name.</summary>
    public string? PathOf(string name) =>
        AssetPath.TryNormalize(name, out var key) ? Path.Combine(Root, Restore(name, key)) : null;

    // The normalised form has lost its upper-case letters, which count on some file systems.
    private static string Restore(string name, string key)
    {
        var parts = name.Replace('\\', '/').Split('/', StringSplitOptions.RemoveEmptyEntries);
        return Path.Combine(parts[^(key.Count(c => c == '/') + 1)..]);
    }

    /// <summary>The files on disk, without hidden ones.</summary>
    internal IEnumerable<(string Name, string Path)> ListPaths() => !Directory.Exists(Root) ? [] :
        from path in Directory.EnumerateFiles(Root, "*", SearchOption.AllDirectories)
        let name = Path.GetRelativePath(Root, path).Replace('\\', '/')
        where name[0] != '.' && !name.Contains("/.", StringComparison.Ordinal)
        select (name, path);

    protected override IEnumerable<AssetFile> ListFiles() => ListPaths().SelectMany(file => FilesOf(file.Name, file.Path));

    // Some files stand for several, and the parts of drawings for none.
    private IEnumerable<AssetFile> FilesOf(string name, string path) =>
        name.EndsWith(SheetFile.Extension, StringComparison.OrdinalIgnoreCase) ? SheetFile.Split(this, name, path)
        : name.EndsWith(AssetSeries.Extension, StringComparison.OrdinalIgnoreCase) ? AssetSeries.Split(this, name, path)
        : name.EndsWith(DrawingParts.Extension, StringComparison.OrdinalIgnoreCase) ? []
        : [new DiskFile(this, name, path)];

    private sealed class DiskFile(AssetSource source, string name, string path) : AssetFile(source, name)
    {
        public override byte[] ReadBytes() => File.ReadAllBytes(path);
    }
}
