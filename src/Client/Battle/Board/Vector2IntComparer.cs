namespace Assets.Modules.Battle;

/// <summary>Keys maps and sets by cell. Boards are small, so neighbouring cells fall into places of their own.</summary>
public sealed class Vector2IntComparer : IEqualityComparer<GridPos>
{
    public static readonly Vector2IntComparer Instance = new();

    public bool Equals(GridPos a, GridPos b) => a == b;

    public int GetHashCode(GridPos pos) => unchecked(pos.x * 23 + pos.y + 8993);
}
