/*
 * Runs a set of tweens together as one animation. OnCreated gathers the wired tweens into an
 * array, and PlayAnim restarts each of them in the direction asked for. Until OnCreated has run
 * the array is empty, so PlayAnim does nothing.
 */
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>The magic circle that opens behind a hero who is shown off.</summary>
public sealed class BackendAnim : Component
{
    [Wired] private TweenAlpha HeroShowBlockTwnA = null!;
    [Wired] private TweenAlpha HeroShowEyesTwnA = null!;
    [Wired] private TweenRotation HeroShowBigEyeTwnR = null!;
    [Wired] private TweenScale HeroShowBigEyeTwnS = null!;
    [Wired] private TweenRotation HeroShowMiddleEyeTwnR = null!;
    [Wired] private TweenScale HeroShowMiddleEyeTwnS = null!;
    [Wired] private TweenAlpha HeroShowBgTwnA = null!;
    [Wired] private TweenScale HeroShowBgTwnS = null!;
    [Wired] private TweenRotation HeroShowCircleTwnR = null!;

    /// <summary>
    /// Typed by the common base, so that one loop drives alpha, scale and rotation; a tween left
    /// out here does not play.
    /// </summary>
    private UITweener[] BGTweens = [];

    public void PlayAnim(bool forward)
    {
        foreach (var tween in BGTweens)
            tween.ResetToPlay(forward);
    }

    protected override void OnCreated() => BGTweens =
    [
        HeroShowBlockTwnA, HeroShowEyesTwnA, HeroShowBigEyeTwnR, HeroShowBigEyeTwnS, HeroShowMiddleEyeTwnR, HeroShowMiddleEyeTwnS,
        HeroShowBgTwnA, HeroShowBgTwnS, HeroShowCircleTwnR,
    ];
}
