using System.Xml;
using System.Xml.Linq;

namespace Vyr.Engine;

/// <summary>An element of a layout or a style, which remembers where each of its parts was written.</summary>
internal sealed class LayoutElement(string name, string file, int line)
{
    /// <summary>The name under which the text between an element's tags is kept.</summary>
    public const string TextName = "text between the tags";

    /// <summary>Holds a template that only its own window uses.</summary>
    public const string TemplateName = "template";

    public string Name { get; } = name;

    public string File { get; } = file;

    public int Line { get; } = line;

    public List<LayoutAttribute> Attributes { get; init; } = [];

    public List<LayoutElement> Children { get; init; } = [];

    /// <summary>Capital letters mark components of the object around them.</summary>
    public bool IsComponent => char.IsUpper(Name[Name.LastIndexOf('.') + 1]);

    public string? this[string attribute] => Find(attribute)?.Value;

    public LayoutAttribute? Find(string attribute)
    {
        foreach (var own in Attributes)
        {
            if (own.Name.Equals(attribute, StringComparison.OrdinalIgnoreCase))
                return own;
        }

        return null;
    }

    public LayoutProblem Problem(string text, bool isError = true) => new(File, Line, text, isError);

    /// <summary>Reads a file's text; throws a <see cref="LayoutException"/> that says where it is no XML.</summary>
    public static LayoutElement Read(string file, string text)
    {
        try
        {
            return Take(XDocument.Parse(text, LoadOptions.SetLineInfo).Root!, file);
        }
        catch (XmlException error)
        {
            throw new LayoutException([new LayoutProblem(file, error.LineNumber, error.Message.Split(" Line ")[0])]);
        }
    }

    private static LayoutElement Take(XElement source, string file)
    {
        var element = new LayoutElement(source.Name.LocalName, file, LineOf(source));
        foreach (var attribute in source.Attributes().Where(attribute => !attribute.IsNamespaceDeclaration))
            element.Attributes.Add(new LayoutAttribute(attribute.Name.LocalName, attribute.Value, file, LineOf(attribute)));
        var text = string.Concat(source.Nodes().OfType<XText>().Select(node => node.Value)).Trim();
        if (text.Length > 0)
            element.Attributes.Add(new LayoutAttribute(TextName, text, file, element.Line));
        element.Children.AddRange(source.Elements().Select(child => Take(child, file)));
        return element;
    }

    private static int LineOf(IXmlLineInfo info) => info.LineNumber;
}
