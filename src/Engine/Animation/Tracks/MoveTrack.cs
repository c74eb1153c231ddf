using System.Numerics;

namespace Vyr.Engine;

/// <summary>Moves the object away from where it stands.</summary>
internal sealed class MoveTrack(string target, AnimationKeys keys) : AnimationTrack(target)
{
    public override float Length => keys.Length;

    public override void Apply(SceneObject target, float time, RestPose rest)
    {
        var move = keys.At(time);
        // A box keeps to its anchors when the window changes; the place that follows from them does not.
        if (target.Box is { } box)
        {
            var placed = rest.Pose(rest.Find(new Vector4(box.AnchoredPosition, 0, 0)) + move with { Z = 0 });
            box.AnchoredPosition = new Vector2(placed.X, placed.Y);
            return;
        }

        target.LocalPosition = rest.Pose(rest.Find(new Vector4(target.LocalPosition, 0)) + move).AsVector3();
    }
}
