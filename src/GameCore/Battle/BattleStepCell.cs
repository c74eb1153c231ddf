namespace GameCore.BattleGameCore;

/// <summary>A cell of the battle grid.</summary>
public readonly record struct BattleStepCell(int x, int y)
{
    public override int GetHashCode() => x.GetHashCode() ^ (y.GetHashCode() << 2);

    public override string ToString() => $"({x}, {y})";
}
