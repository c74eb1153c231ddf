/*
 * Decides whether the pointer can touch a spot at this moment, and returns the point to press or a
 * phrase for the obstacle. A missing, hidden or faded target is ruled out first; then the spot's
 * points are tried in order against what Pointer hits there. Nothing is remembered between calls,
 * so callers ask again as frames pass.
 */
using System.Numerics;
using Vyr.Engine;
using Vyr.Ui;

namespace Client.Tests;

/// <summary>Where the pointer gets at a spot in this frame, or what keeps it from that.</summary>
internal readonly record struct Reach(Vector2 Point, string? Obstacle = null)
{
    private const PointerKind Touches = PointerKind.Press | PointerKind.Click;

    public static Reach Of(Spot spot)
    {
        var target = spot.Target;
        if (WhyUnseen(target) is { } unseen)
            return new(default, unseen);
        Reach? first = null;
        foreach (var point in spot.PointsOf(target!).Where(IsOnScreen))
        {
            var reach = new Reach(point, ObstacleAt(point, target!));
            if (reach.Obstacle == null)
                return reach;
            // Points come middle first, so if none is free, the obstacle nearest the middle of
            // that order is reported.
            first ??= reach;
        }

        return first ?? new(default, "it lies outside the screen");
    }

    public static string? WhyUnseen(SceneObject? target)
    {
        if (target == null)
            return "it is not there";
        // The last inactive one is the outermost: for a hidden button in a hidden window, the
        // window is named.
        if (Upwards(target).LastOrDefault(at => !at.Active) is { } hidden)
            return $"{hidden} is hidden";
        return Upwards(target).FirstOrDefault(at => at.Get<CanvasGroup>() is { IsRunning: true, Alpha: < 0.05f }) is { } faded ? $"{faded} is faded out" : null;
    }

    private static string? ObstacleAt(Vector2 point, SceneObject target)
    {
        if (Pointer.HitAt(point) is not { } hit)
            return "nothing takes the pointer there";
        var taker = Pointer.Nearest(hit, Touches);
        // If the hit is a button's background, a caption inside that button still counts, as both
        // lead to one taker.
        var isSameTaker = taker != null && taker == Pointer.Nearest(target, Touches);
        // A cell stands for whatever is in it, and a caption for its button; a button does not stand for another one on it.
        var isReached = Upwards(hit).Contains(target) ? isSameTaker || target.Get<Control>() == null : isSameTaker && taker!.Get<Control>() != null;
        if (!isReached)
            return $"{hit} lies on top";
        if (hit.GetAbove<SlowPopup>()?.Get<PopupFade>() is { IsShown: false })
            return "its window is still fading in";
        return taker?.Get<Control>() is { CanReact: false } ? $"{taker} is switched off" : null;
    }

    /// <summary>
    /// Zero is the screen's middle: at width 1000, X runs between -500 and 500.
    /// </summary>
    private static bool IsOnScreen(Vector2 point) => MathF.Abs(point.X) < Screen.Size.X / 2 && MathF.Abs(point.Y) < Screen.Size.Y / 2;

    private static IEnumerable<SceneObject> Upwards(SceneObject from)
    {
        for (var at = from; at != null; at = at.Parent)
            yield return at;
    }
}
