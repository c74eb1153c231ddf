namespace Vyr.Engine;

/// <summary>Finds controls that a component would get by their name, if a nearer one didn't bear the same: a button's copy, say.</summary>
internal static class HiddenNames
{
    public static IEnumerable<LayoutProblem> Find(IEnumerable<CompiledObject> roots)
    {
        CompiledObject[] all = [.. roots.SelectMany(root => root.Below().Prepend(root))];
        var bound = all.SelectMany(ReferencesOf).SelectMany(reference => reference.Targets).Select(target => target.Object).ToHashSet();
        return
            from other in all
            let hidden = other.Label
            where hidden != null && other.IsActive && !bound.Contains(other)
            from reference in ReferencesOf(OwnerOf(other))
            // Places, words and pictures may share a name, and do without code.
            where !reference.Member.IsMany && reference.Member.ItemType.IsAssignableTo(typeof(Control))
            let name = reference.Targets[0].Object.Label
            where name != null && LayoutFinder.IsNamed(other, name.Value) && LayoutFinder.Take(other, reference.Member) != null
            select name.Problem($"The name '{name.Value}' is there twice. {reference.Member.Name} is this one now, and not that of {hidden.File}, line {hidden.Line}.", isError: false);
    }

    /// <summary>Who has parts of its own inside another keeps their names to itself.</summary>
    private static CompiledObject? OwnerOf(CompiledObject part)
    {
        var owner = part.Parent;
        while (owner != null && !ReferencesOf(owner).Any())
            owner = owner.Parent;
        return owner;
    }

    private static IEnumerable<CompiledReference> ReferencesOf(CompiledObject? owner) => owner?.Components.SelectMany(component => component.References) ?? [];
}
