namespace Vyr.Engine;

/// <summary>A set of files that assets come from. Names are looked up in its list and never reach the file system.</summary>
public abstract class AssetSource
{
    private volatile Index? _index;

    /// <summary>All files, ordered by name.</summary>
    public IReadOnlyList<AssetFile> Files => Current.Files.Value;

    /// <summary>Those that were listed, in no order and without what is made of them, such as atlases.</summary>
    internal IReadOnlyList<AssetFile> OwnFiles => Current.Own;

    private Index Current => _index ??= new Index(ListFiles());

    /// <summary>Forgets what was loaded and looks at the files anew. Assets in use stay valid.</summary>
    public void Refresh()
    {
        Forget();
        ListAnew();
    }

    /// <summary>Gives back the memory of what was loaded. Assets in use stay valid.</summary>
    public virtual void Forget()
    {
        foreach (var file in _index?.All.Value ?? [])
            file.Forget();
    }

    /// <summary>The file that holds an asset of the type under the name, or nothing.</summary>
    internal AssetFile? Find(string key, Type type)
    {
        if (Pick(key, "", type) is { } file)
            return file;
        var bare = AssetPath.WithoutExtension(key);
        return bare == key ? null : Pick(bare, key[bare.Length..], type);
    }

    /// <summary>The file of the name if it holds assets of the type, else all files below the folder that do.</summary>
    internal IEnumerable<AssetFile> FindAll(string key, Type type)
    {
        var many = type.MakeArrayType();
        if ((Find(key, many) ?? Find(key, type)) is { } file)
            return [file];
        var below = key + "/";
        return Files.Where(file => file.Key.StartsWith(below, StringComparison.Ordinal) && file is not AtlasFile
            && (AssetReaders.CanRead(file, type) || AssetReaders.CanRead(file, many)));
    }

    protected abstract IEnumerable<AssetFile> ListFiles();

    protected void ListAnew() => _index = null;

    private AssetFile? Pick(string key, string extension, Type type)
    {
        AssetFile? found = null;
        foreach (var file in Current.ByKey.Value[key])
        {
            if (!AssetReaders.CanRead(file, type))
                continue;
            if (file.Extension == extension)
                return file;
            if (found == null || string.CompareOrdinal(file.Extension, found.Extension) < 0)
                found = file;
        }

        return found;
    }

    /// <summary>Made as far as it is needed: there are thousands of files, and the start waits for the first of them.</summary>
    private sealed class Index
    {
        public Index(IEnumerable<AssetFile> files)
        {
            Own = [.. files];
            All = new(() => [.. Own, .. AtlasFile.ForFoldersOf(Own)]);
            Files = new(() => [.. All.Value.OrderBy(file => file.Key, NameOrder.Instance).ThenBy(file => file.Extension, StringComparer.Ordinal)]);
            ByKey = new(() => All.Value.ToLookup(file => file.Key));
        }

        public IReadOnlyList<AssetFile> Own { get; }

        public Lazy<IReadOnlyList<AssetFile>> All { get; }

        public Lazy<IReadOnlyList<AssetFile>> Files { get; }

        public Lazy<ILookup<string, AssetFile>> ByKey { get; }
    }
}
