using Vyr.Engine;

namespace Vyr.Story;

/// <summary>On the root of a lasting overlay of a talk: what it does to the colours of the stage behind it.</summary>
public sealed class ColorGrade : Component
{
    public float Grey { get; set; }

    /// <summary>Its alpha is its strength.</summary>
    public Color Tint { get; set; } = Color.Clear;

    public GraphicEffect ToEffect() => new() { Grey = Grey, Flash = Tint };
}
