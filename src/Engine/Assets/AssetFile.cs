using System.Collections.Concurrent;
using System.Text;

namespace Vyr.Engine;

/// <summary>Something that assets are read from: a file of the content folder or an entry of a bundle.</summary>
public abstract class AssetFile
{
    // Small: there are thousands of files, and most are read as one type at most.
    private readonly ConcurrentDictionary<Type, Lazy<object?>> _loaded = new(concurrencyLevel: 1, capacity: 1);

    /// <param name="source">Where the file is from; readers find its neighbours there.</param>
    /// <param name="path">The path below the content root, with its extension.</param>
    protected AssetFile(AssetSource source, string path)
    {
        Source = source;
        Path = path;
        Extension = System.IO.Path.GetExtension(path).ToLowerInvariant();
        Key = AssetPath.WithoutExtension(path).ToLowerInvariant();
        Name = AssetPath.NameOf(AssetPath.WithoutExtension(path));
    }

    public AssetSource Source { get; }

    /// <summary>As written, for messages.</summary>
    public string Path { get; }

    /// <summary>In lower case and without extension.</summary>
    public string Key { get; }

    /// <summary>The last part of the path, as written, without extension.</summary>
    public string Name { get; }

    /// <summary>In lower case, with its dot.</summary>
    public string Extension { get; }

    public abstract byte[] ReadBytes();

    /// <summary>Where a mistake in a line of the text is mended, as messages name it.</summary>
    public virtual string PlaceOf(int line) => $"{Path}, line {line}";

    public string ReadText()
    {
        using var reader = new StreamReader(new MemoryStream(ReadBytes()), Encoding.UTF8);
        return reader.ReadToEnd();
    }

    /// <summary>
    /// The asset of the type that the file holds, or nothing. Read once and kept until the source forgets it; callable
    /// from any thread.
    /// </summary>
    internal object? Load(Type type) =>
        _loaded.GetOrAdd(type, static (type, file) => new Lazy<object?>(() => AssetReaders.Read(file, type)), this).Value;

    internal bool IsLoaded(Type type) => _loaded.TryGetValue(type, out var asset) && asset.IsValueCreated;

    internal void Forget() => _loaded.Clear();

    public override string ToString() => Path;
}
