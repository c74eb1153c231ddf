/*
 * Turns attribute text into values and names into references, and stores both on the components of
 * a compiled object. Bind handles one object and expects the whole tree to be built, because
 * searches go down to its children and out through its parents. Attributes are handed out first,
 * since only then can IsSet tell which wired members are still open and must be looked up by name.
 * Mistakes go into the problem list shared with the compiler, and the work goes on.
 */
using System.Reflection;

namespace Vyr.Engine;

/// <summary>Gives the components of a compiled layout their values and binds their wired members.</summary>
internal sealed class LayoutBinder(StyleSheet styles, List<LayoutProblem> problems)
{
    /// <summary>What elements say about their object and not about its components.</summary>
    private static readonly string[] ObjectAttributes = ["name", "style", "active", "tag", "layer", "position", "angles", "scale"];

    /// <summary>The same for what has a box, and so a component that takes more.</summary>
    private static readonly string[] BoxAttributes = ["at", "size", "fill", "pivot"];

    public void Bind(CompiledObject target)
    {
        foreach (var attribute in target.Source.Attributes)
        {
            if (!ObjectAttributes.Contains(attribute.Name) && !BoxAttributes.Contains(attribute.Name))
                SetOnElement(target, attribute);
        }

        foreach (var component in target.Components)
        {
            // Standard components share the source of their element, whose attributes were handed
            // out above. Only a component written as an element of its own has attributes left to
            // read.
            if (component.Source != target.Source)
            {
                foreach (var attribute in component.Source.Attributes)
                    SetOnComponent(target, component, attribute, attribute.Name);
            }

            foreach (var member in LayoutMember.Of(component.Type))
            {
                if (member.Wired != null && !IsSet(component, member))
                    Wire(target, component, member);
            }

            foreach (var controller in component.Values.Select(value => value.Value).OfType<AnimatorController>())
                FindMoved(target, component, controller);
        }
    }

    /// <summary>
    /// Checks names but not nesting: for the path "Panel/Icon" it wants an object Panel and an
    /// object Icon anywhere below the target, even if neither holds the other. The path "." is the
    /// target itself.
    /// </summary>
    private void FindMoved(CompiledObject target, CompiledComponent component, AnimatorController controller)
    {
        var paths = controller.Clips.SelectMany(clip => clip.Tracks).Select(track => track.Target).Distinct();
        foreach (var path in paths.Where(path => path != "."))
        {
            foreach (var name in path.Split('/').Where(name => target.Below().All(below => below.Name != name)))
                problems.Add(component.Source.Problem($"{controller}{AssetExtension.Animation} moves '{name}', which is not there.", isError: false));
        }
    }

    /// <summary>
    /// A null value counts as set, so a member that an attribute cleared is not wired afterwards.
    /// An attribute that failed left nothing behind, and its member is still wired by name.
    /// </summary>
    private static bool IsSet(CompiledComponent component, LayoutMember member) =>
        component.Values.Exists(value => value.Member == member) || component.References.Exists(reference => reference.Member == member);

    /// <summary>An attribute of an element goes to the last of its standard components that has such a member.</summary>
    private void SetOnElement(CompiledObject target, LayoutAttribute attribute)
    {
        // The text between the tags goes to the member that the element's kind names for it.
        // Without one the label stays as the name and matches no member.
        var name = attribute.Name == LayoutElement.TextName
            ? ElementKind.Find(target.Source.Name)?.TextMember ?? attribute.Name
            : attribute.Name;
        var own = target.Components.Where(component => component.Source == target.Source).ToArray();
        // Components stand in the order in which LayoutCompiler added them, the box first, so a
        // member that the box shares with a later component is set on the later one.
        var taker = own.LastOrDefault(component => LayoutMember.Find(component.Type, name) != null);
        if (taker != null)
        {
            SetOnComponent(target, taker, attribute, name);
        }
        else if (ElementKind.Find(target.Source.Name) != null)
        {
            // Unknown elements don't get here, as LayoutCompiler has reported them already.
            var taken = own.Length > 0 ? NamesOf(own) : string.Join(", ", ObjectAttributes);
            problems.Add(IsOfOtherStyle(target.Source, attribute)
                ? target.Source.Problem($"The style '{target.Source["style"]}' is not for <{target.Source.Name}>, which takes no {name}; it takes {taken}.")
                : attribute.Problem($"<{target.Source.Name}> takes no {name}; it takes {taken}."));
        }
    }

    /// <summary>Whether the element has chosen a style for others. The style is sound, and must not be blamed.</summary>
    private bool IsOfOtherStyle(LayoutElement element, LayoutAttribute attribute) => element.Find("style") != null && attribute.File == styles.File
        && Array.Exists(ComponentTypes.All, type => LayoutMember.Find(type, attribute.Name) != null);

    private void SetOnComponent(CompiledObject target, CompiledComponent component, LayoutAttribute attribute, string name)
    {
        if (LayoutMember.Find(component.Type, name) is not { } member)
        {
            problems.Add(attribute.Problem($"{component.Type.Name} has no {name}; it has {NamesOf(component)}."));
            return;
        }

        try
        {
            if (member.IsReference)
                Refer(target, component, member, attribute);
            else
                component.Values.Add((member, ReadValue(target, member, attribute)));
        }
        catch (FormatException error)
        {
            problems.Add(attribute.Problem($"{name}: {error.Message}."));
        }
    }

