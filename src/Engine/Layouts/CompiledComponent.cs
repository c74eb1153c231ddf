using System.Reflection;

namespace Vyr.Engine;

/// <summary>A component of a layout with the values that its copies begin with.</summary>
internal sealed class CompiledComponent(Type type, LayoutElement source, int index)
{
    private readonly ConstructorInvoker _make = ConstructorInvoker.Create(type.GetConstructor(Type.EmptyTypes)!);

    public Type Type { get; } = type;

    public LayoutElement Source { get; } = source;

    /// <summary>Its number within the layout.</summary>
    public int Index { get; } = index;

    public List<(LayoutMember Member, object? Value)> Values { get; } = [];

    public List<CompiledReference> References { get; } = [];

    public Component Make() => (Component)_make.Invoke();
}
