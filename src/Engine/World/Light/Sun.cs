namespace Vyr.Engine;

/// <summary>Lights the meshes of the world along its object's forward direction. Only the one enabled last shines.</summary>
public sealed class Sun : Component
{
    private static readonly List<Sun> Running = [];

    public Color Color { get; set; } = Color.Parse("#FFF1D6");

    /// <summary>The light in the shade.</summary>
    public Color Shade { get; set; } = Color.Parse("#8C94AD");

    internal static Sun? Current => Running.Count > 0 ? Running[^1] : null;

    protected override void OnEnabled() => Running.Add(this);

    protected override void OnDisabled() => Running.Remove(this);
}
