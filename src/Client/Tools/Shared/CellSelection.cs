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

    public void Click(BattleBase board, BattleCell cell)
    {
        if (Keyboard.IsControlHeld)
        {
            Add([cell]);
        }
        else if (Keyboard.IsShiftHeld && Cells is [.., var last])
        {
            Add(board.AllCells.Where(other => IsBetween(other.m_Pos.x, last.m_Pos.x, cell.m_Pos.x) && IsBetween(other.m_Pos.y, last.m_Pos.y, cell.m_Pos.y)));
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
