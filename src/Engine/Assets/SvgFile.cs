using System.Globalization;
using System.Numerics;
using System.Text;
using System.Xml;
using SkiaSharp;
using Svg.Skia;
using Svg.Skia.TypefaceProviders;

namespace Vyr.Engine;

/// <summary>
/// Drawings become pixels at the size their <c>width</c> and <c>height</c> say, in design units, times a quality. On the
/// root element, <c>data-border="left bottom right top"</c> gives the frame that keeps its size when stretched,
/// <c>data-pivot="x y"</c> the point that stands at a figure's place, as a share from the lower left, and
/// <c>data-quality</c> a factor for drawings that need more or fewer pixels than others. Words are set in our own
/// fonts, <c>font-family="Title"</c> or any other for the plain one, so they look the same on every machine.
/// </summary>
internal static class SvgFile
{
    public const string Extension = ".svg";
    public const float DefaultQuality = 1.5f;

    public static Sprite ReadSprite(AssetFile file) =>
        Draw(file.Name, file.ReadBytes(), (file.Source as ContentFolder)?.Quality ?? DefaultQuality);

    public static Sprite Draw(string name, byte[] drawing, float quality)
    {
        var (border, pivot, factor) = ReadNotes(drawing);
        using var svg = new SKSvg();
        svg.Settings.TypefaceProviders = [new OwnFonts()];
        using var stream = new MemoryStream(drawing);
        var shapes = svg.Load(stream) ?? throw new InvalidDataException("It holds no drawing.");
        var size = new Vector2(shapes.CullRect.Width, shapes.CullRect.Height);
        var scale = quality * factor;
        var info = new SKImageInfo(
            Math.Max(1, (int)MathF.Round(size.X * scale)),
            Math.Max(1, (int)MathF.Round(size.Y * scale)),
            SKColorType.Rgba8888,
            SKAlphaType.Premul);
        if (Math.Max(info.Width, info.Height) > PictureFile.LongestSide)
            throw new InvalidDataException($"It would be {info.Width} x {info.Height} pixels large.");
        using var surface = SKSurface.Create(info);
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.Scale(info.Width / size.X, info.Height / size.Y);
        surface.Canvas.DrawPicture(shapes);
        var picture = Take(surface, info);
        return new Sprite(name, picture, new Rect(0, 0, picture.Width, picture.Height)) { Size = size, Border = border, Pivot = pivot };
    }

    private static Picture Take(SKSurface surface, SKImageInfo info)
    {
        var pixels = new byte[info.BytesSize];
        unsafe
        {
            fixed (byte* target = pixels)
                surface.ReadPixels(info.WithAlphaType(SKAlphaType.Unpremul), (nint)target, info.RowBytes, 0, 0);
        }

        return new Picture(info.Width, info.Height, pixels);
    }

    private static (Vector4 Border, Vector2 Pivot, float Quality) ReadNotes(byte[] drawing)
    {
        // Drawings made elsewhere may begin with a document type; its address is never fetched.
        var settings = new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null };
        using var reader = XmlReader.Create(new StringReader(Encoding.UTF8.GetString(drawing).TrimStart('\uFEFF')), settings);
        reader.MoveToContent();
        var border = Numbers(reader, "data-border", 4) ?? [0, 0, 0, 0];
        var pivot = Numbers(reader, "data-pivot", 2) ?? [0.5f, 0.5f];
        return (new Vector4(border[0], border[1], border[2], border[3]), new Vector2(pivot[0], pivot[1]), Numbers(reader, "data-quality", 1)?[0] ?? 1);
    }

    private static float[]? Numbers(XmlReader reader, string attribute, int count)
    {
        if (reader.GetAttribute(attribute) is not { } text)
            return null;
        var parts = text.Split((char[])[' ', ','], StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length != count)
            throw new FormatException($"{attribute}=\"{text}\" should hold {count} numbers.");
        return [.. parts.Select(part => float.Parse(part, CultureInfo.InvariantCulture))];
    }

    private sealed class OwnFonts : ITypefaceProvider
    {
        public SKTypeface FromFamilyName(string fontFamily, SKFontStyleWeight fontWeight, SKFontStyleWidth fontWidth, SKFontStyleSlant fontStyle) =>
            FontBook.MainFace(fontFamily == nameof(TextFont.Title) ? TextFont.Title : default).Typeface;
    }
}
