/*
 * Blends linearly between two sizes and writes each result to the camera on the same object.
 */
using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>Changes how much its object's orthographic camera sees.</summary>
public sealed class TweenOrthoSize : ValueTweener<TweenOrthoSize, float>
{
    private Camera? mCamera;

    public TweenOrthoSize()
    {
        from = to = 1;
    }

    public override float value
    {
        get => Camera.Size;
        set => Camera.Size = value;
    }

    /// <summary>
    /// Looked up once, at the first read or write, which adds a camera if there is none.
    /// </summary>
    private Camera Camera => mCamera ??= Object.GetOrAdd<Camera>();

    protected override float Between(float factor) => float.Lerp(from, to, factor);
}
