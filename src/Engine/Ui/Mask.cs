namespace Vyr.Engine;

/// <summary>Shows what lies below its object only within its box or, if asked, within the shape of its picture.</summary>
public sealed class Mask : Component
{
    /// <summary>Clips by the alpha of the image on the same object instead of by the box.</summary>
    public bool IsShaped { get; set; }

    /// <summary>Whether the image that gives the shape is drawn as well.</summary>
    public bool ShowsShape { get; set; } = true;

    internal Mask? Above { get; set; }

    /// <summary>The shape as drawing keeps it.</summary>
    internal object? ShapePicture { get; set; }
}
