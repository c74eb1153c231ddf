namespace Vyr.Engine;

internal sealed class AnimatorState(string name)
{
    public string Name { get; } = name;

    public AnimationClip Clip { get; } = new(name);

    public float Speed { get; set; } = 1;

    /// <summary>The first that applies is taken.</summary>
    public List<AnimatorChange> Changes { get; } = [];
}
