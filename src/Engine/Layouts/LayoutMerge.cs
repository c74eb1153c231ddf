namespace Vyr.Engine;

/// <summary>
/// Lays one element over another: a layout's over its style, or a use of a layout over that layout. Attributes above
/// win; children are added, but for <c>set</c>, which changes a named one that is there, and for components of a type
/// that is there.
/// </summary>
internal static class LayoutMerge
{
    public const string SetName = "set";

    /// <param name="isStyle">What a style sets may come with the element that it is for.</param>
    public static LayoutElement Over(LayoutElement below, LayoutElement over, List<LayoutProblem> problems, bool isStyle = false)
    {
        var merged = new LayoutElement(over.Name, over.File, over.Line)
        {
            Attributes = [.. below.Attributes.Where(attribute => over.Find(attribute.Name) == null), .. over.Attributes],
            Children = [.. below.Children],
        };
        foreach (var child in over.Children)
        {
            if (child.Name == SetName)
            {
                if (child["name"] is not { } target)
                    problems.Add(child.Problem("<set> needs the name of the element that it changes."));
                else if (!Replace(merged.Children, child, target, problems))
                {
                    if (isStyle)
                        merged.Children.Add(child);
                    else
                        problems.Add(child.Problem($"There is no element named '{target}' to set."));
                }

                continue;
            }

            var same = child.IsComponent ? merged.Children.FindIndex(other => other.Name == child.Name) : -1;
            if (same < 0)
                merged.Children.Add(child);
            else
                merged.Children[same] = Over(merged.Children[same], child, problems);
        }

        return merged;
    }

    private static bool Replace(List<LayoutElement> among, LayoutElement over, string target, List<LayoutProblem> problems)
    {
        for (var i = 0; i < among.Count; i++)
        {
            if (among[i].IsComponent || among[i]["name"] != target)
                continue;
            var changes = new LayoutElement(among[i].Name, over.File, over.Line)
            {
                Attributes = [.. over.Attributes.Where(attribute => attribute.Name != "name")],
                Children = over.Children,
            };
            among[i] = Over(among[i], changes, problems);
            return true;
        }

        for (var i = 0; i < among.Count; i++)
        {
            // Elements are shared between layouts: change a copy.
            var copy = new LayoutElement(among[i].Name, among[i].File, among[i].Line)
            {
                Attributes = among[i].Attributes,
                Children = [.. among[i].Children],
            };
            if (!Replace(copy.Children, over, target, problems))
                continue;
            among[i] = copy;
            return true;
        }

        return false;
    }
}
