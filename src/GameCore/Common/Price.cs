namespace GameCore;

/// <summary>What a step of growing costs. The rules quote it: the server charges it, and the window shows it.</summary>
/// <param name="ItemId">The material; 0 for none.</param>
public readonly record struct Price(long Money, uint ItemId = 0, uint Count = 0)
{
    /// <summary>The hero whose fragments are the material, for which soul coins can stand in; else 0.</summary>
    public uint FragsOf { get; init; }

    /// <summary>The skill group whose fragments are the material; else 0.</summary>
    public uint SkillFragsOf { get; init; }
}
