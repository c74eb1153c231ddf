using System.Numerics;

namespace Vyr.Engine;

/// <summary>A named part of a picture that controls and figures show.</summary>
public sealed class Sprite(string name, Picture picture, Rect source)
{
    /// <summary>White all over: what shows it shows its own colour.</summary>
    public static readonly Sprite Plain = new("plain", Picture.White, new Rect(0, 0, 1, 1));

    public string Name { get; } = name;

    public Picture Picture { get; } = picture;

    /// <summary>The part of the picture in pixels, from its top left corner, y down.</summary>
    public Rect Source { get; } = source;

    /// <summary>The native size in design units.</summary>
    public Vector2 Size { get; init; } = source.Size;

    /// <summary>The widths of the frame that keeps its size when stretched: left, bottom, right, top, in design units.</summary>
    public Vector4 Border { get; init; }

    /// <summary>The point of the sprite, as a share of its size from the lower left, that stands at a figure's place.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    public override string ToString() => Name;
}
