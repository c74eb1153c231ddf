namespace Vyr.Engine;

/// <summary>The numbers that a member has in any window that can be used. The check names others, for a slip made them; copies take them all the same.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class UsualAttribute(float least, float most) : Attribute
{
    public float Least { get; } = least;

    public float Most { get; } = most;
}
