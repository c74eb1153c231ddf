/*
 * Blends the local scale linearly, axis by axis.
 */
using System.Numerics;

namespace Vyr.Ui.Tweens;

/// <summary>Grows or shrinks its object. Curves may overshoot.</summary>
public sealed class TweenScale : ValueTweener<TweenScale, Vector3>
{
    public TweenScale()
    {
        // The default would be zero, so a tween with unset ends would shrink its object to
        // nothing.
        from = to = Vector3.One;
    }

    public override Vector3 value
    {
        get => Object.LocalScale;
        set => Object.LocalScale = value;
    }

    protected override Vector3 Between(float factor) => Vector3.Lerp(from, to, factor);
}