    private object? ReadValue(CompiledObject target, LayoutMember member, LayoutAttribute attribute)
    {
        var type = member.Type;
        // An inner template hides an asset of the same name; without one, the name falls through
        // to the assets below.
        if (type == typeof(Template) && LayoutFinder.Template(target, attribute.Value) is { } inner)
            return inner;
        if (!IsAsset(member.ItemType))
            return member.IsMany ? LayoutValue.ReadMany(member.ItemType, attribute.Value, styles) : LayoutValue.Read(type, attribute.Value, styles);
        if (!member.IsMany)
            return Load(type, attribute.Value, attribute);
        var names = attribute.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // The array needs the exact item type, because LayoutMember.Set puts a copy of it straight
        // into an array member. A missing asset leaves null in its place: "A B C" without B gives
        // A, null, C.
        var all = Array.CreateInstance(member.ItemType, names.Length);
        for (var i = 0; i < names.Length; i++)
            all.SetValue(Load(member.ItemType, names[i], attribute), i);
        return all;
    }

    private object? Load(Type type, string name, LayoutAttribute attribute)
    {
        // Takes back what a style gave.
        if (name.Length == 0)
            return null;
        // A colour fills the whole picture; the word stands for the sprite that has only white.
        if (type == typeof(Sprite) && name == Sprite.Plain.Name)
            return Sprite.Plain;
        var asset = Asset.Load(name, type);
        // A file that can't be read has been told already, with the line that is to blame.
        if (asset == null && (type == typeof(Template) || !Asset.Exists(name, type)))
            problems.Add(attribute.Problem($"There is no {type.Name} '{name}'.", isError: type == typeof(Template)));
        return asset;
    }

    /// <summary>
    /// Classes count as assets unless named here. A new class that is written as plain text must be
    /// added, or ReadValue would try to load an asset of that name.
    /// </summary>
    private static bool IsAsset(Type type) =>
        type.IsClass && type != typeof(string) && type != typeof(TextGradient);

    /// <summary>
    /// One name without a match drops the whole list, so a bound array has no gaps. Near also looks
    /// around each parent, so an attribute can name a sibling, which wiring can't.
    /// </summary>
    private void Refer(CompiledObject target, CompiledComponent component, LayoutMember member, LayoutAttribute attribute)
    {
        var names = member.IsMany ? attribute.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries) : [attribute.Value];
        var found = new (CompiledObject, CompiledComponent?)[names.Length];
        for (var i = 0; i < names.Length; i++)
        {
            if (Find(target, names[i], member, LayoutFinder.Near) is not { } match)
            {
                problems.Add(attribute.Problem($"{attribute.Name}: there is no '{names[i]}' with a {member.ItemType.Name}."));
                return;
            }

            found[i] = match;
        }

        component.References.Add(new CompiledReference(member, found));
    }

    /// <summary>
    /// The name comes from the Wired attribute or else from the member itself. Objects are sought
    /// only below the target, templates also around it.
    /// </summary>
    private void Wire(CompiledObject target, CompiledComponent component, LayoutMember member)
    {
        var name = member.Wired!.Name ?? member.Name;
        if (member.Type == typeof(Template))
        {
            if (LayoutFinder.Template(target, name) is { } template)
                component.Values.Add((member, template));
            else
                Miss(component, member, $"a <template> named '{Label(name)}'");
        }
        else if (!member.IsReference)
        {
            Miss(component, member, $"an attribute {member.Name} that names its {member.ItemType.Name}");
        }
        else if (member.IsMany)
        {
            // For m_Stars with Star1, Star2 and Star4 below, the first two are bound: the count
            // may begin at 0 or 1, and it ends here because 3 is missing.
            var all = LayoutFinder.All(target, name, member);
            if (all.Count > 0)
                component.References.Add(new CompiledReference(member, [.. all]));
            else
                Miss(component, member, $"elements named '{Label(name)}' or '{Label(name)}1' and so on, each with a {member.ItemType.Name}");
        }
        else if (Find(target, name, member, LayoutFinder.Below) is { } found)
        {
            component.References.Add(new CompiledReference(member, [found]));
        }
        else
        {
            // Searches again by name alone, to tell an absent element from one that is there but
            // lacks the component.
            var other = target.Below().FirstOrDefault(below => LayoutFinder.IsNamed(below, name));
            Miss(component, member, other == null
                ? $"an element named '{Label(name)}' with a {member.Type.Name} below it"
                : $"a {member.Type.Name} on '{Label(name)}', which is a <{other.Source.Name}> in line {other.Source.Line}");
        }
    }

    /// <summary>
    /// The name "." means the object itself, where the given searches would begin below it.
    /// </summary>
    private static (CompiledObject, CompiledComponent?)? Find(
        CompiledObject target, string name, LayoutMember member, Func<CompiledObject, string, LayoutMember, (CompiledObject, CompiledComponent?)?> search) =>
        name == "." ? LayoutFinder.Take(target, member) : search(target, name, member);

    /// <summary>
    /// A member declared nullable may stay unbound without a report; any other is told at the line
    /// of its component.
    /// </summary>
    private void Miss(CompiledComponent component, LayoutMember member, string expected)
    {
        if (!member.IsOptional)
            problems.Add(component.Source.Problem($"{component.Type.Name}.{member.Name} is not bound: it wants {expected}."));
    }

    /// <summary>
    /// Keeps the letter case, unlike LayoutMember.Plain, since it is for messages: m_Title is shown
    /// as Title.
    /// </summary>
    private static string Label(string name) => name.StartsWith("m_", StringComparison.Ordinal) ? name[2..] : name.TrimStart('_');

    private static string NamesOf(params CompiledComponent[] components) => string.Join(", ", components
        .SelectMany(component => LayoutMember.Of(component.Type))
        .Where(member => member.Name != nameof(Component.Enabled))
        .Select(member => member.Name).Distinct().Order());
}
