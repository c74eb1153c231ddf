/*
 * Turns the target about z, starting from the rotation that its rest pose remembers.
 */
using System.Numerics;

namespace Vyr.Engine;

/// <summary>Turns the object from how it stands, counter-clockwise in degrees.</summary>
internal sealed class TurnTrack(string target, AnimationKeys keys) : AnimationTrack(target)
{
    public override float Length => keys.Length;

    public override void Apply(SceneObject target, float time, RestPose rest)
    {
        var turn = Angles.ToRotation(new Vector3(0, 0, keys.At(time).X));
        // Starting from the rest instead of the current rotation keeps the turn from adding up
        // with each call.
        var standing = rest.Find(target.LocalRotation.AsVector4()).AsQuaternion();
        target.LocalRotation = rest.Pose((standing * turn).AsVector4()).AsQuaternion();
    }
}
