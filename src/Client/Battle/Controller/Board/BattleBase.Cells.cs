using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>The squares of the board and their highlights.</remarks>
public partial class BattleBase
{
    /// <summary>The pause between the rings of a range that spreads.</summary>
    public static readonly Wait BattleCellShowDelay = Wait.Seconds(Constants.BATTLECELL_SHOW_DUR);

    /// <summary>Row by row.</summary>
    private readonly OrderedDictionary<GridPos, BattleCell> m_BattleCells = new(Vector2IntComparer.Instance);

    /// <summary>Row by row.</summary>
    public IReadOnlyList<BattleCell> AllCells => m_BattleCells.Values;

    /// <summary>The cells under the pointer.</summary>
    public List<BattleCell> m_HoverFloorS { get; } = [];

    public void AddCell(BattleCell cell) => m_BattleCells.Add(cell.m_Pos, cell);

    /// <summary>The cells of a row, by column.</summary>
    public Dictionary<int, BattleCell> GetRowCellS(int y) => AllCells.Where(cell => cell.m_Pos.y == y).ToDictionary(cell => cell.m_Pos.x);

    public BattleCell? GetBattleCell(int x, int y) => GetBattleCell(new GridPos(x, y));

    public BattleCell? GetBattleCell(GridPos pos) => m_BattleCells.GetValueOrDefault(pos);

    public BattleCell? PosToCell(GridPos pos) => GetBattleCell(pos);

    /// <summary>Each cell once; what is off the board is left out.</summary>
    public IEnumerable<BattleCell> PosToCells(IEnumerable<GridPos> positions) => positions.Select(PosToCell).OfType<BattleCell>().Distinct();

    /// <summary>Where a cell lies when the board is drawn flat, as a diamond.</summary>
    public static Vector2 TransPos(int x, int y) => new(BattleCell.FLOOR_WIDTH * (x + y - 1) * 0.5f, BattleCell.FLOOR_HEIGHT * (y - x) * 0.5f);

    /// <inheritdoc cref="BattleCell.ClearCell"/>
    public void ResetCellsStatus(bool bClearContainEdit = true, bool bClearContainFocus = true)
    {
        foreach (var (_, cell) in m_BattleCells)
            cell.ClearCell(bClearContainEdit, bClearContainFocus);
    }

    /// <summary>Lets all focus markers pulse in step.</summary>
    public void ResetAllCellFocus()
    {
        foreach (var (_, cell) in m_BattleCells)
            cell.ResetFocusTween();
    }

    public void SetCellsStatus(IEnumerable<GridPos> positions, SetCellType celltype, bool bShow)
    {
        foreach (var cell in PosToCells(positions))
        {
            switch (celltype)
            {
                case SetCellType.MoveNear or SetCellType.MoveFar:
                    cell.IsMoveFar = bShow && celltype == SetCellType.MoveFar;
                    cell.IsMove = bShow;
                    break;
                case SetCellType.SkillNear or SetCellType.SkillFar:
                    cell.IsSkillFar = bShow && celltype == SetCellType.SkillFar;
                    cell.IsSkill = bShow;
                    break;
                case SetCellType.Atk:
                    cell.IsAtk = bShow;
                    break;
                case SetCellType.Danger:
                    cell.IsEnemyDanger = bShow;
                    break;
                case SetCellType.Dangerest:
                    cell.IsEnemyVeryDanger = bShow;
                    break;
                case SetCellType.Cure:
                    cell.IsCure = bShow;
                    break;
                case SetCellType.CureFar:
                    cell.IsCureFar = bShow;
                    break;
            }
        }
    }

    /// <summary>The form for tools, which mark their selection with <see cref="SetCellType.SkillNear"/>.</summary>
    public void SetCellsStatus(BattleCell[] cells, SetCellType celltype, bool bShow)
    {
        foreach (var cell in cells)
        {
            if (celltype == SetCellType.Danger)
                cell.IsDanger = bShow;
            else if (celltype == SetCellType.SkillNear)
                cell.IsEnemyVeryDanger = bShow;
            else if (celltype == SetCellType.MoveNear)
                cell.IsMove = bShow;
        }
    }
}
