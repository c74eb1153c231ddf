namespace Vyr.Engine;

/// <summary>Tells the layout check which elements a component looks up by name while it runs.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FindsAttribute(params string[] names) : Attribute
{
    public string[] Names { get; } = names;
}
