namespace Vyr.Engine;

/// <summary>
/// The looks of controls, all in one file. A style holds attributes, and elements such as the knob of a slider; one that
/// bears the name of an element goes for every such element.
/// </summary>
public sealed class StyleSheet
{
    /// <summary>The name under which the sheet is loaded.</summary>
    public const string AssetName = "GUI/Styles";

    internal const string RootName = "styles";

    private readonly Dictionary<string, Color> _colors = [];
    private readonly Dictionary<string, LayoutElement> _styles = [];

    private StyleSheet(string file) => File = file;

    public static StyleSheet Current => Asset.Load<StyleSheet>(AssetName) ?? Empty;

    internal static StyleSheet Empty { get; } = new("");

    internal string File { get; }

    /// <summary>What is wrong with the sheet itself.</summary>
    public List<LayoutProblem> Problems { get; } = [];

    public static StyleSheet Read(string file, string text)
    {
        var sheet = new StyleSheet(file);
        var root = LayoutElement.Read(file, text);
        if (root.Name != RootName)
            throw new LayoutException([root.Problem($"Expected <{RootName}>, found <{root.Name}>.")]);
        foreach (var element in root.Children)
            sheet.Take(element);
        foreach (var (name, style) in sheet._styles)
        {
            if (style["base"] is { } missing && !sheet._styles.ContainsKey(missing))
                sheet.Problems.Add(style.Problem($"Style '{name}' builds on '{missing}', which does not exist."));
        }

        return sheet;
    }

    /// <summary>The colour of a name, or one written as #RRGGBB or #RRGGBBAA.</summary>
    public Color ColorOf(string text)
    {
        if (_colors.TryGetValue(text, out var named) || Color.TryParse(text, out named))
            return named;
        throw new FormatException($"'{text}' is no colour; write #RRGGBB, #RRGGBBAA or one of {string.Join(", ", _colors.Keys)}");
    }

    internal bool Has(string style) => _styles.ContainsKey(style);

    /// <summary>The style with all that it builds on, or nothing.</summary>
    internal LayoutElement? Find(string name, List<LayoutProblem> problems) => Find(name, problems, 0);

    private LayoutElement? Find(string name, List<LayoutProblem> problems, int depth)
    {
        if (!_styles.TryGetValue(name, out var style))
            return null;
        if (depth > 20)
        {
            problems.Add(style.Problem($"Style '{name}' builds on itself."));
            return null;
        }

        var below = style["base"] is { } basis ? Find(basis, problems, depth + 1) : null;
        var own = new LayoutElement(style.Name, style.File, style.Line)
        {
            Attributes = [.. style.Attributes.Where(attribute => attribute.Name is not ("name" or "base"))],
            Children = style.Children,
        };
        return below == null ? own : LayoutMerge.Over(below, own, problems, isStyle: true);
    }

    private void Take(LayoutElement element)
    {
        var name = element["name"];
        if (name == null)
            Problems.Add(element.Problem($"<{element.Name}> needs a name."));
        else if (element.Name == "style" && !_styles.TryAdd(name, element))
            Problems.Add(element.Problem($"There is a style '{name}' already."));
        else if (element.Name == "color" && !Color.TryParse(element["value"], out _))
            Problems.Add(element.Problem($"Colour '{name}' needs a value of its own, such as #RRGGBB."));
        else if (element.Name == "color" && !_colors.TryAdd(name, Color.Parse(element["value"]!)))
            Problems.Add(element.Problem($"There is a colour '{name}' already."));
        else if (element.Name is not ("style" or "color"))
            Problems.Add(element.Problem($"Expected <style> or <color>, found <{element.Name}>."));
    }
}
