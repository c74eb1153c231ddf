using System.Numerics;
using SkiaSharp;

namespace Vyr.Engine;

/// <summary>Makes and keeps the pixels of glyphs at the sizes in which they are seen.</summary>
internal static class GlyphBook
{
    /// <summary>Places between two pixels for which small glyphs are made, so that letters keep their distances.</summary>
    public const int StepsPerPixel = 4;

    private const int MostPixels = 8 << 20;
    private static readonly Dictionary<Key, GlyphPicture> Known = [];
    private static readonly Dictionary<(FontFace, int, bool), SKFont> Fonts = [];
    private static int _pixels;

    /// <param name="size">In pixels.</param>
    /// <param name="outline">The width of the line around the glyph in pixels; 0 gives the glyph itself.</param>
    /// <param name="step">How far right of a whole pixel the glyph stands, in steps.</param>
    public static GlyphPicture Get(FontFace face, ushort glyph, float size, float outline, bool italic, int step)
    {
        var key = new Key(face, glyph, Quarters(size), Quarters(outline), italic, step);
        if (Known.TryGetValue(key, out var known))
            return known;
        if (_pixels > MostPixels)
        {
            // Sizes of windows long resized: what is still seen is made again.
            Known.Clear();
            _pixels = 0;
        }

        return Known[key] = Make(key);
    }

    private static GlyphPicture Make(Key key)
    {
        if (!Fonts.TryGetValue((key.Face, key.Size, key.Italic), out var font))
        {
            font = new SKFont(key.Face.Typeface, key.Size / 4f)
            {
                Edging = SKFontEdging.Antialias,
                Hinting = SKFontHinting.Slight,
                Subpixel = true,
                SkewX = key.Italic ? -0.22f : 0,
            };
            Fonts[(key.Face, key.Size, key.Italic)] = font;
        }

        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        if (key.Outline > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = key.Outline / 2f;
            paint.StrokeJoin = SKStrokeJoin.Round;
        }

        var bounds = new SKRect[1];
        font.GetGlyphWidths([key.Glyph], new float[1], bounds, paint);
        if (bounds[0].Width <= 0 || bounds[0].Height <= 0)
            return new GlyphPicture(null, default, false);
        var left = (int)MathF.Floor(bounds[0].Left) - 1;
        var top = (int)MathF.Floor(bounds[0].Top) - 1;
        var width = (int)MathF.Ceiling(bounds[0].Right) + 2 - left;
        var height = (int)MathF.Ceiling(bounds[0].Bottom) + 1 - top;
        _pixels += width * height;
        var picture = Draw(font, paint, key, left, top, width, height);
        return new GlyphPicture(picture, new Vector2(left, top), HasColors(picture.Pixels));
    }

    /// <summary>Glyphs are drawn in white, so that a text can colour them. Emoji keep their own.</summary>
    private static bool HasColors(ReadOnlySpan<byte> pixels)
    {
        for (var i = 0; i < pixels.Length; i += 4)
        {
            if (pixels[i + 3] > 127 && Math.Min(pixels[i], Math.Min(pixels[i + 1], pixels[i + 2])) < 240)
                return true;
        }

        return false;
    }

    private static Picture Draw(SKFont font, SKPaint paint, Key key, int left, int top, int width, int height)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        using var builder = new SKTextBlobBuilder();
        builder.AddRun([key.Glyph], font, new SKPoint(key.Step / (float)StepsPerPixel - left, -top));
        using var blob = builder.Build();
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.DrawText(blob, 0, 0, paint);
        var pixels = new byte[width * height * 4];
        unsafe
        {
            fixed (byte* target = pixels)
                surface.ReadPixels(info.WithAlphaType(SKAlphaType.Unpremul), (nint)target, width * 4, 0, 0);
        }

        return new Picture(width, height, pixels);
    }

    private static int Quarters(float value) => (int)MathF.Round(value * 4);

    private readonly record struct Key(FontFace Face, ushort Glyph, int Size, int Outline, bool Italic, int Step);
}
