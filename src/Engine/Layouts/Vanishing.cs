using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Finds what no movement ever shows, and controls that are gone as soon as they have come: mostly the start and the end of a
/// movement are swapped.
/// </summary>
internal static class Vanishing
{
    /// <summary>Nobody presses what is gone by then.</summary>
    private const float Seconds = 1;

    /// <summary>What is fainter, or smaller, can't be seen.</summary>
    private const float Least = 0.05f;

    public static IEnumerable<(LayoutAttribute Place, string Lack)> Find(CompiledObject made)
    {
        var movers = made.Components.FindAll(component => component.Type.IsAssignableTo(typeof(ISettles)));
        if (movers.Select(mover => FindHiding(made, mover)).FirstOrDefault(end => end != null) is { } hiding)
            yield return (hiding, $"nobody sees '{RoomCheck.OwnerOf(made).Name}' then, for from hides it too.");
        else if (movers.Count > 0 && made.Below().Prepend(made).FirstOrDefault(Veils.IsPressed) is { } lost && FindEnd(made, movers) is { } end)
            yield return (end, $"nobody can press '{RoomCheck.OwnerOf(lost).Name}' after that. from and to may be swapped.");
    }

    /// <summary>
    /// The end of a movement that keeps the object lost, so that it doesn't matter when and how code plays it. What comes from
    /// elsewhere may be seen on its way, and a second movement of the kind may only wait for this one.
    /// </summary>
    private static LayoutAttribute? FindHiding(CompiledObject made, CompiledComponent mover)
    {
        if (mover.Source.Find("to") is not { } end || mover.Source["from"] != end.Value || made.Components.Count(other => other.Type == mover.Type) > 1)
            return null;
        var shown = Show(made);
        ((ISettles)mover.AddTo(shown)).Sample(1, isFinished: true);
        var isHidden = IsLost(made, shown);
        shown.Destroy();
        return isHidden ? end : null;
    }

    /// <summary>The end of the movement that leaves the object lost, if one does.</summary>
    private static LayoutAttribute? FindEnd(CompiledObject made, List<CompiledComponent> movers)
    {
        var shown = Show(made);
        LayoutAttribute? end = null;
        foreach (var mover in movers)
        {
            // Another may bring it back later.
            if (!((ISettles)mover.AddTo(shown)).Settle(Seconds))
            {
                end = null;
                break;
            }

            end = IsLost(made, shown) ? end ?? mover.Source.Find("to") : null;
        }

        shown.Destroy();
        return end;
    }

    private static SceneObject Show(CompiledObject made)
    {
        var shown = new SceneObject(made.Name);
        shown.Add<Box>();
        if (made.Find(typeof(CanvasGroup)) != null)
            shown.Add<CanvasGroup>();
        return shown;
    }

    /// <summary>A hundredth and less changes units of the screen for those of the world.</summary>
    private static bool IsTiny(Vector3 scale) => MathF.Min(MathF.Abs(scale.X), MathF.Abs(scale.Y)) is 0 or (> 0.01f and < Least);

    private static bool IsLost(CompiledObject made, SceneObject shown)
    {
        if (shown.Get<CanvasGroup>()?.Alpha < Least || IsTiny(shown.LocalScale) || OddNumbers.IsHuge(shown.LocalScale))
            return true;
        var place = shown.Box!.AnchoredPosition;
        if (place == Vector2.Zero || KnownArea.Of(made) is not { Width: > 0, Height: > 0 } area || KnownArea.Of(made.Parent) is not { } holder)
            return false;
        var corner = holder.Min + (holder.Size * (made.Parent?.Place?.Pivot ?? new Vector2(0.5f))) + place - (area.Size * made.Place!.Pivot);
        return new Rect(corner, area.Size).Overlap(KnownArea.Screen) is { Width: 0 } or { Height: 0 };
    }
}
