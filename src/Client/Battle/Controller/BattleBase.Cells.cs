/*
 * Keeps the board's cells by position: AddCell takes one cell per position and throws on a second,
 * while a lookup where no cell lies gives null.
 */
using Assets.Modules.Battle;

namespace BattleSpace;

/// <remarks>The squares of the board, as they are shown.</remarks>
public partial class BattleBase
{
    private readonly Dictionary<GridPos, BattleCell> m_BattleCells = new(Vector2IntComparer.Instance);

    public void AddCell(BattleCell cell) => m_BattleCells.Add(cell.m_Pos, cell);

    public BattleCell? GetBattleCell(int x, int y) => GetBattleCell(new GridPos(x, y));

    public BattleCell? GetBattleCell(GridPos pos) => m_BattleCells.GetValueOrDefault(pos);
}
