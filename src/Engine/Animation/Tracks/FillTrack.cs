/*
 * Sets an image's fill amount from the first number of the keys; a target without an image stays
 * as it is.
 */
namespace Vyr.Engine;

/// <summary>The share of an image that shows.</summary>
internal sealed class FillTrack(string target, AnimationKeys keys) : AnimationTrack(target)
{
    public override float Length => keys.Length;

    public override void Apply(SceneObject target, float time, RestPose rest)
    {
        if (target.Get<Image>() is { } image)
            image.FillAmount = keys.At(time).X;
    }
}
