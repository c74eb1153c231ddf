using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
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

    [GeneratedRegex(" from=\"[^\"]*\\{")]
    private static partial Regex FromRow { get; }

    [GeneratedRegex("\0(.*?)\0")]
    private static partial Regex Mark { get; }

    private XElement ReadInclude(string include, Func<string>? asker)
    {
        try
        {
            return XElement.Parse(include);
        }
        catch (XmlException)
        {
            throw Mistake("this <include> can't be read. Is there one \" too few, or too many?", asker);
        }
    }

    private FormatException Mistake(string text, Func<string>? asker) =>
        asker == null ? new FormatException(text) : new PlacedMistakeException($"{AssetPath.FolderOf(Series)}/{asker()}", text);

    /// <summary>With the line of the part that the text's line is from: the mistake may be the row's or the part's.</summary>
    public override string PlaceOf(int line)
    {
        var lines = Grow(text, values, 0, isMarked: true).Split('\n');
        // What is never closed is missed behind the last line, and what is empty nowhere.
        var part = line < 1 || line > lines.Length ? text.Attribute("from")?.Value : Mark.Matches(lines[line - 1]).LastOrDefault()?.Groups[1].Value;
        return part == null ? base.PlaceOf(line) : $"{base.PlaceOf(line)} with {part}";
    }

    protected override byte[] Make() => Encoding.UTF8.GetBytes(Grow(text, values, 0) + "\n");

    /// <param name="isMarked">Puts before each line of a part where it was written.</param>
    /// <param name="asker">Where the element stands, if that is not in the series.</param>
    private string Grow(XElement element, Dictionary<string, string> known, int depth, bool isMarked = false, Func<string>? asker = null)
    {
        if (depth > DeepestInclude)
            throw new FormatException($"{element} includes itself.");
        var part = element.Attribute("from")?.Value;
        var path = System.IO.Path.Combine(folder, part ?? "");
        if (part != null && !File.Exists(path))
            throw Mistake($"there is no {part}.", asker);

        var written = part != null ? File.ReadAllText(path) : element.Value;
        var words = SeriesValues.Fill(written.Trim(), known);
        if (isMarked && part != null)
        {
            var first = 1 + AssetSeries.CountLinesAbove(written);
            words = string.Join('\n', words.Split('\n').Select((line, i) => $"\0{part}, line {first + i}\0{line}"));
        }

        var includes = Include.Matches(written).GetEnumerator();
        return Include.Replace(words, match =>
        {
            // The row is to blame for a file that it names.
            var isNamedByRow = includes.MoveNext() && FromRow.IsMatch(((Match)includes.Current).Value);
            var include = ReadInclude(Mark.Replace(match.Value, ""), part == null ? null : AskerOf);
            var all = new Dictionary<string, string>(known);
            foreach (var value in include.Attributes())
                all[value.Name.LocalName] = value.Value;
            return include.Attributes().Any(value => value.Value == "none") ? "" : Grow(include, all, depth + 1, isMarked, part == null || isNamedByRow ? null : AskerOf);

            string AskerOf() => $"{part}, line {1 + AssetSeries.CountLinesAbove(written) + words.AsSpan(0, match.Index).Count('\n')}";
        });
    }
}
