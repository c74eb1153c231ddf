using System.Globalization;
using System.Text;
using System.Xml.Linq;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>Finds pictures whose edge cuts off a figure or words, or that reach beyond what is drawn.</summary>
internal static class CutPictures
{
    private const string Figures = "Bundles/HeroSD/";

    /// <summary>Their rows say the words. A sign in a landscape may well be cut off.</summary>
    private const string Banners = "Texture/";

    /// <summary>The share of its width that a figure may touch of the edges. None does; a thin tip would hardly be missed.</summary>
    private const float WidestTouch = 1 / 30f;

    /// <summary>How many times as wide a view may be as its picture, or as high. Flat signs stand in square pictures; what has lost a digit is ten times off.</summary>
    private const float WidestGap = 4;

    /// <summary>The share of a sign that may lie outside. None does; half of it does when a number has lost its point or a digit.</summary>
    private const float LargestLoss = 0.4f;

    /// <summary>What stands whole in its picture. Frames, lights and landscapes run off the edge on purpose.</summary>
    private static readonly string[] Signs = ["Drawings/Signs/", "Drawings/FloorObjects/"];

    private static readonly string[] Shapes = ["path", "rect", "circle", "ellipse", "line", "polyline", "polygon", "image"];

    public static IEnumerable<string> Find(AssetFile file, Sprite sprite)
    {
        var (size, border, picture) = (sprite.Size, sprite.Border, sprite.Picture);
        if (border.X + border.Z > size.X || border.Y + border.W > size.Y)
            yield return FormattableString.Invariant($"data-border=\"{border.X} {border.Y} {border.Z} {border.W}\" has no room in {size.X} x {size.Y}.");
        if (file.Extension != SvgFile.Extension)
            yield break;
        var shapes = XElement.Parse(file.ReadText());
        if (file is not SeriesDrawing drawing)
        {
            if (HasOddView(shapes, size.X / size.Y))
                yield return FormattableString.Invariant($"viewBox=\"{shapes.Attribute("viewBox")!.Value}\" has other proportions than {size.X} x {size.Y}, so the drawing doesn't fill its picture.");
            yield break;
        }

        var isCut = CountTouched(picture) > picture.Width * WidestTouch;
        if (file.Path.StartsWith(Banners, StringComparison.Ordinal) && HasCutWords(shapes))
            yield return "the words run off the edge.";
        if (file.Path.StartsWith(Figures, StringComparison.Ordinal) && isCut)
            yield return "the edge cuts off a part of the figure. It is too large, or too far from the middle.";
        else if (isCut && Array.Exists(Signs, folder => drawing.Series.StartsWith(folder, StringComparison.Ordinal)) && HasLostMuch(shapes) && IsOftenWhole(drawing))
            yield return "the edge cuts off much of what is drawn. It is too large, or too far from the middle.";
        if (EndsInside(picture) && FillsAnother(drawing))
            yield return "a part is empty, since the view reaches beyond the drawing.";
    }

    private static bool HasOddView(XElement drawing, float proportions) =>
        drawing.Attribute("preserveAspectRatio") == null
        && drawing.Attribute("viewBox")?.Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries) is [_, _, var width, var height]
        && Read(width) / Read(height) / proportions is > WidestGap or < 1 / WidestGap;

    /// <summary>Draws the words alone, and looks whether they reach beyond the sides.</summary>
    private static bool HasCutWords(XElement drawing)
    {
        if (!drawing.Descendants().Any(shape => shape.Name.LocalName == "text"))
            return false;
        drawing = new XElement(drawing);
        drawing.Descendants().Where(shape => Shapes.Contains(shape.Name.LocalName) && !shape.Ancestors().Any(above => above.Name.LocalName is "clipPath" or "mask")).Remove();
        return DrawAround(drawing).Any(spot => spot is (not 1, 1));
    }

    private static bool HasLostMuch(XElement drawing)
    {
        var seen = DrawAround(drawing).ToArray();
        return seen.Count(spot => spot != (1, 1)) > seen.Length * LargestLoss;
    }

    /// <summary>A plate that is cut off under every sign is meant to be.</summary>
    private static bool IsOftenWhole(SeriesDrawing drawing) => drawing.Source.Files.OfType<SeriesDrawing>().Any(other =>
        other.Series == drawing.Series && other.Part == drawing.Part && other.Load(typeof(Sprite)) != null && !HasLostMuch(XElement.Parse(other.ReadText())));

    /// <summary>Draws with as much room on all sides again. Gives the third of the width and of the height in which each pixel lies that can be seen.</summary>
    private static IEnumerable<(int X, int Y)> DrawAround(XElement drawing)
    {
        if (drawing.Attribute("viewBox")!.Value.Split(' ').Select(Read).ToArray() is not [var x, var y, var width, var height])
            return [];
        drawing = new XElement(drawing);
        drawing.SetAttributeValue("viewBox", FormattableString.Invariant($"{x - width} {y - height} {3 * width} {3 * height}"));
        var picture = SvgFile.Draw("", Encoding.UTF8.GetBytes(drawing.ToString(SaveOptions.DisableFormatting)), SvgFile.DefaultQuality).Picture;
        return from pixel in Enumerable.Range(0, picture.Width * picture.Height)
               where picture.Pixels[(pixel * 4) + 3] > byte.MaxValue / 2
               select (pixel % picture.Width * 3 / picture.Width, pixel / picture.Width * 3 / picture.Height);
    }

    private static int CountTouched(Picture picture) => Sides(picture).Sum(side => side.First().Count(alpha => alpha > byte.MaxValue / 2));

    /// <summary>Whether something that fills the picture from side to side ends in a straight line, and nothing follows.</summary>
    private static bool EndsInside(Picture picture) => Sides(picture).Any(side => IsEmpty(side.First()) && side.SkipWhile(IsEmpty).Take(2).Any(IsFull));

    /// <summary>Whether the same drawing has no such end in another picture. Else it may be a horizon, or the top of a wall.</summary>
    private static bool FillsAnother(SeriesDrawing drawing) => drawing.Source.Files.OfType<SeriesDrawing>().Any(other =>
        other.Part == drawing.Part && ShapesOf(other) == ShapesOf(drawing) && other.Load(typeof(Sprite)) is Sprite shown && Sides(shown.Picture).All(side => IsFull(side.First())));

    /// <summary>All but the root, which has size and view. Rows may fill the same part with other things.</summary>
    private static string ShapesOf(SeriesDrawing drawing) => drawing.ReadText().Split('>', 2)[1];

    /// <summary>From each side to the other, the lines of pixels, as what they hide of what lies behind.</summary>
    private static IEnumerable<byte>[][] Sides(Picture picture)
    {
        var (width, height, pixels) = (picture.Width, picture.Height, picture.Pixels);
        IEnumerable<byte>[] rows = [.. Enumerable.Range(0, height).Select(y => Enumerable.Range(0, width).Select(x => pixels[(((y * width) + x) * 4) + 3]))];
        IEnumerable<byte>[] columns = [.. Enumerable.Range(0, width).Select(x => Enumerable.Range(0, height).Select(y => pixels[(((y * width) + x) * 4) + 3]))];
        return [rows, [.. rows.Reverse()], columns, [.. columns.Reverse()]];
    }

    private static bool IsEmpty(IEnumerable<byte> line) => line.All(alpha => alpha == 0);

    private static bool IsFull(IEnumerable<byte> line) => line.All(alpha => alpha == byte.MaxValue);

    private static float Read(string number) => float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : float.NaN;
}
