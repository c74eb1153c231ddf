/*
 * Builds an SVG picture from one row: a root with the row's size and view, a use of its part, and
 * defs with the parts that this use reaches. SeriesFile calls Make and adds the row to format
 * mistakes.
 */
using System.Text;
using System.Xml.Linq;

namespace Vyr.Engine;

/// <summary>One drawing of an <see cref="AssetSeries"/>.</summary>
internal sealed class SeriesDrawing(
    AssetSource source, string series, XElement drawing, Dictionary<string, string> values, Lazy<DrawingParts> parts)
    : SeriesFile(source, series, AssetSeries.Need(drawing, "path") + SvgFile.Extension, values)
{
    protected override byte[] Make()
    {
        // A single number serves both sides: "64" gives 64 x 64, "64 32" gives width 64 and height
        // 32.
        var size = Take("size").Split(' ');
        var svg = DrawingParts.Svg;
        var root = new XElement(
            svg + "svg",
            new XAttribute("width", size[0]),
            new XAttribute("height", size[^1]),
            new XAttribute("viewBox", Take("view")));
        // SvgFile reads border, pivot and quality from the root only.
        foreach (var note in drawing.Attributes().Where(attribute => attribute.Name.LocalName.StartsWith("data-", StringComparison.Ordinal)))
            root.SetAttributeValue(note.Name, note.Value);
        var shown = new XElement(svg + "use", new XAttribute("href", "#" + Take("part")));
        root.Add(new XElement(svg + "defs", parts.Value.Gather(shown, values)), shown);
        return Encoding.UTF8.GetBytes(root.ToString(SaveOptions.DisableFormatting));
    }

    private string Take(string attribute) => SeriesValues.Fill(AssetSeries.Need(drawing, attribute), values);
}
