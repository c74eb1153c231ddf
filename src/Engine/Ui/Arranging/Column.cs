/*
 * Stacks children downwards: Measure gives the size that Arranger aligns within the padding and
 * hands back to Place.
 */
using System.Numerics;

namespace Vyr.Engine;

/// <summary>Places children from top to bottom.</summary>
public sealed class Column() : Arranger(TextAlign.Top)
{
    protected override Vector2 Measure()
    {
        // Starts one gap short because each child adds one: heights 20 and 30 with spacing 5 give
        // -5 + 25 + 35 = 55.
        var (width, height) = (0f, -Spacing.Y);
        foreach (var child in Object.ChildList)
        {
            if (!Takes(child))
                continue;
            width = Math.Max(width, child.Box!.Size.X);
            height += child.Box.Size.Y + Spacing.Y;
        }

        // With no child counted, the height is still -Spacing.Y, hence the floor.
        return new Vector2(width, Math.Max(height, 0));
    }

    protected override void Place(Vector2 start, Vector2 size)
    {
        foreach (var child in Object.ChildList)
        {
            if (!Takes(child))
                continue;
            var own = child.Box!.Size;
            Put(child.Box, start with { X = start.X + (size.X - own.X) * AlignShare.X });
            start.Y -= own.Y + Spacing.Y;
        }
    }
}
