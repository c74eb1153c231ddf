using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>Turns its object between two sets of angles in degrees.</summary>
public sealed class TweenRotation : ValueTweener<TweenRotation, Vector3>
{
    /// <summary>Takes the shortest way; otherwise each angle moves by itself, so that full turns are possible.</summary>
    public bool quaternionLerp = true;

    public override Vector3 value
    {
        get => Object.LocalAngles;
        set => Object.LocalAngles = value;
    }

    protected override void OnUpdate(float factor, bool isFinished)
    {
        factor = Math.Clamp(factor, 0, 1);
        if (quaternionLerp)
            Object.LocalRotation = Quaternion.Slerp(Angles.ToRotation(from), Angles.ToRotation(to), factor);
        else
            base.OnUpdate(factor, isFinished);
    }

    protected override Vector3 Between(float factor) => Vector3.Lerp(from, to, factor);
}
