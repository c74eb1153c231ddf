using System.Globalization;
using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace Vyr.Engine;

/// <summary>One drawing of an <see cref="AssetSeries"/>.</summary>
internal sealed class SeriesDrawing(
    AssetSource source, string series, XElement drawing, Dictionary<string, string> values, Lazy<DrawingParts> parts)
    : SeriesFile(source, series, AssetSeries.Need(drawing, "path") + SvgFile.Extension, values)
{
    /// <summary>The share by which the proportions of picture and view may differ.</summary>
    private const float WidestGap = 0.1f;

    /// <summary>What is wrong with the size of the picture or with the view that fills it, and where.</summary>
    public string? FrameMistake
    {
        get
        {
            var (size, view) = (Numbers("size"), Numbers("view"));
            return size.Length is not (1 or 2) ? Tell("should be one number, or two", "size")
                : view.Length != 4 ? Tell("should be four numbers", "view")
                : MathF.Abs(1 - (view[2] / view[3] * size[^1] / size[0])) > WidestGap ? Tell("have other proportions, so the drawing doesn't fill its picture", "size", "view")
                : null;
        }
    }

    /// <summary>The id of what it shows.</summary>
    public string Part => Take("part");

    protected override byte[] Make()
    {
        var size = Take("size").Split(' ');
        var svg = DrawingParts.Svg;
        var root = new XElement(
            svg + "svg",
            new XAttribute("width", size[0]),
            new XAttribute("height", size[^1]),
            new XAttribute("viewBox", Take("view")));
        foreach (var note in drawing.Attributes().Where(attribute => attribute.Name.LocalName.StartsWith("data-", StringComparison.Ordinal)))
            root.SetAttributeValue(note.Name, note.Value);
        var shown = new XElement(svg + "use", new XAttribute("href", "#" + Part));
        root.Add(new XElement(svg + "defs", parts.Value.Gather(shown, values)), shown);
        return Encoding.UTF8.GetBytes(root.ToString(SaveOptions.DisableFormatting));
    }

    private float[] Numbers(string attribute) => [.. Take(attribute).Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .Select(word => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : float.NaN)];

    private string Tell(string mistake, params string[] attributes)
    {
        // What no row says is wrong for all.
        var place = attributes.Any(name => AssetSeries.Need(drawing, name).Contains('{')) ? PlaceOf(1) : $"{Series}, line {((IXmlLineInfo)drawing).LineNumber}";
        return $"{place}: {string.Join(" and ", attributes.Select(name => $"{name}=\"{Take(name)}\""))} {mistake}.";
    }

    private string Take(string attribute) => SeriesValues.Fill(AssetSeries.Need(drawing, attribute), values);
}
