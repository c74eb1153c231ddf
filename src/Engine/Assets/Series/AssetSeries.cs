using System.Xml;
using System.Xml.Linq;

namespace Vyr.Engine;

/// <summary>
/// Many assets that grow from the same parts. "name.series.xml" holds rows of values, drawings and texts; one of these is
/// made for each row, or for each pair of rows, that it names, and <c>{hair}</c> stands for the row's value. Rows that
/// both have an id pair up only when it is the same. The parts of drawings are the elements with an id in the
/// ".parts.svg" files of the same folder.
/// </summary>
/// <example><code>
/// &lt;series&gt;
///   &lt;rows name="hero" hat="none"&gt;
///     &lt;row id="10001" hair="braid" cloth="#B0412F"/&gt;
///   &lt;/rows&gt;
///   &lt;drawing path="Bundles/HeroHead/HeroHead_{id}" each="hero" part="head" size="112 112" view="-60 -60 120 120"/&gt;
/// &lt;/series&gt;
/// </code></example>
internal sealed class AssetSeries
{
    public const string Extension = ".series.xml";

    private readonly Dictionary<string, Dictionary<string, string>[]> _rows = [];
    private readonly XElement _root;

    private AssetSeries(XElement root)
    {
        _root = root;
        if (root.Element("row") is { } stray)
            throw new FormatException($"{stray} belongs into one of the <rows>.");
        foreach (var rows in root.Elements("rows"))
            _rows.Add(Need(rows, "name"), [.. rows.Elements("row").Select(row => Values(rows, row))]);
    }

    /// <summary>The assets of a series, as files of the content. They are put together only when they are read.</summary>
    public static IEnumerable<AssetFile> Split(AssetSource source, string name, string path)
    {
        try
        {
            var root = XDocument.Load(path, LoadOptions.SetLineInfo).Root!;
            // Mostly a row that has lost its first sign.
            foreach (var stray in root.Elements("rows").Append(root).Nodes().OfType<XText>())
                EngineLog.Error($"{name}, line {((IXmlLineInfo)stray).LineNumber + CountLinesAbove(stray.Value)}: text outside a row.");
            foreach (var unknown in root.Elements().Where(element => element.Name.LocalName is not ("rows" or "row" or "drawing" or "text"))
                .Concat(root.Elements("rows").Elements().Where(element => element.Name != "row")))
                EngineLog.Error($"{name}, line {((IXmlLineInfo)unknown).LineNumber}: there is no <{unknown.Name}> here; known {(unknown.Parent == root ? "are rows, drawing and text" : "is row")}.");
            var series = new AssetSeries(root);
            var folder = Path.GetDirectoryName(path)!;
            var parts = new Lazy<DrawingParts>(() => DrawingParts.Load(folder, AssetPath.FolderOf(name)));
            AssetFile[] files =
            [
                .. series.Expand("drawing", (drawing, values) => new SeriesDrawing(source, name, drawing, values, parts)),
                .. series.Expand("text", (text, values) => new SeriesText(source, name, text, folder, values)),
            ];
            if (files.GroupBy(file => file.Path).FirstOrDefault(same => same.Skip(1).Any()) is { } twice)
                EngineLog.Error($"{twice.ElementAt(1).PlaceOf(1)}: {twice.Key} is made already, by {twice.First().PlaceOf(1)}.");
            return files;
        }
        catch (Exception error) when (error is XmlException or FormatException)
        {
            EngineLog.Error($"{name}: {error.Message}");
            return [];
        }
    }

    internal static string Need(XElement element, string attribute) =>
        element.Attribute(attribute)?.Value ?? throw new FormatException($"<{element.Name}> needs a {attribute}.");

    /// <summary>The empty lines before the first words of a text.</summary>
    internal static int CountLinesAbove(string text) => text.TakeWhile(char.IsWhiteSpace).Count(sign => sign == '\n');

    private IEnumerable<AssetFile> Expand(string kind, Func<XElement, Dictionary<string, string>, AssetFile> make) =>
        _root.Elements(kind).SelectMany(element => ValuesFor(element).Select(values => make(element, values)));

    private IEnumerable<Dictionary<string, string>> ValuesFor(XElement element)
    {
        // The element's own attributes are values too, such as the width of a drawing's lines.
        IEnumerable<Dictionary<string, string>> all = [element.Attributes().ToDictionary(value => value.Name.LocalName, value => value.Value)];
        foreach (var each in Need(element, "each").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!_rows.TryGetValue(each, out var rows))
                throw new FormatException($"There are no rows '{each}'.");
            all = all.SelectMany(first => rows.Where(second => Match(first, second)), Join);
        }

        return all;
    }

    private static bool Match(Dictionary<string, string> first, Dictionary<string, string> second) =>
        !first.TryGetValue("id", out var id) || !second.TryGetValue("id", out var other) || id == other;

    // The last word is with what was named last, but the first rows are what the files are made for.
    private static Dictionary<string, string> Join(Dictionary<string, string> first, Dictionary<string, string> second)
    {
        var all = new Dictionary<string, string>(first);
        foreach (var (name, value) in second)
            all[name] = name == SeriesFile.RowLine ? first.GetValueOrDefault(name, value) : value;
        return all;
    }

    // What stands on the rows' own element goes for each row that says nothing else.
    private static Dictionary<string, string> Values(XElement rows, XElement row)
    {
        var values = rows.Attributes().Where(value => value.Name != "name").ToDictionary(value => value.Name.LocalName, value => value.Value);
        foreach (var value in row.Attributes())
            values[value.Name.LocalName] = value.Value;
        values[SeriesFile.RowLine] = $"{((IXmlLineInfo)row).LineNumber}";
        return values;
    }
}
