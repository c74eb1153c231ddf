using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Vyr.Engine;

/// <summary>
/// One text of an <see cref="AssetSeries"/>, such as a score: what stands between its tags, or in the file that
/// <c>from</c> names. In it, <c>&lt;include from="file" hit="0.3"/&gt;</c> stands for another file, filled with these values
/// too, or for nothing if one of them is "none".
/// </summary>
internal sealed partial class SeriesText(AssetSource source, string series, XElement text, string folder, Dictionary<string, string> values)
    : SeriesFile(source, series, AssetSeries.Need(text, "path"), values)
{
    private const int DeepestInclude = 8;

    [GeneratedRegex("<include [^>]*/>")]
    private static partial Regex Include { get; }

    protected override byte[] Make() => Encoding.UTF8.GetBytes(Grow(text, values, 0) + "\n");

    private string Grow(XElement element, Dictionary<string, string> known, int depth)
    {
        if (depth > DeepestInclude)
            throw new FormatException($"{element} includes itself.");
        var words = element.Attribute("from") is { } from ? File.ReadAllText(System.IO.Path.Combine(folder, from.Value)) : element.Value;
        return Include.Replace(SeriesValues.Fill(words.Trim(), known), match =>
        {
            var include = XElement.Parse(match.Value);
            var all = new Dictionary<string, string>(known);
            foreach (var value in include.Attributes())
                all[value.Name.LocalName] = value.Value;
            return include.Attributes().Any(value => value.Value == "none") ? "" : Grow(include, all, depth + 1);
        });
    }
}
