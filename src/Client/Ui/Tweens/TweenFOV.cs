/*
 * Blends linearly between two angles and writes each result to the camera's field of view.
 */
using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>Changes the field of view of its object's camera.</summary>
public sealed class TweenFOV : ValueTweener<TweenFOV, float>
{
    private Camera? mCamera;

    public TweenFOV()
    {
        from = to = 45;
    }

    public override float value
    {
        get => Camera.FieldOfView;
        set => Camera.FieldOfView = value;
    }

    /// <summary>
    /// Found on first use and kept; an object without a camera gets one then.
    /// </summary>
    private Camera Camera => mCamera ??= Object.GetOrAdd<Camera>();

    protected override float Between(float factor) => float.Lerp(from, to, factor);
}
