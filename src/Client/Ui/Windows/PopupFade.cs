using System.Collections;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>The coming and going of a <see cref="Popup"/>'s picture, whose object is destroyed at the end.</summary>
public sealed class PopupFade : Component
{
    private Routine? _fade;
    private bool _isClosing;

    public float Seconds { get; set; } = 0.15f;

    public bool IsShown => Group.Alpha >= 1;

    private CanvasGroup Group => Object.GetOrAdd<CanvasGroup>();

    /// <summary>Fades in anew, from nothing, and then does the given thing.</summary>
    public void Appear(Action? then = null)
    {
        if (_isClosing)
            return;
        _fade?.Stop();
        Group.Alpha = 0;
        _fade = StartRoutine(FadeIn(then));
    }

    /// <summary>Fades out, once, then goes and does the given thing.</summary>
    public void Close(Action? then = null)
    {
        if (_isClosing)
            return;
        _isClosing = true;
        _fade?.Stop();
        Group.IsInteractable = false;
        // It must end even if what lies above is switched off meanwhile.
        Routine.StartFree(FadeOut(then));
    }

    protected override void OnCreated() => Group.Alpha = 0;

    protected override void OnEnabled()
    {
        if (!_isClosing)
            _fade = StartRoutine(FadeTo(1));
    }

    private IEnumerator FadeIn(Action? then)
    {
        yield return FadeTo(1);
        then?.Invoke();
    }

    private IEnumerator FadeOut(Action? then)
    {
        yield return FadeTo(0);
        // Gone with its scene, where the action has nothing left to do.
        if (!this.Alive())
            yield break;
        Object.Destroy();
        then?.Invoke();
    }

    private IEnumerator FadeTo(float alpha)
    {
        var group = Group;
        while (group.Alive() && group.Alpha != alpha)
        {
            yield return null;
            var step = Clock.UnscaledDelta / Seconds;
            group.Alpha = Math.Clamp(alpha, group.Alpha - step, group.Alpha + step);
        }
    }
}
