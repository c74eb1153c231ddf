namespace Vyr.Engine;

/// <summary>
/// A package of assets. While it is open, its assets answer to their names in <see cref="Asset"/> too, so that layouts
/// find the pictures they name.
/// </summary>
public sealed class Bundle : AssetSource
{
    private readonly BundleFormat.Content _content;

    private Bundle(BundleFormat.Content content) => _content = content;

    /// <summary>Whether it holds scenes, and nothing but scenes.</summary>
    public bool HoldsScenes => _content.HoldsScenes;

    /// <summary>The paths of its assets below the content root.</summary>
    public IEnumerable<string> AssetNames => _content.Entries.Select(entry => entry.Path);

    public bool IsOpen { get; private set; }

    /// <summary>Reads a bundle; raises <see cref="InvalidDataException"/> for anything else. Callable from any thread.</summary>
    public static Bundle Read(byte[] bytes) => new(BundleFormat.Read(bytes));

    /// <summary>Reads the list of a bundle that lies on this machine, where it must stay. Its assets are read when they are needed.</summary>
    public static Bundle ReadFile(string path) => new(BundleFormat.Open(path));

    /// <summary>Makes its assets known.</summary>
    public Bundle Open()
    {
        if (!IsOpen)
            OpenBundles.Add(this);
        IsOpen = true;
        return this;
    }

    /// <summary>Takes the assets back. Those in use stay valid.</summary>
    public void Close()
    {
        OpenBundles.Remove(this);
        IsOpen = false;
    }

    public override void Forget()
    {
        base.Forget();
        if (IsOpen)
            OpenBundles.Relist();
    }

    /// <summary>Loads one of its assets beside the frames; nothing if it has none of the name and type.</summary>
    public AssetRequest<object> LoadAsync(string name, Type type)
    {
        var request = new AssetRequest<object>();
        var file = AssetPath.TryNormalize(name, out var key) ? Asset.Find([this], key, type) : null;
        if (file == null)
            Asset.Warn($"The bundle has no {type.Name} '{name}'.");
        Asset.Run(request, () => Asset.Prepare(file?.Load(type)));
        return request;
    }

    /// <summary>Loads all assets of the type that it has under the name: below a folder, or inside one file.</summary>
    public AssetRequest<object[]> LoadAllAsync(string name, Type type)
    {
        var request = new AssetRequest<object[]>();
        var files = AssetPath.TryNormalize(name, out var key) ? Asset.FindAll([this], key, type) : [];
        Asset.Run(request, () => Asset.LoadAll(files, type));
        return request;
    }

    protected override IEnumerable<AssetFile> ListFiles() => _content.Entries.Select(entry => new BundleEntryFile(this, entry));
}
