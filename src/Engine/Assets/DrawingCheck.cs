/*
 * Checks each drawing on disk by asking the SVG library itself instead of keeping a list of what
 * it knows. Run goes through the paths, Find turns each file into pairs of shape and attribute,
 * and Ask tries a pair on a tiny document. The answers are shared by all files of one run, so a
 * pair that recurs in many drawings is seldom tried again.
 */
using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Svg;

namespace Vyr.Engine;

/// <summary>Names shapes and attributes of drawings that their reader doesn't know, and passes over without a word.</summary>
public static partial class DrawingCheck
{
    /// <summary>What drawing programs write for others who read the file.</summary>
    [GeneratedRegex("^(xmlns|id|class|name|lang|role|tabindex|focusable|baseProfile|zoomAndPan|content(Script|Style)Type|systemLanguage|required\\w+|on[a-z]+|(aria|data)-.*)$")]
    private static partial Regex Note { get; }

    /// <summary>
    /// Takes paths rather than the content's assets, since files with parts of drawings yield no
    /// asset but need checking too. Files are read only as the caller enumerates.
    /// </summary>
    public static IEnumerable<string> Run(ContentFolder content)
    {
        // Null is kept as well and means that the reader knows the word.
        var answers = new ConcurrentDictionary<(string Shape, string Attribute), string?>();
        return content.ListPaths().Where(file => file.Name.EndsWith(SvgFile.Extension, StringComparison.OrdinalIgnoreCase))
            .SelectMany(file => Find(file.Name, file.Path, word => answers.GetOrAdd(word, Ask)));
    }

    private static IEnumerable<string> Find(string name, string path, Func<(string, string), string?> ask)
    {
        XElement drawing;
        try
        {
            // Without SetLineInfo the messages below would have no line numbers.
            drawing = XDocument.Load(path, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException error)
        {
            // Only parts that no row uses yet have come so far.
            return [$"{name}, line {error.LineNumber}: {error.Message}"];
        }

        // The empty name put before the attributes asks about the shape itself. Elements and
        // attributes of foreign namespaces are left out.
        return
            from element in drawing.DescendantsAndSelf()
            where element.Name.Namespace == DrawingParts.Svg || element.Name.Namespace == XNamespace.None
            from word in element.Attributes().Where(attribute => attribute.Name.Namespace == XNamespace.None)
                .Select(attribute => (Name: attribute.Name.LocalName, Place: (IXmlLineInfo)attribute)).Prepend(("", element))
            where !Note.IsMatch(word.Name)
            let answer = ask((element.Name.LocalName, word.Name))
            where answer != null
            select $"{name}, line {word.Place.LineNumber}: {answer}";
    }

    /// <summary>What the reader doesn't know: the shape, or its attribute.</summary>
    private static string? Ask((string Shape, string Attribute) word)
    {
        var shape = new XElement(DrawingParts.Svg + word.Shape, word.Attribute == "" ? null : new XAttribute(word.Attribute, ""));
        // The library keeps attributes it can't place in CustomAttributes: a rect with "foo" gives
        // "<rect> takes no foo." An unknown shape is reported once, for the empty name, and its
        // attributes give null.
        var read = SvgDocument.FromSvg<SvgDocument>(new XElement(DrawingParts.Svg + "svg", shape).ToString()).Children[0];
        return read is SvgUnknownElement ? (word.Attribute == "" ? $"there is no shape <{word.Shape}>." : null)
            : read.CustomAttributes.ContainsKey(word.Attribute) ? $"<{word.Shape}> takes no {word.Attribute}." : null;
    }
}
