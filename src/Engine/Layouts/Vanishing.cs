using System.Numerics;

namespace Vyr.Engine;

/// <summary>Finds controls that are gone as soon as they have come: mostly the start and the end of a movement are swapped.</summary>
internal static class Vanishing
{
    /// <summary>Nobody presses what is gone by then.</summary>
    private const float Seconds = 1;

    /// <summary>What is fainter, or smaller, can't be seen.</summary>
    private const float Least = 0.05f;

    public static IEnumerable<(LayoutAttribute Place, string Lack)> Find(CompiledObject made)
    {
        var movers = made.Components.FindAll(component => component.Type.IsAssignableTo(typeof(ISettles)));
        if (movers.Count > 0 && made.Below().Prepend(made).FirstOrDefault(Veils.IsPressed) is { } lost && FindEnd(made, movers) is { } end)
            yield return (end, $"nobody can press '{RoomCheck.OwnerOf(lost).Name}' after that. from and to may be swapped.");
    }

    /// <summary>The end of the movement that leaves the object lost, if one does.</summary>
    private static LayoutAttribute? FindEnd(CompiledObject made, List<CompiledComponent> movers)
    {
        var shown = new SceneObject(made.Name);
        shown.Add<Box>();
        if (made.Find(typeof(CanvasGroup)) != null)
            shown.Add<CanvasGroup>();
        LayoutAttribute? end = null;
        foreach (var mover in movers)
        {
            var component = shown.Add(mover.Make());
            foreach (var (member, value) in mover.Values)
                member.Set(component, value);
            // Another may bring it back later.
            if (!((ISettles)component).Settle(Seconds))
            {
                end = null;
                break;
            }

            end = IsLost(made, shown) ? end ?? mover.Source.Find("to") : null;
        }

        shown.Destroy();
        return end;
    }

    private static bool IsLost(CompiledObject made, SceneObject shown)
    {
        if (shown.Get<CanvasGroup>()?.Alpha < Least || MathF.Min(MathF.Abs(shown.LocalScale.X), MathF.Abs(shown.LocalScale.Y)) < Least || OddNumbers.IsHuge(shown.LocalScale))
            return true;
        var place = shown.Box!.AnchoredPosition;
        if (place == Vector2.Zero || KnownArea.Of(made) is not { } area || KnownArea.Of(made.Parent) is not { } holder)
            return false;
        var corner = holder.Min + (holder.Size * (made.Parent?.Place?.Pivot ?? new Vector2(0.5f))) + place - (area.Size * made.Place!.Pivot);
        return new Rect(corner, area.Size).Overlap(KnownArea.Screen) is { Width: 0 } or { Height: 0 };
    }
}
