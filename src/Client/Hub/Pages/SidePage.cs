using System.Numerics;
using Vyr.Engine;

namespace Vyr.Hub;

/// <summary>
/// A page that slides over the map from its side. Its window is there only while the page is shown. Hidden, its edge
/// still shows at the side of the screen.
/// </summary>
internal sealed class SidePage(PageSide side, TweenPosition tween, SceneObject area, Template window)
{
    // Past the middle by a hair, so that no gap shows at the side that it came from.
    private const float RestingPlace = 5;

    public PageSide Side { get; } = side;

    public TweenPosition Tween { get; } = tween;

    /// <summary>How far away it hides.</summary>
    public float Width { get; set; }

    /// <summary>Units in a second.</summary>
    public float Speed => 2 * Width;

    public float Hidden => (int)Side * Width;

    public float Shown => (int)Side * RestingPlace;

    public SceneObject? Window { get; private set; }

    public float X
    {
        set => Tween.Object.LocalPosition = new Vector3(value, 0, 0);
    }

    /// <summary>Puts the page where another one's edge stays in sight above it.</summary>
    public void GoBelow(SidePage other)
    {
        var (own, its) = (Tween.Object.SiblingIndex, other.Tween.Object.SiblingIndex);
        if (own > its)
            Tween.Object.SiblingIndex = its;
    }

    public void Open()
    {
        if (!Window.Alive())
            Window = window.Copy(area);
    }

    public void Close()
    {
        area.DestroyChildren();
        Window = null;
    }

    /// <summary>Slides from one place to another, and then runs the action once.</summary>
    public void Slide(float from, float to, Action? end = null)
    {
        // A page that windows have switched off would never arrive.
        Tween.Object.Active = true;
        (Tween.from, Tween.to) = (new Vector3(from, 0, 0), new Vector3(to, 0, 0));
        Tween.duration = Math.Abs(to - from) / Speed;
        if (end != null)
            Tween.AddOnFinishedRunOnce(_ => end());
        Tween.ResetToPlay();
    }
}
