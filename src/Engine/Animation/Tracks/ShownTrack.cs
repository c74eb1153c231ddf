namespace Vyr.Engine;

/// <summary>Switches the object on (1) and off (0).</summary>
internal sealed class ShownTrack(string target, AnimationKeys keys) : AnimationTrack(target)
{
    public override float Length => keys.Length;

    public override void Apply(SceneObject target, float time, RestPose rest) => target.Active = keys.At(time).X >= 0.5f;
}
