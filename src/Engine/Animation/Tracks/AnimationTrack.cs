namespace Vyr.Engine;

/// <summary>One property of one object over the time of a clip.</summary>
/// <param name="target">The object's path below the animator's; "." is that itself.</param>
internal abstract class AnimationTrack(string target)
{
    public string Target { get; } = target;

    /// <summary>Where its last key lies, in seconds.</summary>
    public abstract float Length { get; }

    public abstract void Apply(SceneObject target, float time, RestPose rest);
}
