/*
 * Draws sprites with their names onto a sheet of fixed width and returns it as PNG bytes. Arrange
 * first gives each sprite a place, with sizes from SizeOf, and so finds the height that the
 * surface needs. Then each sprite is drawn into its place, cut by Pieces so that a frame can
 * stretch without spoiling its corners. Places and sprites share their index, so both lists must
 * keep the same order.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Vyr.Engine;

namespace Vyr.Tools.Sheets;

/// <summary>Lays pictures out in rows, each with its name below.</summary>
internal sealed class PictureSheet
{
    private const float Gap = 14;
    private const float NameHeight = 18;
    private const float Width = 1500;

    private readonly SKPaint _image = new() { IsAntialias = true };
    private readonly SKPaint _text = new() { Color = new SKColor(0xFF30283A), IsAntialias = true };
    private readonly SKFont _font = new(SKTypeface.Default, 11);

    /// <summary>Larger pictures are drawn smaller; 0 draws all in their native size.</summary>
    public int LongestSide { get; init; }

    public float Zoom { get; init; } = 1;

    /// <summary>The size at which frames are shown.</summary>
    public Vector2? Stretch { get; init; }

    /// <summary>
    /// Reads "200x80" as 200 by 80. The culture is fixed, so that a decimal point means the same on
    /// every system.
    /// </summary>
    public static Vector2 ParseSize(string text)
    {
        var parts = text.Split('x');
        return new Vector2(float.Parse(parts[0], CultureInfo.InvariantCulture), float.Parse(parts[1], CultureInfo.InvariantCulture));
    }

    public byte[] Draw(IReadOnlyList<Sprite> sprites)
    {
        var places = Arrange(sprites, out var height);
        using var surface = SKSurface.Create(new SKImageInfo((int)Width, (int)height));
        // Half light, half dark in each cell would hide nothing, but a middle tone shows outlines and glows alike.
        surface.Canvas.Clear(new SKColor(0xFFC9C3B4));
        for (var i = 0; i < sprites.Count; i++)
            Draw(surface.Canvas, sprites[i], places[i]);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 90);
        return png.ToArray();
    }

    /// <summary>
    /// Stretch replaces the size of sprites with a border only, and neither LongestSide nor Zoom
    /// changes it. Others shrink first and are zoomed after: 400 by 200 with a LongestSide of 160
    /// becomes 160 by 80, and a Zoom of 2 makes that 320 by 160.
    /// </summary>
    private Vector2 SizeOf(Sprite sprite)
    {
        if (Stretch is { } stretch && sprite.Border != Vector4.Zero)
            return stretch;
        var longest = MathF.Max(sprite.Size.X, sprite.Size.Y);
        return sprite.Size * (LongestSide > 0 && longest > LongestSide ? LongestSide / longest : 1) * Zoom;
    }

    private SKRect[] Arrange(IReadOnlyList<Sprite> sprites, out float height)
    {
        var places = new SKRect[sprites.Count];
        float x = Gap, y = Gap, row = 0;
        for (var i = 0; i < sprites.Count; i++)
        {
            var size = SizeOf(sprites[i]);
            // A cell is as wide as the wider of picture and name, so that long names below small
            // pictures don't run into each other.
            var cell = MathF.Max(size.X, _font.MeasureText(sprites[i].Name));
            // The second condition keeps a picture too wide for the sheet in the row it would
            // begin; breaking there would only leave an empty row above it.
            if (x + cell + Gap > Width && x > Gap)
            {
                x = Gap;
                y += row + NameHeight + Gap;
                row = 0;
            }

            places[i] = SKRect.Create(x + (cell - size.X) / 2, y, size.X, size.Y);
            x += cell + Gap;
            row = MathF.Max(row, size.Y);
        }

        height = y + row + NameHeight + Gap;
        return places;
    }

    private void Draw(SKCanvas canvas, Sprite sprite, SKRect place)
    {
        var picture = sprite.Picture;
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var image = SKImage.FromPixelCopy(info, picture.Pixels.AsSpan());
        foreach (var (from, to) in Pieces(sprite, place))
            canvas.DrawImage(image, from, to, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), _image);

        canvas.DrawText(sprite.Name, place.MidX, place.Bottom + 13, SKTextAlign.Center, _font, _text);
    }

    // The corners of a frame keep their size; its sides and middle stretch.
    private static IEnumerable<(SKRect From, SKRect To)> Pieces(Sprite sprite, SKRect place)
    {
        // Border holds left, bottom, right and top as X, Y, Z and W, in units of the sprite's
        // size, while the source is in pixels. A sprite 100 wide with a source of 200 has scale 2,
        // so a border of 10 cuts 20 pixels.
        var border = sprite.Border;
        var source = sprite.Source;
        var scale = source.Size.X / sprite.Size.X;
        float[] fromX = [source.Min.X, source.Min.X + border.X * scale, source.Max.X - border.Z * scale, source.Max.X];
        float[] fromY = [source.Min.Y, source.Min.Y + border.W * scale, source.Max.Y - border.Y * scale, source.Max.Y];
        float[] toX = [place.Left, place.Left + border.X, place.Right - border.Z, place.Right];
        float[] toY = [place.Top, place.Top + border.W, place.Bottom - border.Y, place.Bottom];
        for (var i = 0; i < 9; i++)
        {
            int x = i % 3, y = i / 3;
            // Pieces without width or height in the source are left out. With no border only the
            // middle one remains, and it covers the whole picture.
            if (fromX[x + 1] > fromX[x] && fromY[y + 1] > fromY[y])
                yield return (new SKRect(fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]), new SKRect(toX[x], toY[y], toX[x + 1], toY[y + 1]));
        }
    }
}
