/*
 * Passes the tweened number to the target slider; without one, reads give 0 and writes do nothing.
 */
using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>Moves a slider or bar.</summary>
public sealed class TweenSlider : FloatTweener<Slider>
{
    public override float value
    {
        get => mTarget?.Value ?? 0;
        set
        {
            if (mTarget is { } slider)
                slider.Value = value;
        }
    }
}
