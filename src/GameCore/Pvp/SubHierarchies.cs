namespace GameCore.PvpGameCore;

public static class SubHierarchies
{
    /// <summary>All members, lowest first.</summary>
    public static IReadOnlyList<SubHierarchy> All { get; } = Enum.GetValues<SubHierarchy>();
}
