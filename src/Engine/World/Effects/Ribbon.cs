using System.Numerics;

namespace Vyr.Engine;

/// <summary>Draws a band of some width along points of the world, turned towards the viewer.</summary>
internal static class Ribbon
{
    /// <param name="widths">From the first to the last point, at even distances.</param>
    /// <param name="colors">As the widths.</param>
    public static void Draw(Painter painter, ReadOnlySpan<Vector3> points, Sprite? sprite, ReadOnlySpan<float> widths, ReadOnlySpan<Color> colors, Color tint, bool glows)
    {
        if (points.Length < 2)
            return;
        var picture = sprite?.Picture ?? Picture.White;
        var source = sprite?.Source ?? new Rect(0, 0, 1, 1);
        var view = painter.View;
        Span<WorldVertex> shape = stackalloc WorldVertex[4];
        for (var i = 0; i < points.Length; i++)
        {
            var share = i / (points.Length - 1f);
            var along = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            var aside = Vector3.Cross(along, view.Forward);
            aside = aside.LengthSquared() > 1e-12f ? Vector3.Normalize(aside) * Along(widths, share) / 2 : Vector3.Zero;
            var color = Color.Along(colors, share) * tint;
            var x = source.Min.X + source.Width * share;
            (shape[0], shape[1]) = (shape[3], shape[2]);
            shape[3] = new WorldVertex(points[i] + aside, new Vector2(x, source.Min.Y), color);
            shape[2] = new WorldVertex(points[i] - aside, new Vector2(x, source.Max.Y), color);
            if (i > 0)
                painter.Draw(picture, shape, glows);
        }
    }

    /// <summary>The value at a share of the way through several at even distances; 1 if there are none.</summary>
    public static float Along(ReadOnlySpan<float> values, float share)
    {
        if (values.Length < 2)
            return values.Length == 0 ? 1 : values[0];
        var place = Math.Clamp(share, 0, 1) * (values.Length - 1);
        var first = Math.Min((int)place, values.Length - 2);
        return values[first] + (values[first + 1] - values[first]) * (place - first);
    }
}
