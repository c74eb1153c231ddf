using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>The cells that a tool acts on, in the order of their clicks: Control adds one, Shift a rectangle.</summary>
public sealed class CellSelection
{
    public List<BattleCell> Cells { get; } = [];

    /// <summary>A second click on the only cell has switched its highlight off.</summary>
    public bool bClearMode { get; private set; }

    /// <summary>The cells between two corners, column by column.</summary>
    public static IEnumerable<BattleCell> Rectangle(BattleBase board, GridPos one, GridPos other) =>
        board.AllCells.Where(cell => IsBetween(cell.m_Pos.x, one.x, other.x) && IsBetween(cell.m_Pos.y, one.y, other.y)).OrderBy(cell => cell.m_Pos.x);

    public void Click(BattleBase board, BattleCell cell)
    {
        if (Keyboard.IsControlHeld)
        {
            Add([cell]);
        }
        else if (Keyboard.IsShiftHeld && Cells is [.., var last])
        {
            Add(Rectangle(board, last.m_Pos, cell.m_Pos));
        }
        else
        {
            bClearMode = !bClearMode && Cells is [var only] && only == cell;
            Cells.Clear();
            Cells.Add(cell);
        }

        board.ResetCellsStatus();
        if (!bClearMode)
            board.SetCellsStatus(Cells.Select(chosen => chosen.m_Pos), BattleBase.SetCellType.SkillNear, true);
    }

    private static bool IsBetween(int value, int one, int other) => value >= Math.Min(one, other) && value <= Math.Max(one, other);

    private void Add(IEnumerable<BattleCell> cells)
    {
        bClearMode = false;
        Cells.AddRange([.. cells.Except(Cells)]);
    }
}
