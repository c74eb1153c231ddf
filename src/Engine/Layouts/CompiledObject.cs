using System.Numerics;

namespace Vyr.Engine;

/// <summary>An object of a layout, ready to be made again and again.</summary>
internal sealed class CompiledObject(LayoutElement source, string name, CompiledObject? parent, int index)
{
    public LayoutElement Source { get; } = source;

    public string Name { get; } = name;

    public CompiledObject? Parent { get; } = parent;

    /// <summary>Its number within the layout.</summary>
    public int Index { get; } = index;

    /// <summary>The name as written; nothing binds to objects that have none.</summary>
    public string? Label { get; } = source["name"];

    public bool IsActive { get; set; } = true;

    public int? Layer { get; set; }

    public string Tag { get; set; } = "";

    public LayoutPlace? Place { get; set; }

    public Vector3? Position { get; set; }

    public Vector3? Angles { get; set; }

    public Vector3? Scale { get; set; }

    public List<CompiledComponent> Components { get; } = [];

    public List<CompiledObject> Children { get; } = [];

    /// <summary>Inner templates, by the names as written.</summary>
    public List<(string Name, Template Template)> Templates { get; } = [];

    /// <summary>The objects below, nearer ones first.</summary>
    public IEnumerable<CompiledObject> Below()
    {
        var waiting = new Queue<CompiledObject>(Children);
        while (waiting.TryDequeue(out var next))
        {
            yield return next;
            foreach (var child in next.Children)
                waiting.Enqueue(child);
        }
    }

    public CompiledComponent? Find(Type type) => Components.Find(component => type.IsAssignableFrom(component.Type));
}
