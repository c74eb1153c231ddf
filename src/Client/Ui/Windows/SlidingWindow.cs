using System.Collections;
using Vyr.Engine;
using Vyr.Hub;

namespace Vyr.Ui;

/// <summary>Base of map windows whose parts slide in when they are shown, and out again before the next window comes.</summary>
public abstract class SlidingWindow : MapWindow
{
    private Routine? _slide;
    private bool _isOut;

    /// <summary>What slides; all of it at once.</summary>
    protected abstract UITweener[] Slides { get; }

    protected bool IsLeaving => _isOut && _slide is { IsRunning: true };

    /// <summary>Slides out, hides, and then goes on. What is pressed meanwhile doesn't count.</summary>
    public void Hide(Action then) => Leave(() =>
    {
        Object.Active = false;
        then();
    });

    /// <summary>Slides out and then goes on. What is pressed meanwhile doesn't count.</summary>
    protected void Leave(Action then)
    {
        if (IsLeaving)
            return;
        _slide?.Stop();
        _slide = StartRoutine(ShowAni(false, then));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _slide = StartRoutine(ShowAni(true));
    }

    private IEnumerator ShowAni(bool forward, Action? onPlayEnd = null)
    {
        var isThereAlready = _isOut == !forward;
        _isOut = !forward;
        if (HasWayBack)
            TopStatusBar.Instance.OrNone()?.ShowReturnBtn(forward);
        if (forward || !isThereAlready)
        {
            foreach (var slide in Slides)
                slide.ResetToPlay(forward);
            yield return Wait.While(() => Slides.Any(slide => slide.IsRunning));
        }

        onPlayEnd?.Invoke();
    }
}
