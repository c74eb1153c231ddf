namespace Vyr.Engine;

/// <summary>
/// Names what no window shows on purpose: boxes that are larger than any screen, have no room, or lie far beside what holds
/// them, and texts that don't fit. One digit or blank too many or too few does it. What only the code or the content can tell
/// is left out.
/// </summary>
internal sealed class RoomCheck
{
    /// <summary>If a style is wrong for so many, it is the style that is to be mended.</summary>
    private const int Many = 5;

    private readonly Dictionary<LayoutAttribute, string> _numbers = [];
    private readonly List<(LayoutAttribute Place, LayoutElement Owner, string Lack)> _boxes = [];

    public static IEnumerable<LayoutProblem> Run(IEnumerable<LayoutTemplate> layouts)
    {
        var check = new RoomCheck();
        foreach (var layout in layouts)
            check.Take(layout);
        return check._numbers.Select(found => Tell(found.Key, found.Value)).Concat(check._boxes.GroupBy(found => found.Place).SelectMany(Tell));
    }

    private static IEnumerable<LayoutProblem> Tell(IGrouping<LayoutAttribute, (LayoutAttribute Place, LayoutElement Owner, string Lack)> same)
    {
        var (place, owner, lack) = same.First();
        // A part that several windows use has another size in each.
        if (place.File == owner.File)
            return [Tell(place, lack)];
        var all = same.DistinctBy(found => found.Owner).ToArray();
        return all.Length < Many
            ? all.Select(found => found.Owner.Problem($"{Write(place)} ({place.File}, line {place.Line}): {found.Lack}", isError: false))
            : [Tell(place, $"wrong in {all.Length} places, such as {owner.File}, line {owner.Line}: {lack}")];
    }

    private static LayoutProblem Tell(LayoutAttribute place, string lack) => place.Problem($"{Write(place)}: {lack}", isError: false);

    private static string Write(LayoutAttribute place) => $"{place.Name}=\"{place.Value}\"";

    private void Take(LayoutTemplate layout)
    {
        foreach (var root in layout.Roots)
            Take(root, KnownSize.Screen, isOnScreen: true);
    }

    private void Take(CompiledObject made, KnownSize holder, bool isOnScreen)
    {
        // In the world, a unit may be a cell.
        isOnScreen &= made.Place != null && !made.Components.Exists(component => component.Values.Exists(value => value.Value is CanvasKind.World));
        var size = KnownSize.Of(made.Place, holder);
        var odd = OddNumbers.Find(made, isOnScreen).Concat(isOnScreen ? Vanishing.Find(made) : []).ToArray();
        foreach (var (place, lack) in odd)
            _numbers.TryAdd(place, lack);
        if (isOnScreen && odd.Length == 0)
            Judge(made, size, holder);
        if (CellRoom.Find(made, size) is { } cells)
            _boxes.Add((cells.Place, made.Source, cells.Lack));
        foreach (var child in made.Children)
            Take(child, size, isOnScreen);
        foreach (var inner in made.Templates.Select(template => template.Template).OfType<LayoutTemplate>())
            Take(inner);
    }

    private void Judge(CompiledObject made, KnownSize size, KnownSize holder)
    {
        if ((made.Source.Find("size") ?? made.Source.Find("fill") ?? made.Source.Find("at")) is not { } place)
            return;
        if ((BoxRoom.FindLack(made, size, holder) ?? TextRoom.FindLack(made, size)) is { } lack)
            _boxes.Add((place, OwnerOf(made).Source, lack));
        else if (BoxRoom.FindGap(made, size, holder) is { } gap)
            _boxes.Add((place.Value.Contains('%') ? place : made.Source.Find("at") ?? place, OwnerOf(made).Source, gap));
    }

    /// <summary>A style brings parts along, such as the caption of a button.</summary>
    internal static CompiledObject OwnerOf(CompiledObject made) => made.Parent != null && StyleSheet.Holds(made.Source) ? OwnerOf(made.Parent) : made;
}
