namespace Vyr.Engine;

/// <summary>
/// Binds a component's field or property to the element below it that has its name: to a component there, to the object
/// itself, or to an inner template. Arrays take the elements "Name1", "Name2" and so on. In the layout, an attribute of
/// the component can name another element, "." for its own object, or the asset to load. A member that may be null may
/// stay unbound.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class WiredAttribute(string? name = null) : Attribute
{
    /// <summary>The element's name where it is not the member's; "." for the component's own object.</summary>
    public string? Name { get; } = name;
}
