namespace Vyr.Engine;

/// <summary>How some bones and slots of a skeleton change over some seconds.</summary>
internal sealed class SkeletonClip(string name)
{
    public enum Property
    {
        Move,
        Turn,
        Scale,
        Alpha,
        Color,
    }

    public string Name { get; } = name;

    public float Length { get; set; }

    /// <summary>The target is a bone; for alpha and colour, a slot.</summary>
    public List<(int Target, Property Property, AnimationKeys Keys)> Changes { get; } = [];

    public List<(int Slot, (float Time, Sprite? Sprite)[] Keys)> Pictures { get; } = [];
}
