using System.Collections;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>One of the two faces of <see cref="GuildWnd"/>. Its parts slide in when it is shown, and out before the window goes.</summary>
public abstract class GuildWndPage : GuildPart
{
    [Wired] private TweenPosition[] Slides = null!;

    private Routine? _leaving;

    protected bool IsLeaving => _leaving is { IsRunning: true };

    public void Leave(Action then)
    {
        if (!IsLeaving)
            _leaving = StartRoutine(SlideOut(then));
    }

    protected override void OnEnabled() => Slide(true);

    private void Slide(bool forward)
    {
        foreach (var slide in Slides)
            slide.ResetToPlay(forward);
    }

    private IEnumerator SlideOut(Action then)
    {
        Slide(false);
        yield return Wait.While(() => Slides.Any(slide => slide.IsRunning));
        then();
    }
}
