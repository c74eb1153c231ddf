namespace Vyr.Engine;

/// <summary>Lets the object shine through: in a canvas with all below it, in the world by itself.</summary>
internal sealed class AlphaTrack(string target, AnimationKeys keys) : AnimationTrack(target)
{
    public override float Length => keys.Length;

    public override void Apply(SceneObject target, float time, RestPose rest)
    {
        var alpha = keys.At(time).X;
        if (target.Box != null)
            target.GetOrAdd<CanvasGroup>().Alpha = alpha;
        else if (target.GetBelow<Graphic>(includeInactive: true) is { } graphic)
            graphic.Color = graphic.Color.WithAlpha(alpha);
    }
}
