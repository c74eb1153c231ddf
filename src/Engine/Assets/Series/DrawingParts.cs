using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Vyr.Engine;

/// <summary>The parts of a folder, by their ids.</summary>
internal sealed partial class DrawingParts
{
    public const string Extension = ".parts.svg";

    public static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    private readonly Dictionary<string, XElement> _parts = [];

    /// <param name="name">The folder as messages name it.</param>
    public static DrawingParts Load(string folder, string name)
    {
        var all = new DrawingParts();
        foreach (var path in Directory.EnumerateFiles(folder, "*" + Extension).Order(StringComparer.Ordinal))
        {
            var file = $"{name}/{Path.GetFileName(path)}";
            foreach (var part in Read(path, file).Descendants().Where(element => element.Attribute("id") != null))
            {
                if (!all._parts.TryAdd(part.Attribute("id")!.Value, part))
                    throw new PlacedMistakeException(file, $"there is a part '{part.Attribute("id")!.Value}' already.");
            }
        }

        return all;
    }

    private static XElement Read(string path, string file)
    {
        try
        {
            return XDocument.Load(path).Root!;
        }
        catch (XmlException error)
        {
            throw new PlacedMistakeException($"{file}, line {error.LineNumber}", error.Message);
        }
    }

    /// <summary>
    /// Copies of all parts that an element refers to, directly or through others, with the values filled in. A
    /// <c>use</c> marked <c>data-optional</c> goes without a part that doesn't exist, and one whose part ends in "none"
    /// always does.
    /// </summary>
    public IEnumerable<XElement> Gather(XElement from, IReadOnlyDictionary<string, string> values)
    {
        var found = new Dictionary<string, XElement>();
        var open = new Stack<XElement>([from]);
        while (open.TryPop(out var element))
        {
            foreach (var name in element.DescendantsAndSelf().SelectMany(References).ToArray())
            {
                if (found.ContainsKey(name))
                    continue;
                if (!_parts.TryGetValue(name, out var part))
                    throw new FormatException($"There is no part '{name}'.");
                open.Push(found[name] = Fill(part, values));
            }
        }

        return found.Values;
    }

    private XElement Fill(XElement part, IReadOnlyDictionary<string, string> values)
    {
        var copy = new XElement(part);
        foreach (var attribute in copy.DescendantsAndSelf().Attributes())
            attribute.Value = SeriesValues.Fill(attribute.Value, values);
        foreach (var words in copy.Descendants(Svg + "text").Nodes().OfType<XText>())
            words.Value = SeriesValues.Fill(words.Value, values);
        copy.Descendants(Svg + "use").Where(IsLeftOut).Remove();
        return copy;
    }

    private bool IsLeftOut(XElement use)
    {
        var name = use.Attribute("href")?.Value.TrimStart('#') ?? "";
        return name.EndsWith("none", StringComparison.Ordinal) || (use.Attribute("data-optional") != null && !_parts.ContainsKey(name));
    }

    /// <summary>The ids that an element itself refers to. Pictures that stand in it (data:) and addresses have none.</summary>
    private static IEnumerable<string> References(XElement element) => element.Attributes()
        .Where(attribute => attribute.Name.LocalName != "href" || !attribute.Value.Contains(':'))
        .SelectMany(attribute => attribute.Name.LocalName == "href" ? [attribute.Value.TrimStart('#')]
            : ReferencePattern().Matches(attribute.Value).Select(match => match.Groups[1].Value));

    [GeneratedRegex(@"url\(#([^)]+)\)")]
    private static partial Regex ReferencePattern();
}
