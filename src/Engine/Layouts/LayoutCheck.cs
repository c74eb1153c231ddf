namespace Vyr.Engine;

/// <summary>Reads the layouts and style sheets of a source and lists everything that is wrong with them.</summary>
public static class LayoutCheck
{
    /// <param name="isLayout">Tells by its path whether a file is a layout or a style sheet, and no other data.</param>
    /// <param name="asks">What the program looks for in copies, as far as that is known.</param>
    public static List<LayoutProblem> Run(AssetSource source, Func<string, bool> isLayout, IEnumerable<CopyAsk>? asks = null)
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

        layouts.AsParallel().ForAll(layout => _ = layout.Problems);
        foreach (var layout in layouts)
            problems.AddRange(layout.Problems);
        problems.AddRange(layouts.SelectMany(layout => layout.FindHiddenNames()));
        problems.AddRange(layouts.SelectMany(layout => AwaitedCheck.Run(source, layout.Source)));
        problems.AddRange(layouts.SelectMany(RootsOf).SelectMany(roots => Doubles.Find(roots).Concat(Veils.Find(roots, source)).Concat(OutOfReach.Find(roots))));
        problems.AddRange(RoomCheck.Run(layouts));
        problems.AddRange(CopyCheck.Run(layouts, asks ?? []));
        // Whoever copies a layout that is named after a component asks the copy for it. A namesake may be anything, and so may
        // one whose component is written for no layout.
        problems.AddRange(
            from namesakes in layouts.GroupBy(layout => layout.Name)
            where ComponentTypes.Find(namesakes.Key, out _) is { } component && ReadsNames(component)
                && namesakes.All(layout => layout.Lacks(component))
            from layout in namesakes
            select layout.Source.Problem($"There is no <{layout.Name}/> in it. The game looks for that in every copy.", isError: false));
        // A name may be read by another layout that uses this one, so these come last.
        foreach (var layout in layouts)
        {
            ReadMovedNames(layout.Source);
            problems.AddRange(FindUnreadNames(layout.Source, HasCode(layout.Source)));
        }

        return [.. problems.Distinct().OrderBy(problem => problem.File, StringComparer.Ordinal).ThenBy(problem => problem.Line)];
    }

    /// <summary>Of the layout, and of each template that it holds.</summary>
    private static IEnumerable<IReadOnlyList<CompiledObject>> RootsOf(LayoutTemplate layout) =>
        layout.Roots.SelectMany(root => root.Below().Prepend(root)).SelectMany(made => made.Templates)
            .Select(inner => inner.Template).OfType<LayoutTemplate>().SelectMany(RootsOf).Prepend(layout.Roots);

    /// <summary>Whether a component of the layout's own reads its names. Else they are for whoever uses it, or moves it.</summary>
    private static bool HasCode(LayoutElement root) =>
        root.Children.Exists(child => child.IsComponent && ComponentTypes.Find(child.Name, out _) is { } component && ReadsNames(component));

    private static bool ReadsNames(Type component) => LayoutMember.Of(component).Any(member => member.Wired != null);

    /// <summary>Animations find what they move by its name.</summary>
    private static void ReadMovedNames(LayoutElement element)
    {
        if (element.Children.Find(child => child.Name == nameof(Animator))?[nameof(Animator.Controller)] is { } name)
        {
            // If it can't be read, which has been told, it might move anything.
            var moved = Asset.Load<AnimatorController>(name)?.Clips.SelectMany(clip => clip.Tracks).SelectMany(track => track.Target.Split('/')).ToHashSet();
            MarkNames(element, moved);
        }

        foreach (var child in element.Children)
            ReadMovedNames(child);
    }

    private static void MarkNames(LayoutElement element, HashSet<string>? names)
    {
        foreach (var child in element.Children)
        {
            if (child.Find("name") is { } name && names?.Contains(name.Value) != false)
                name.IsRead = true;
            MarkNames(child, names);
        }
    }

    /// <param name="isOwn">Whether all names are for the layout's own code. Else only those are known that count on from what is read.</param>
    private static IEnumerable<LayoutProblem> FindUnreadNames(LayoutElement element, bool isOwn)
    {
        foreach (var child in element.Children.Where(child => !child.IsComponent))
        {
            // The objects at the top of a scene are found by name, and those of the world are named for the reader.
            var isFree = element.Name == LayoutTemplate.SceneName || ElementKind.Find(child.Name) is { HasBox: false };
            if (!isFree && child.Name != LayoutMerge.SetName && child.Find("name") is { IsRead: false } name && (isOwn || IsCounted(name, element)))
                yield return name.Problem(FindTwin(name, element) is { } twin
                    ? $"The name '{name.Value}' is there twice, and only the one in line {twin.Line} is found."
                    : $"Nothing reads the name '{name.Value}'.", isError: false);
            foreach (var problem in FindUnreadNames(child, isOwn))
                yield return problem;
        }
    }

    private static LayoutAttribute? FindTwin(LayoutAttribute name, LayoutElement holder) => ReadNamesIn(holder).FirstOrDefault(other => other.Value == name.Value);

    /// <summary>Whether it would be read with those beside it, but for its number. Of what is read one by one, others may be mere decoration.</summary>
    private static bool IsCounted(LayoutAttribute name, LayoutElement holder) =>
        ReadNamesIn(holder).Any(other => other.IsCounted && StemOf(other) == StemOf(name));

    private static IEnumerable<LayoutAttribute> ReadNamesIn(LayoutElement holder) =>
        holder.Children.Select(child => child.Find("name")).OfType<LayoutAttribute>().Where(name => name.IsRead);

    private static string StemOf(LayoutAttribute name) => name.Value.TrimEnd([.. "0123456789"]);
}
