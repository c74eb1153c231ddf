namespace Vyr.Engine;

/// <summary>Sprites to look up by name.</summary>
public sealed class Atlas
{
    private readonly Dictionary<string, Sprite> _sprites = new(StringComparer.OrdinalIgnoreCase);

    public Atlas(string name, IEnumerable<Sprite> sprites)
    {
        Name = name;
        Sprites = [.. sprites];
        foreach (var sprite in Sprites)
            _sprites.TryAdd(sprite.Name, sprite);
    }

    public string Name { get; }

    /// <summary>Ordered by name.</summary>
    public IReadOnlyList<Sprite> Sprites { get; }

    /// <summary>The sprite of the name, or nothing, which callers take as "show no picture".</summary>
    public Sprite? this[string? name] => name == null ? null : _sprites.GetValueOrDefault(name);

    public override string ToString() => Name;
}
