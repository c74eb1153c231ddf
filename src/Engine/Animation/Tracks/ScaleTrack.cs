using System.Numerics;

namespace Vyr.Engine;

/// <summary>Makes the object larger or smaller than it is; mirrored ones stay mirrored.</summary>
internal sealed class ScaleTrack(string target, AnimationKeys keys) : AnimationTrack(target)
{
    public override float Length => keys.Length;

    public override void Apply(SceneObject target, float time, RestPose rest) =>
        target.LocalScale = rest.Pose(rest.Find(new Vector4(target.LocalScale, 0)) * keys.At(time)).AsVector3();
}
