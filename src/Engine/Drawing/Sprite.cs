using System.Numerics;

namespace Vyr.Engine;

/// <summary>A named part of a picture that controls and figures show.</summary>
public sealed class Sprite(string name, Picture picture, Rect source)
{
    /// <summary>White all over: what shows it shows its own colour.</summary>
    public static readonly Sprite Plain = new("plain", Picture.White, new Rect(0, 0, 1, 1));

    private float? _paintedTop;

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

    /// <summary>How far above its pivot the sprite's paint ends, in design units. Looks at the pixels, once.</summary>
    public float PaintedTop => _paintedTop ??= FindPaintedTop();

    public override string ToString() => Name;

    private float FindPaintedTop()
    {
        var pixels = Picture.Pixels;
        for (var y = 0; y < (int)Source.Height; y++)
        {
            var row = ((int)Source.Min.Y + y) * Picture.Width + (int)Source.Min.X;
            for (var x = 0; x < (int)Source.Width; x++)
            {
                if (pixels[(row + x) * 4 + 3] > byte.MaxValue / 2)
                    return (1 - y / Source.Height - Pivot.Y) * Size.Y;
            }
        }

        return 0;
    }
}
