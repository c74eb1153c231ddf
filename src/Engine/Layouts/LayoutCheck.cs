namespace Vyr.Engine;

/// <summary>Reads the layouts and style sheets of a source and lists everything that is wrong with them.</summary>
public static class LayoutCheck
{
    /// <param name="isLayout">Tells by its path whether a file is a layout or a style sheet, and no other data.</param>
    public static List<LayoutProblem> Run(AssetSource source, Func<string, bool> isLayout)
    {
        var problems = new List<LayoutProblem>();
        var layouts = new List<LayoutTemplate>();
        foreach (var file in source.Files.Where(file => file.Extension == AssetExtension.Template && isLayout(file.Path)))
        {
            try
            {
                if (LayoutElement.Read(file.Path, file.ReadText()).Name == StyleSheet.RootName)
                    problems.AddRange(((StyleSheet)file.Load(typeof(StyleSheet))!).Problems);
                else
                    layouts.Add((LayoutTemplate)file.Load(typeof(Template))!);
            }
            catch (LayoutException error)
            {
                problems.AddRange(error.Problems);
            }
        }

        problems.AddRange(layouts.AsParallel().SelectMany(layout => layout.Problems));
        return [.. problems.Distinct().OrderBy(problem => problem.File, StringComparer.Ordinal).ThenBy(problem => problem.Line)];
    }
}
