using System.Numerics;

namespace Vyr.Ui.Tweens;

/// <summary>Moves its object, in its parent's space or the world's. Curves may overshoot.</summary>
public sealed class TweenPosition : ValueTweener<TweenPosition, Vector3>
{
    public bool worldSpace;

    public override Vector3 value
    {
        get => worldSpace ? Object.Position : Object.LocalPosition;
        set
        {
            if (worldSpace)
                Object.Position = value;
            else
                Object.LocalPosition = value;
        }
    }

    protected override Vector3 Between(float factor) => Vector3.Lerp(from, to, factor);
}
