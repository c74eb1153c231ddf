namespace Vyr.Engine;

/// <summary>Puts styles and used layouts in the place of their mention, so that plain elements remain.</summary>
internal sealed class LayoutExpander(StyleSheet styles, List<LayoutProblem> problems)
{
    public const string UseName = "use";

    // Deeper than any window, and soon reached by a layout that uses itself.
    private const int DeepestLevel = 60;

    public LayoutElement Expand(LayoutElement element, int level = 0)
    {
        // An inner template is expanded when it is compiled itself.
        if (element.IsComponent || element.Name == LayoutElement.TemplateName)
            return element;
        if (level > DeepestLevel)
        {
            problems.Add(element.Problem($"<{element.Name}> contains itself."));
            return new LayoutElement(element.Name, element.File, element.Line);
        }

        if (element.Name == UseName)
            return Use(element, level) is { } used ? Expand(used, level + 1) : new LayoutElement("box", element.File, element.Line);

        var styled = Style(element);
        return new LayoutElement(styled.Name, styled.File, styled.Line)
        {
            Attributes = styled.Attributes,
            Children = [.. styled.Children.Select(child => Expand(child, level + 1))],
        };
    }

    private LayoutElement? Use(LayoutElement element, int level)
    {
        if (element.Find("layout") is not { } name)
        {
            problems.Add(element.Problem("<use> needs a layout."));
            return null;
        }

        if (Asset.Load<Template>(name.Value) is not LayoutTemplate used)
        {
            problems.Add(name.Problem($"There is no layout '{name.Value}'."));
            return null;
        }

        try
        {
            // A layout that only adds to another is put together first, so that "set" finds what that one holds.
            var root = used.Source.Name == UseName && level <= DeepestLevel ? Use(used.Source, level + 1) ?? used.Source : used.Source;
            var own = new LayoutElement(root.Name, element.File, element.Line)
            {
                Attributes = [.. element.Attributes.Where(attribute => attribute != name)],
                Children = element.Children,
            };
            return LayoutMerge.Over(root, own, problems);
        }
        catch (LayoutException error)
        {
            problems.AddRange(error.Problems);
            return null;
        }
    }

    private LayoutElement Style(LayoutElement element)
    {
        var below = styles.Find(element.Name, problems);
        if (element.Find("style") is { } names)
        {
            foreach (var name in names.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (styles.Find(name, problems) is not { } style)
                    problems.Add(names.Problem($"There is no style '{name}'."));
                else
                    below = below == null ? style : LayoutMerge.Over(below, style, problems);
            }
        }

        return below == null ? element : LayoutMerge.Over(below, element, problems);
    }
}
