/*
 * Writes all four numbers of the keys as the color of a graphic found from the target, replacing
 * what it had.
 */
namespace Vyr.Engine;

internal sealed class ColorTrack(string target, AnimationKeys keys) : AnimationTrack(target)
{
    public override float Length => keys.Length;

    public override void Apply(SceneObject target, float time, RestPose rest)
    {
        if (target.GetBelow<Graphic>(includeInactive: true) is not { } graphic)
            return;
        var color = keys.At(time);
        graphic.Color = new Color(color.X, color.Y, color.Z, color.W);
    }
}
