namespace Vyr.Engine;

/// <summary>Finds what members are bound to.</summary>
internal static class LayoutFinder
{
    /// <summary>The nearest object of the name below another that has what the member wants.</summary>
    public static (CompiledObject, CompiledComponent?)? Below(CompiledObject target, string name, LayoutMember member)
    {
        foreach (var match in AllNamed(target, name, member))
            return match;
        return null;
    }

    /// <summary>Looks below the object first, then wider and wider around it.</summary>
    public static (CompiledObject, CompiledComponent?)? Near(CompiledObject target, string name, LayoutMember member)
    {
        for (var at = target; at != null; at = at.Parent)
        {
            if (Below(at, name, member) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>
    /// What an array binds to: "Star1", "Star2" and so on, beginning with 0 or 1, or else all that bear the same name. An
    /// array "Stars" takes elements named "Star" as well.
    /// </summary>
    public static List<(CompiledObject, CompiledComponent?)> All(CompiledObject target, string name, LayoutMember member)
    {
        string[] stems = name.EndsWith('s') ? [name[..^1], name] : [name];
        foreach (var stem in stems)
        {
            var found = new List<(CompiledObject, CompiledComponent?)>();
            for (var number = 0; number <= found.Count + 1; number++)
            {
                if (Below(target, $"{stem}{number}", member) is { } match)
                    found.Add(match);
            }

            if (found.Count > 0)
                return found;
        }

        foreach (var stem in stems)
        {
            var found = AllNamed(target, stem, member).ToList();
            if (found.Count > 0)
                return found;
        }

        return [];
    }

    private static IEnumerable<(CompiledObject, CompiledComponent?)> AllNamed(CompiledObject target, string name, LayoutMember member)
    {
        foreach (var below in target.Below())
        {
            if (IsNamed(below, name) && Take(below, member) is { } match)
                yield return match;
        }
    }

    /// <summary>The inner template of the name that stands nearest.</summary>
    public static Template? Template(CompiledObject target, string name)
    {
        for (var at = target; at != null; at = at.Parent)
        {
            foreach (var (label, template) in at.Below().Prepend(at).SelectMany(holder => holder.Templates))
            {
                if (LayoutMember.Plain(label) == LayoutMember.Plain(name))
                    return template;
            }
        }

        return null;
    }

    /// <summary>The object itself, or its component of the wanted type.</summary>
    public static (CompiledObject, CompiledComponent?)? Take(CompiledObject target, LayoutMember member)
    {
        if (member.ItemType == typeof(SceneObject))
            return (target, null);
        return target.Find(member.ItemType) is { } component ? (target, component) : null;
    }

    public static bool IsNamed(CompiledObject target, string name) =>
        target.Label != null && LayoutMember.Plain(target.Label) == LayoutMember.Plain(name);
}
