using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>Plays all tweens on its object and below it that carry its number, at each activation and on request.</summary>
public sealed class TweenGroup : Component
{
    public int tweenGroup;

    /// <summary>Whether an activation starts them from the beginning instead of where they stand.</summary>
    public bool ReplayOnEnable;

    public bool PlayForward = true;

    /// <summary>The tweens that it plays; none without a number.</summary>
    public IEnumerable<UITweener> Tweens =>
        tweenGroup == 0 ? [] : Object.GetAllBelow<UITweener>().Where(tween => tween.tweenGroup == tweenGroup);

    public void Play(bool forward = true) => Each(tween => tween.Play(forward));

    public void ResetToBeginning(bool forward = true) => Each(tween => tween.ResetToBeginning(forward));

    public void ResetToPlay(bool forward = true) => Each(tween => tween.ResetToPlay(forward));

    protected override void OnEnabled()
    {
        if (ReplayOnEnable)
            ResetToPlay(PlayForward);
        else
            Play(PlayForward);
    }

    private void Each(Action<UITweener> action)
    {
        foreach (var tween in Tweens.ToList())
            action(tween);
    }
}
