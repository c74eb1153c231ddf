using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg;

namespace Vyr.Engine;

/// <summary>
/// Lists what drawings say in vain: shapes, colours and numbers that nothing is drawn from, and that would leave a hole
/// without a word. What a drawing gets from a row is named with the row.
/// </summary>
public sealed partial class DrawingCheck
{
    /// <summary>Its reader complains of wrong numbers, but passes over a name that it doesn't know, and all that follows.</summary>
    [GeneratedRegex(@"^([\s,]*(matrix|translate|scale|rotate|skewX|skewY|shear)\s*\([^()]*\))*[\s,]*$|^none$")]
    private static partial Regex Transform { get; }

    /// <summary>Where each thing that is said stands first.</summary>
    private readonly ConcurrentDictionary<Word, Func<string>> _words = [];

    private DrawingCheck()
    {
    }

    public static string[] Run(ContentFolder content)
    {
        var check = new DrawingCheck();
        var broken = new List<string>();
        foreach (var (name, path) in content.ListPaths().Where(file => file.Name.EndsWith(SvgFile.Extension, StringComparison.OrdinalIgnoreCase)))
        {
            try
            {
                broken.AddRange(check.TakeWritten(path, name));
            }
            catch (XmlException error)
            {
                // Only parts that no row uses yet have come so far.
                broken.Add($"{name}, line {error.LineNumber}: {error.Message}");
            }
        }

        // Now only that is new which rows have brought. One drawing of each kind shows a figure's colours, and the first figure has all poses.
        var (rows, names) = (new HashSet<string>(), new HashSet<string>());
        content.Files.OfType<SeriesDrawing>().Where(drawing => rows.Add($"{drawing.PlaceOf(1)} {drawing.Path.Split('/')[1]}") | names.Add($"{drawing.Series} {drawing.Name}"))
            .AsParallel().ForAll(check.TakeMade);
        using var complaints = new Complaints();
        Trace.Listeners.Add(complaints);
        try
        {
            return [.. broken, .. check._words.Chunk(500).AsParallel().SelectMany(words => FindMistakes(words)).Order(NameOrder.Instance)];
        }
        finally
        {
            Trace.Listeners.Remove(complaints);
        }
    }

    /// <returns>References to nothing. Those among parts are told with the row that needs them.</returns>
    private IEnumerable<string> TakeWritten(string path, string name)
    {
        var drawing = XDocument.Load(path, LoadOptions.SetLineInfo).Root!;
        foreach (var element in drawing.DescendantsAndSelf().Where(element => IsDrawn(element.Name.NamespaceName)))
        {
            Take(element.Name.LocalName, "", "", () => Place(element));
            foreach (var attribute in element.Attributes().Where(attribute => IsDrawn(attribute.Name.NamespaceName) && !attribute.Value.Contains('{')))
                Take(element.Name.LocalName, attribute.Name.LocalName, attribute.Value, () => Place(attribute));
        }

        if (name.EndsWith(DrawingParts.Extension, StringComparison.OrdinalIgnoreCase))
            return [];
        var ids = drawing.DescendantsAndSelf().Select(element => element.Attribute("id")?.Value).ToHashSet();
        var styles = string.Concat(drawing.Descendants().Where(element => element.Name.LocalName == "style").Select(style => style.Value));
        return
            from element in drawing.Descendants()
            from lack in DrawingParts.References(element).Where(id => !ids.Contains(id)).Select(id => $"element with the id {id}")
                .Concat((element.Attribute("class")?.Value.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries) ?? []).Where(name => !styles.Contains($".{name}")).Select(name => $"style for the class {name}"))
            select $"{Place(element)}: there is no {lack} here.";

        string Place(IXmlLineInfo info) => $"{name}, line {info.LineNumber}";
    }

    private void TakeMade(SeriesDrawing drawing)
    {
        using var reader = XmlReader.Create(new MemoryStream(drawing.ReadBytes()));
        while (reader.Read())
        {
            var element = reader.LocalName;
            while (reader.MoveToNextAttribute())
            {
                if (IsDrawn(reader.NamespaceURI))
                    Take(element, reader.LocalName, reader.Value, () => drawing.PlaceOf(1));
            }
        }
    }

    /// <summary>Drawing programs add notes of their own, each under its own address.</summary>
    private static bool IsDrawn(string space) => space == "" || space == DrawingParts.Svg.NamespaceName || space == "http://www.w3.org/1999/xlink";

    private void Take(string element, string name, string value, Func<string> place)
    {
        // Without our own notes, and what nothing is drawn from.
        if (name is not ("id" or "class" or "xmlns") && !name.StartsWith("data-", StringComparison.Ordinal))
            _words.TryAdd(new(element, name, value), place);
    }

    /// <summary>Reads all at once, and halves what has a mistake until it stands alone.</summary>
    private static IEnumerable<string> FindMistakes(KeyValuePair<Word, Func<string>>[] words) =>
        FindMistake(words.Select(word => word.Key)) is not { } mistake ? []
        : words.Length == 1 ? [$"{words[0].Value()}: {mistake}"]
        : FindMistakes(words[..(words.Length / 2)]).Concat(FindMistakes(words[(words.Length / 2)..]));

    private static string? FindMistake(IEnumerable<Word> words)
    {
        var drawing = new XElement(DrawingParts.Svg + "svg");
        var shown = new List<Word>();
        foreach (var word in words)
        {
            if (word.Name == "transform" && !Transform.IsMatch(word.Value))
                return $"transform: '{Shorten(word.Value)}' can't be read.";
            if (IsShare(word) && int.TryParse(word.Value, CultureInfo.InvariantCulture, out var share) && share > 1)
                return $"{word.Name}=\"{word.Value}\" is more than 1, which is all. Is a point missing?";
            if (word.Name != "d")
            {
                drawing.Add(new XElement(DrawingParts.Svg + word.Element, word.Name == "" ? null : new XAttribute(word.Name, word.Value)));
                shown.Add(word);
                continue;
            }

            using var path = SKPath.ParseSvgPathData(word.Value);
            if (path == null)
                return $"the path '{Shorten(word.Value)}' can't be read to its end.";
        }

        Complaints.Last = null;
        foreach (var (word, shape) in shown.Zip(SvgDocument.FromSvg<SvgDocument>(drawing.ToString()).Children))
        {
            if (shape is SvgUnknownElement && word.Name == "")
                return $"there is no shape <{word.Element}>.";
            if (shape is not SvgUnknownElement && shape.CustomAttributes.ContainsKey(word.Name))
                return $"<{word.Element}> takes no {word.Name}.";
        }

        return Complaints.Last == null ? null : $"{shown[0].Name}: '{Shorten(shown[0].Value)}' can't be read.";
    }

    /// <summary>Filters have offsets of other kinds.</summary>
    private static bool IsShare(Word word) => word.Name.EndsWith("opacity", StringComparison.Ordinal) || word is { Element: "stop", Name: "offset" };

    private static string Shorten(string value) => value.Length > 40 ? value[..40] + "…" : value;

    /// <summary>A shape, or what one of its attributes says.</summary>
    private readonly record struct Word(string Element, string Name, string Value);

    /// <summary>Hears what the reader of drawings leaves out, on the thread that reads.</summary>
    private sealed class Complaints : TraceListener
    {
        [ThreadStatic]
        public static string? Last;

        public override void Write(string? message) => Last = message;

        public override void WriteLine(string? message) => Last = message;
    }
}
