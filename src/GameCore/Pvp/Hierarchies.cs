namespace GameCore.PvpGameCore;

public static class Hierarchies
{
    /// <summary>All members, lowest first.</summary>
    public static IReadOnlyList<Hierarchy> All { get; } = Enum.GetValues<Hierarchy>();
}
