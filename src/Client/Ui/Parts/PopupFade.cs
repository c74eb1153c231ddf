using System.Collections;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Lets a pop-up appear softly, and leave softly: its object is destroyed at the end.</summary>
public sealed class PopupFade : Component
{
    private const float FadeTime = 0.15f;

    private Routine? _closing;

    public bool IsClosing => _closing is { IsRunning: true };

    /// <summary>Fades out, once, then does the given thing and goes.</summary>
    public void Close(Action? then = null)
    {
        if (!IsClosing)
            _closing = StartRoutine(FadeOut(then));
    }

    protected override void OnCreated() => Object.GetOrAdd<CanvasGroup>().Alpha = 0;

    protected override void OnStart() => TweenAlpha.Begin(Object, FadeTime, 1).ignoreTimeScale = true;

    private IEnumerator FadeOut(Action? then)
    {
        Get<CanvasGroup>()!.IsInteractable = false;
        var fade = TweenAlpha.Begin(Object, FadeTime, 0);
        yield return Wait.While(() => fade.IsRunning);
        then?.Invoke();
        Object.Destroy();
    }
}
