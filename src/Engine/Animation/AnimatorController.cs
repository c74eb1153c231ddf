namespace Vyr.Engine;

/// <summary>What an animator plays: clips, and the states and changes that lead from one to the next.</summary>
public sealed class AnimatorController(string name)
{
    public string Name { get; } = name;

    public override string ToString() => Name;
}
