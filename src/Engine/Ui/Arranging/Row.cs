/*
 * Lines children up by their widths; Measure and Place must skip the same ones, or the alignment
 * worked out in Arranger no longer matches.
 */
using System.Numerics;

namespace Vyr.Engine;

/// <summary>Places children from left to right.</summary>
public sealed class Row() : Arranger(TextAlign.Left)
{
    protected override Vector2 Measure()
    {
        var (width, height) = (-Spacing.X, 0f);
        foreach (var child in Object.ChildList)
        {
            if (!Takes(child))
                continue;
            width += child.Box!.Size.X + Spacing.X;
            height = Math.Max(height, child.Box.Size.Y);
        }

        return new Vector2(Math.Max(width, 0), height);
    }

    protected override void Place(Vector2 start, Vector2 size)
    {
        foreach (var child in Object.ChildList)
        {
            if (!Takes(child))
                continue;
            var own = child.Box!.Size;
            // Y points up, so spare height is subtracted: in a row 50 high, a child of 20 with
            // share 0.5 starts 15 lower.
            Put(child.Box, start with { Y = start.Y - (size.Y - own.Y) * AlignShare.Y });
            start.X += own.X + Spacing.X;
        }
    }
}
