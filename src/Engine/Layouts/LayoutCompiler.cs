/*
 * Builds a tree of compiled objects from a layout's elements in two passes. Compile expands styles
 * and used layouts and calls Take, which goes down the elements and makes objects with their
 * components, places and inner templates. Then a LayoutBinder visits the objects, since references
 * need the finished tree. One compiler serves one layout: its counters number objects and
 * components, and its problem list is shared with the expander and the binder, so that their
 * mistakes end up in the same result.
 */
using System.Numerics;
using System.Reflection;

namespace Vyr.Engine;

/// <summary>Settles what the elements of a layout mean, and lists every mistake instead of ending at the first.</summary>
internal sealed class LayoutCompiler
{
    // More than any window needs, and soon reached by a template that holds itself.
    private const int DeepestTemplate = 8;

    private readonly StyleSheet _styles;
    private readonly int _level;
    private readonly List<LayoutProblem> _problems = [];
    /// <summary>
    /// The number of the next object, given to a parent before its children; the final count goes
    /// into the result.
    /// </summary>
    private int _objects;
    /// <summary>
    /// Runs on across objects. The components of one object are numbered in a row, because they are
    /// added before its children are taken.
    /// </summary>
    private int _components;

    private LayoutCompiler(StyleSheet styles, int level)
    {
        _styles = styles;
        _level = level;
    }

    /// <param name="level">How many templates the layout stands in.</param>
    public static CompiledLayout Compile(LayoutElement source, StyleSheet styles, int level)
    {
        var compiler = new LayoutCompiler(styles, level);
        var expander = new LayoutExpander(styles, compiler._problems);
        var elements = source.Name == LayoutTemplate.SceneName ? source.Children : [source];
        // ToList matters: Take counts and reports as it runs, and the roots are both walked below
        // and handed on, so a lazy query would build them twice.
        var roots = elements.Select(element => compiler.Take(expander.Expand(element), null, isArranged: false)).ToList();
        var binder = new LayoutBinder(styles, compiler._problems);
        foreach (var root in roots)
        {
            binder.Bind(root);
            foreach (var below in root.Below())
                binder.Bind(below);
        }

        return new CompiledLayout(roots, compiler._objects, compiler._components, compiler._problems);
    }

    private CompiledObject Take(LayoutElement element, CompiledObject? parent, bool isArranged)
    {
        var made = new CompiledObject(element, element["name"] ?? element.Name, parent, _objects++);
        if (ElementKind.Find(element.Name) is not { } kind)
        {
            _problems.Add(element.Problem(element.Name == LayoutMerge.SetName
                ? "<set> changes what a layout or a style brings, and here is none. Is its layout or base missing?"
                : $"There is no element <{element.Name}>; known are {ElementKind.AllNames}."));
            // The object stays in the tree but empty: nothing inside an unknown element is
            // compiled or reported.
            return made;
        }

        // The box comes first because LayoutBinder gives an attribute to the last component that
        // has such a member.
        if (kind.HasBox)
            Add(made, typeof(Box), element);
        foreach (var name in kind.Components)
            AddNamed(made, $"{typeof(Component).Namespace}.{name}", element);
        SetPlace(made, element, kind, isArranged);
        foreach (var attribute in element.Attributes)
            SetObject(made, attribute);

        foreach (var child in element.Children.Where(child => child.IsComponent))
            TakeComponent(made, child);
        // Asked only now, because an Arranger may also be written as a component child, and the
        // places of the other children are read differently under one.
        var arranges = made.Find(typeof(Arranger)) != null;
        foreach (var child in element.Children.Where(child => !child.IsComponent))
        {
            if (child.Name == LayoutElement.TemplateName)
                TakeTemplate(made, child);
            else
                made.Children.Add(Take(child, made, arranges));
        }

        return made;
    }

    private void TakeComponent(CompiledObject owner, LayoutElement element)
    {
        AddNamed(owner, element.Name, element);
        // AddNamed adds nothing for an unknown name, so the last component is this one only if its
        // source is this element. The track must already be on the object when a clip is taken.
        if (owner.Components is [.., var last] && last.Source == element && last.Type.IsSubclassOf(typeof(TimelineClip))
            && owner.Find(typeof(TimelineTrack)) == null)
        {
            _problems.Add(element.Problem($"{element.Name} is a clip and plays only on a <track>."));
        }

        if (element.Children.Count > 0)
            _problems.Add(element.Problem($"{element.Name} is a component and can't hold elements."));
    }

