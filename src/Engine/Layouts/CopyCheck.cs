/*
 * Checks compiled layouts against the asks and yields a warning, never an error, for each template
 * found lacking. Run pairs each component, even one inside nested templates, with the asks for its
 * type, and Find then follows the asked member to a template, either directly or through the list
 * it refers to.
 */
namespace Vyr.Engine;

/// <summary>Names templates that lack what the program looks for in their copies. A list with such cells stays empty.</summary>
internal static class CopyCheck
{
    public static IEnumerable<LayoutProblem> Run(IEnumerable<LayoutTemplate> layouts, IEnumerable<CopyAsk> asks)
    {
        // Built at once, while the query below runs only as its result is enumerated. A type
        // without asks gives an empty group.
        var known = asks.ToLookup(ask => ask.Owner);
        return from component in layouts.SelectMany(ComponentsOf)
               from ask in AsksOf(component.Type, known)
               from problem in Find(component, ask)
               select problem;
    }

    private static IEnumerable<CompiledComponent> ComponentsOf(LayoutTemplate layout) =>
        from root in layout.Roots
        from made in root.Below().Prepend(root)
        from component in made.Components.Concat(made.Templates.Select(inner => inner.Template).OfType<LayoutTemplate>().SelectMany(ComponentsOf))
        select component;

    /// <summary>
    /// Climbs to the base types until null, so an ask for a base class also holds for components
    /// derived from it.
    /// </summary>
    private static IEnumerable<CopyAsk> AsksOf(Type? type, ILookup<Type, CopyAsk> asks) =>
        type == null ? [] : asks[type].Concat(AsksOf(type.BaseType, asks));

    private static IEnumerable<LayoutProblem> Find(CompiledComponent owner, CopyAsk ask)
    {
        // Null unless the member refers to exactly one component; the owner's own value of that
        // name is then checked instead.
        var list = owner.References.Find(reference => reference.Member.Name == ask.Member)?.Targets is [{ Component: { } target }] ? target : null;
        if (list?.Values.Exists(value => value.Member.Type == typeof(Template)) == false)
            yield return list.Source.Problem($"There is no Cell here. {owner.Type.Name} needs one with a {ask.Component.Name}.", isError: false);
        foreach (var (member, value) in (list ?? owner).Values)
        {
            // One that is named after the component has been told with its own line.
            if ((list == null && member.Name != ask.Member) || value is not LayoutTemplate template || template.Name == ask.Component.Name || !template.Lacks(ask.Component))
                continue;
            var reason = $"{owner.Type.Name} looks for that in every copy.";
            // Blames the last attribute that sets the member, or else the template's own element.
            yield return (list ?? owner).Source.Attributes.FindLast(attribute => LayoutMember.Plain(attribute.Name) == LayoutMember.Plain(member.Name)) is { } named
                ? named.Problem($"{named.Name}: there is no {ask.Component.Name} in {named.Value}. {reason}", isError: false)
                : template.Source.Problem($"There is no {ask.Component.Name} in this template. {reason}", isError: false);
        }
    }
}
