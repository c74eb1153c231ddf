using System.Numerics;

namespace Vyr.Engine;

public sealed partial class Image
{
    /// <summary>The part of the box that the sprite covers.</summary>
    private Rect Area
    {
        get
        {
            var box = Object.Box?.Rect ?? default;
            if (!KeepsAspect || Shown is not { Size: { X: > 0, Y: > 0 } size })
                return box;
            size *= MathF.Min(box.Width / size.X, box.Height / size.Y);
            return new Rect(box.Min + (box.Size - size) / 2, size);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (Shown is not { } sprite || ShownColor.A <= 0)
            return;
        var area = Area;
        if (area.Width <= 0 || area.Height <= 0 || (FillDirection != FillDirection.None && FillAmount <= 0))
            return;
        if (FillDirection is FillDirection.Clockwise or FillDirection.CounterClockwise && FillAmount < 1)
        {
            DrawSector(painter, sprite, area);
            return;
        }

        var seen = Seen(area);
        if (IsTiled)
            DrawTiles(painter, sprite, area, seen);
        else if (sprite.Border != Vector4.Zero)
            DrawFramed(painter, sprite, area, seen);
        else
            DrawPart(painter, sprite, sprite.Source, area, seen);
    }

    /// <summary>What the fill leaves of the area.</summary>
    private Rect Seen(Rect area)
    {
        var amount = Math.Clamp(FillAmount, 0, 1);
        var (width, height) = (area.Width * amount, area.Height * amount);
        return FillDirection switch
        {
            FillDirection.Right => new Rect(area.Min, new Vector2(width, area.Height)),
            FillDirection.Left => new Rect(area.Max.X - width, area.Min.Y, width, area.Height),
            FillDirection.Up => new Rect(area.Min, new Vector2(area.Width, height)),
            FillDirection.Down => new Rect(area.Min.X, area.Max.Y - height, area.Width, height),
            _ => area,
        };
    }

    private void DrawTiles(Painter painter, Sprite sprite, Rect area, Rect seen)
    {
        var size = sprite.Size;
        if (size.X <= 0 || size.Y <= 0)
            return;
        for (var y = area.Max.Y; y > area.Min.Y; y -= size.Y)
        {
            for (var x = area.Min.X; x < area.Max.X; x += size.X)
                DrawPart(painter, sprite, sprite.Source, new Rect(x, y - size.Y, size.X, size.Y), seen);
        }
    }

    private void DrawFramed(Painter painter, Sprite sprite, Rect area, Rect seen)
    {
        var border = sprite.Border;
        // In a box too small for both sides, the border gives way.
        var shrink = MathF.Min(1, MathF.Min(
            area.Width / MathF.Max(border.X + border.Z, 1e-3f),
            area.Height / MathF.Max(border.Y + border.W, 1e-3f)));
        var (pixels, source) = (sprite.Source.Size / sprite.Size, sprite.Source);
        ReadOnlySpan<float> x = [area.Min.X, area.Min.X + border.X * shrink, area.Max.X - border.Z * shrink, area.Max.X];
        ReadOnlySpan<float> y = [area.Max.Y, area.Max.Y - border.W * shrink, area.Min.Y + border.Y * shrink, area.Min.Y];
        ReadOnlySpan<float> u = [source.Min.X, source.Min.X + border.X * pixels.X, source.Max.X - border.Z * pixels.X, source.Max.X];
        ReadOnlySpan<float> v = [source.Min.Y, source.Min.Y + border.W * pixels.Y, source.Max.Y - border.Y * pixels.Y, source.Max.Y];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var part = new Rect(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]);
                var target = new Rect(x[column], y[row + 1], x[column + 1] - x[column], y[row] - y[row + 1]);
                part = Fit(part, target.Size * pixels, column == 1, row == 1);
                DrawPart(painter, sprite, part, target, seen);
            }
        }
    }

    /// <summary>
    /// The sides and the middle are there to be stretched. Where they would have to shrink, a piece out of them does:
    /// squeezed in one direction only, they would blur in both.
    /// </summary>
    private static Rect Fit(Rect part, Vector2 pixels, bool across, bool down)
    {
        var size = new Vector2(across ? MathF.Min(part.Width, pixels.X) : part.Width, down ? MathF.Min(part.Height, pixels.Y) : part.Height);
        return new Rect(part.Center - size / 2, size);
    }

    /// <summary>Draws what of the target lies in the part that is seen.</summary>
    private void DrawPart(Painter painter, Sprite sprite, Rect source, Rect target, Rect seen)
    {
        var min = Vector2.Max(target.Min, seen.Min);
        var max = Vector2.Min(target.Max, seen.Max);
        if (max.X - min.X <= 1e-4f || max.Y - min.Y <= 1e-4f)
            return;
        if (min != target.Min || max != target.Max)
        {
            var pixels = source.Size / target.Size;
            source = new Rect(
                source.Min.X + (min.X - target.Min.X) * pixels.X,
                source.Min.Y + (target.Max.Y - max.Y) * pixels.Y,
                (max.X - min.X) * pixels.X,
                (max.Y - min.Y) * pixels.Y);
        }

        painter.Draw(sprite.Picture, source, new Rect(min, max - min), ShownColor);
    }

    /// <summary>Draws the piece of a cake that begins at the top.</summary>
    private void DrawSector(Painter painter, Sprite sprite, Rect area)
    {
        // The edge passes the corners at fixed shares of the way, so at most five triangles make the piece.
        Span<Vertex> corners = stackalloc Vertex[15];
        ReadOnlySpan<float> stops = [0, 0.125f, 0.375f, 0.625f, 0.875f, 1];
        var count = 0;
        for (var i = 0; i < stops.Length - 1 && stops[i] < FillAmount; i++)
        {
            corners[count++] = CornerAt(sprite, area, new Vector2(0.5f));
            corners[count++] = CornerAt(sprite, area, EdgeAt(stops[i]));
            corners[count++] = CornerAt(sprite, area, EdgeAt(MathF.Min(stops[i + 1], FillAmount)));
        }

        painter.Draw(sprite.Picture, corners[..count]);
    }

    /// <summary>The point of the edge, as a share of the area, that a hand shows after a share of its turn.</summary>
    private Vector2 EdgeAt(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        if (FillDirection == FillDirection.CounterClockwise)
            sin = -sin;
        var reach = 0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
        return new Vector2(0.5f + sin * reach, 0.5f + cos * reach);
    }

    private Vertex CornerAt(Sprite sprite, Rect area, Vector2 share)
    {
        var pixel = sprite.Source.Min + new Vector2(share.X, 1 - share.Y) * sprite.Source.Size;
        return new Vertex(area.Min + share * area.Size, pixel, ShownColor);
    }
}
