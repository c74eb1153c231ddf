namespace Vyr.Engine;

/// <summary>Finds controls of a window that lie beside the screen, where nobody can press them.</summary>
internal static class OutOfReach
{
    /// <summary>The share of a control that must be seen, and that of a thing which lies where it should.</summary>
    private const float Least = 0.5f, Whole = 0.95f;

    public static IEnumerable<LayoutProblem> Find(IEnumerable<CompiledObject> roots)
    {
        foreach (var root in roots)
        {
            CompiledObject[] all = [.. root.Below().Prepend(root)];
            // A part may reach out of its own root. What darkens more than the screen is a whole window.
            if (!Array.Exists(all, made => KnownArea.Of(made) is { } area && area.Width > KnownArea.Screen.Width && area.Height > KnownArea.Screen.Height))
                continue;
            foreach (var lost in all.Where(made => Veils.IsPressed(made) && IsOut(made) && !IsMoved(made) && KnownArea.Of(made.Parent) != KnownArea.Screen))
            {
                CompiledObject[] holders = [.. HoldersOf(lost)];
                var source = (Array.Find(holders, holder => SeenOf(holder) < Whole) ?? lost).Source;
                if (!Array.Exists(holders, MayBringIn) && (source.Find("at") ?? source.Find("size") ?? source.Find("fill")) is { } place)
                    yield return place.Problem($"{place.Name}=\"{place.Value}\": '{RoomCheck.OwnerOf(lost).Name}' lies beside the screen then.", isError: false);
            }
        }
    }

    /// <summary>The outermost first.</summary>
    private static IEnumerable<CompiledObject> HoldersOf(CompiledObject made) => made.Parent == null ? [] : HoldersOf(made.Parent).Append(made.Parent);

    private static bool IsOut(CompiledObject made) => SeenOf(made) < Least;

    private static float SeenOf(CompiledObject made)
    {
        if (KnownArea.Of(made) is not { Width: > 0, Height: > 0 } area || IsWide(area))
            return 1;
        var seen = area.Overlap(KnownArea.Screen).Size / area.Size;
        return seen.X * seen.Y;
    }

    /// <summary>What is larger than the screen is pulled over it, or only lies behind.</summary>
    private static bool IsWide(Rect area) => area.Width > KnownArea.Screen.Width || area.Height > KnownArea.Screen.Height;

    private static bool IsMoved(CompiledObject made) =>
        made.Components.Exists(component => component.Type == typeof(Animator) || component.Type == typeof(ScrollView) || component.Type.IsAssignableTo(typeof(ISettles)));

    /// <summary>Code knows by its name what waits beside the screen.</summary>
    private static bool MayBringIn(CompiledObject holder) =>
        IsMoved(holder) || (holder.Label != null && IsOut(holder)) || (KnownArea.Of(holder) is { } area && IsWide(area));
}
