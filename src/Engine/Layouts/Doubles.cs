namespace Vyr.Engine;

/// <summary>
/// Finds what was copied and left as it was: a second button lies over the first, which then hears no click, and a second
/// component does everything twice.
/// </summary>
internal static class Doubles
{
    public static IEnumerable<LayoutProblem> Find(IEnumerable<CompiledObject> roots) => roots.SelectMany(root => root.Below().Prepend(root)).SelectMany(Find);

    private static IEnumerable<LayoutProblem> Find(CompiledObject made)
    {
        // In a row they stand side by side.
        var isRow = made.Find(typeof(Arranger)) != null;
        return Find(made.Children.Where(child => child.Place is { } place && (!isRow || place.StandsFree)).Select(child => child.Source))
            .Concat(Find(made.Components.Where(component => component.Source != made.Source).Select(component => component.Source)))
            .Select(copy => copy.Problem($"This <{copy.Name}> stands here twice.", isError: false));
    }

    /// <summary>Two styles of one button may both bring a caption.</summary>
    private static IEnumerable<LayoutElement> Find(IEnumerable<LayoutElement> elements)
    {
        LayoutElement[] own = [.. elements.Where(element => !StyleSheet.Holds(element))];
        return own.Where((element, place) => own.Take(place).Any(before => IsCopy(element, before)));
    }

    private static bool IsCopy(LayoutElement one, LayoutElement other) =>
        one.Name == other.Name && one.Attributes.Count == other.Attributes.Count && one.Children.Count == other.Children.Count
        && one.Attributes.Zip(other.Attributes).All(pair => pair.First.Name == pair.Second.Name && pair.First.Value == pair.Second.Value)
        && one.Children.Zip(other.Children).All(pair => IsCopy(pair.First, pair.Second));
}
