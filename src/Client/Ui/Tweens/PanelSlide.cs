using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>
/// Lets a part of a window slide out to the side and in again, fading as it goes. The part must stand free, not in a row or
/// column. While it leaves it can't be pressed, since what it shows is no longer true.
/// </summary>
public sealed class PanelSlide : Component
{
    private const float InTime = 0.2f;
    private const float OutTime = 0.12f;
    private const float Way = 60;

    /// <summary>0 when it is gone, 1 at its place.</summary>
    private float _shown = 1;

    private float _offset;

    /// <summary>What comes when it is gone; only while it leaves.</summary>
    private Action? _then;

    public bool IsLeaving => _then != null;

    /// <summary>On its way out or in. Where one change must end before the next begins, a press doesn't count meanwhile.</summary>
    public bool IsMoving => IsLeaving || _shown < 1;

    public static PanelSlide Of(SceneObject part) => part.GetOrAdd<PanelSlide>();

    public void In()
    {
        _then = null;
        Place(IsRunning ? 0 : 1);
    }

    /// <summary>The last call wins. Nothing follows if the part is hidden on the way.</summary>
    /// <param name="then">Has to hide the part or bring it in again. Runs at once for a part that can't be seen.</param>
    public void Out(Action then)
    {
        if (IsRunning)
            _then = then;
        else
            then();
        Place(_shown);
    }

    /// <summary>Changes what the part shows while it is out of sight.</summary>
    public void Swap(Action change) => Out(() =>
    {
        change();
        In();
    });

    protected override void OnCreated() => Object.GetOrAdd<CanvasGroup>();

    protected override void OnUpdate()
    {
        if (_then is not { } then)
        {
            if (_shown < 1)
                Place(Math.Min(_shown + (Clock.Delta / InTime), 1));
            return;
        }

        Place(Math.Max(_shown - (Clock.Delta / OutTime), 0));
        if (_shown > 0)
            return;
        _then = null;
        then();
    }

    protected override void OnDisabled()
    {
        _then = null;
        Place(1);
    }

    private void Place(float shown)
    {
        var offset = Way * (1 - shown) * (1 - shown);
        Box.AnchoredPosition += new Vector2(offset - _offset, 0);
        (_shown, _offset) = (shown, offset);
        if (Get<CanvasGroup>() is { } group)
            (group.Alpha, group.BlocksPointer) = (shown, !IsLeaving);
    }
}
