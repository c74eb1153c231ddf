/*
 * Writes the blended number to the CanvasGroup on its own object, which is looked up at first use
 * and then kept.
 */
using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>Fades the canvas group of its object.</summary>
public sealed class TweenAlpha : ValueTweener<TweenAlpha, float>
{
    private CanvasGroup? mCG;

    public TweenAlpha()
    {
        from = to = 1;
    }

    public override float value
    {
        // Without a group this reads as 1 and writing does nothing.
        get => Group?.Alpha ?? 1;
        set
        {
            if (Group is { } group)
                group.Alpha = value;
        }
    }

    private CanvasGroup? Group => mCG ??= Get<CanvasGroup>();

    protected override float Between(float factor) => float.Lerp(from, to, Math.Clamp(factor, 0, 1));
}
