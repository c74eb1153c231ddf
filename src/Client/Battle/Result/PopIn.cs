using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>Base of what waits unseen until its owner lets it fade in and grow.</summary>
public abstract class PopIn : GameComponent
{
    protected static readonly Vector3 Collapsed = new(0, 0, 1);

    [Wired(".")] private TweenAlpha TwnA = null!;
    [Wired(".")] private TweenScale TwnS = null!;

    public void TweenAlpha(float from, float to, float duration) => TwnA.PlayOnce(from, to, duration);

    public void TweenScale(Vector3 from, Vector3 to, float duration) => TwnS.PlayOnce(from, to, duration);

    public void SkipTweenAlpha(float value) => TwnA.StopAt(value);

    public void SkipTweenScale(Vector3 value) => TwnS.StopAt(value);

    /// <summary>Fades in and grows from nothing.</summary>
    public virtual void Appear(float duration)
    {
        TweenAlpha(0, 1, duration);
        TweenScale(Collapsed, Vector3.One, duration);
    }

    /// <summary>Is there in full, or not at all, at once.</summary>
    public void SetShown(bool isShown)
    {
        SkipTweenAlpha(isShown ? 1 : 0);
        SkipTweenScale(isShown ? Vector3.One : Collapsed);
    }

    protected void StopTweens() => TwnA.Enabled = TwnS.Enabled = false;
}