    private void TakeTemplate(CompiledObject owner, LayoutElement element)
    {
        if (element.Find("name") is not { } name)
        {
            _problems.Add(element.Problem("<template> needs a name."));
            return;
        }

        // A layout at level 7 can still make a template at level 8; a template inside that one is
        // refused.
        if (_level >= DeepestTemplate)
        {
            _problems.Add(element.Problem($"Template '{name.Value}' holds itself."));
            return;
        }

        // One element is the template itself; otherwise it is a view with what stands inside.
        var source = element is { Attributes.Count: 1, Children: [{ IsComponent: false } only] }
            ? only
            : new LayoutElement("view", element.File, element.Line) { Attributes = element.Attributes, Children = element.Children };
        // A template with only a name and one button inside has that button as its root. Given a
        // size as well, it becomes a view of the template's name around the button.
        var template = new LayoutTemplate(name.Value, () => source, _level + 1);
        owner.Templates.Add((name.Value, template));
        _problems.AddRange(template.Problems);
    }

    private void AddNamed(CompiledObject owner, string name, LayoutElement source)
    {
        if (ComponentTypes.Find(name, out var reason) is { } type)
            Add(owner, type, source);
        else
            _problems.Add(source.Problem(reason));
    }

    private void Add(CompiledObject owner, Type type, LayoutElement source) =>
        owner.Components.Add(new CompiledComponent(type, source, _components++));

    private void SetPlace(CompiledObject made, LayoutElement element, ElementKind kind, bool isArranged)
    {
        if (!kind.HasBox)
            return;
        try
        {
            made.Place = LayoutPlace.Read(element, isArranged);
        }
        catch (FormatException error)
        {
            // It may come from a style, or from a layout that this one uses. The element's own attributes stand last.
            var wrong = element.Attributes.FindLast(attribute => attribute.Name is "at" or "size" or "fill" or "pivot"
                && error.Message.Split('\'') is [_, var said, ..] && attribute.Value.Contains(said));
            // The first quoted part of the message picks the attribute: if it quotes '12q', a size
            // of "100 12q" is blamed at its own line. With no quote or no match, the element is
            // blamed.
            _problems.Add(wrong?.Problem($"{error.Message}.") ?? element.Problem($"{error.Message}."));
            return;
        }

        // A length here means that the content decides on that axis. Natural (300, null) gives a
        // Fit with Width true, Height false and Limit (300, 0).
        var (width, height) = made.Place.Natural;
        if (width == null && height == null)
            return;
        Add(made, typeof(Fit), element);
        var values = made.Components[^1].Values;
        values.Add((LayoutMember.Find(typeof(Fit), nameof(Fit.Width))!, width != null));
        values.Add((LayoutMember.Find(typeof(Fit), nameof(Fit.Height))!, height != null));
        values.Add((LayoutMember.Find(typeof(Fit), nameof(Fit.Limit))!, new Vector2(width ?? 0, height ?? 0)));
    }

    /// <summary>
    /// Passes over names it doesn't know, as others read them. A name added here must also go into
    /// LayoutBinder.ObjectAttributes, or the binder would look for a component member of that name.
    /// </summary>
    private void SetObject(CompiledObject made, LayoutAttribute attribute)
    {
        try
        {
            switch (attribute.Name)
            {
                case "active":
                    made.IsActive = Read<bool>(attribute);
                    break;
                case "tag":
                    made.Tag = attribute.Value;
                    break;
                case "layer":
                    made.Layer = LayerOf(attribute.Value);
                    break;
                case "position":
                    made.Position = Read<Vector3>(attribute);
                    break;
                case "angles":
                    made.Angles = Read<Vector3>(attribute);
                    break;
                case "scale":
                    made.Scale = Read<Vector3>(attribute);
                    break;
            }
        }
        catch (FormatException error)
        {
            _problems.Add(attribute.Problem($"{attribute.Name}: {error.Message}."));
        }
    }

    private T Read<T>(LayoutAttribute attribute) => (T)LayoutValue.Read(typeof(T), attribute.Value, _styles)!;

    /// <summary>
    /// Tries the constants of Layers, in any letter case, before it reads the text as a number. The
    /// empty sheet keeps the layout's own styles out of that reading.
    /// </summary>
    private static int LayerOf(string text) =>
        typeof(Layers).GetField(text, BindingFlags.Public | BindingFlags.Static | BindingFlags.IgnoreCase)?.GetRawConstantValue() is int named
            ? named
            : (int)LayoutValue.Read(typeof(int), text, StyleSheet.Empty)!;
}
