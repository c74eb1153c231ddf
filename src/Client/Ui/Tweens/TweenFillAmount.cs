/*
 * Passes the tweened number to the target image; without one, reads give 0 and writes do nothing.
 */
using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>Fills an image.</summary>
public sealed class TweenFillAmount : FloatTweener<Image>
{
    public override float value
    {
        get => mTarget?.FillAmount ?? 0;
        set
        {
            if (mTarget is { } image)
                image.FillAmount = value;
        }
    }
}
