/*
 * Keeps the list of selected cells, which floor clicks and arrow keys change, and describes one of
 * them in the panel. Both end in Select, which adds cells, fills the panel and has UpdateCellState
 * mark the board afresh. W, A, S and D leave the selection alone and change a way of its cells.
 */
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>The cells that edits act on, and the panel that shows the last of them.</remarks>
public sealed partial class MapEditor
{
    // By MoveDirect.
    private static readonly Key[] ArrowKeys = [Key.Up, Key.Down, Key.Left, Key.Right];

    private static readonly (Key Key, MoveDirect Side)[] WayKeys =
        [(Key.W, MoveDirect.UP), (Key.A, MoveDirect.LEFT), (Key.S, MoveDirect.DOWN), (Key.D, MoveDirect.RIGHT)];

    [Wired] private Text SelectionText = null!;

    /// <summary>In the order of their last clicks.</summary>
    private readonly List<BattleCell> m_FocusCells = [];

    /// <summary>The last letter went down with Control, as to select all of a text. Either of the two may go up first.</summary>
    private bool _isShortcut;

    private BattlePoint? PointAt(GridPos pos) => m_battleBase?.m_BattleMap.GetBattlePoint(pos);

    private void ClearSelection()
    {
        m_FocusCells.Clear();
        SelectionText.Content = "No cell";
    }

    /// <summary>
    /// Control adds one cell and a plain click selects it alone. Shift adds what is not yet
    /// selected in the rectangle from the last cell to this one, and does nothing while the
    /// selection is empty.
    /// </summary>
    private void ClickFloor(BattleCell cell)
    {
        EngineLog.Info($"ClickFloor : {cell.m_Pos}");
        if (Keyboard.IsControlHeld)
        {
            // Taken out first so that it isn't listed twice and becomes the last: with A, B, C
            // selected, a Control click on A gives B, C, A.
            m_FocusCells.Remove(cell);
            Select([cell], cell);
        }
        else if (!Keyboard.IsShiftHeld)
            SelectAlone(cell);
        else if (m_FocusCells is [.., var last])
            Select([.. CellSelection.Rectangle(m_battleBase!, last.m_Pos, cell.m_Pos).Except(m_FocusCells)], cell);
    }

    private void ReadCellKeys()
    {
        if (Array.Exists(WayKeys, way => Keyboard.WasPressed(way.Key)))
            _isShortcut = Keyboard.Entries[^1].HasControl;
        // Keys act when released. The index is cast to a MoveDirect, so ArrowKeys must keep that
        // order; an arrow goes before a letter released in the same frame.
        if (Array.FindIndex(ArrowKeys, Keyboard.WasReleased) is >= 0 and var arrow)
            InputKeyArrow((MoveDirect)arrow);
        else if (!_isShortcut && Array.FindIndex(WayKeys, way => Keyboard.WasReleased(way.Key)) is >= 0 and var letter)
            Change4WayType(WayKeys[letter].Side);
    }

    /// <summary>
    /// Needs a selected cell, which OnUpdate checks before it reads keys. At the edge there is no
    /// next cell and the selection stays.
    /// </summary>
    private void InputKeyArrow(MoveDirect direct)
    {
        if (m_battleBase?.GetBattleCell(m_FocusCells[^1].m_Pos + direct.ToStep()) is { } next)
            SelectAlone(next);
    }

    private void SelectAlone(BattleCell cell)
    {
        m_FocusCells.Clear();
        Select([cell], cell);
    }

    private void Select(BattleCell[] more, BattleCell shown)
    {
        m_FocusCells.AddRange(more);
        ShowCellInfo(shown);
        UpdateCellState();
    }

    private void UpdateCellState()
    {
        if (Board is not { } board)
            return;
        // The marks are built anew each time, so the reset has to come before the others are set.
        board.ResetCellsStatus();
        if (m_IsStageMode)
        {
            UpdateBirthPosData(board);
            ShowEventCells(board);
        }

        UpdateFigures(board);
        board.SetCellsStatus(m_FocusCells.ToArray(), BattleBase.SetCellType.SkillNear, true);
        ShowWarnings();
    }

    private void ShowLastCell()
    {
        if (m_FocusCells is [.., var last])
            ShowCellInfo(last);
    }

    private void ShowCellInfo(BattleCell cell)
    {
        if (PointAt(cell.m_Pos) is not { } point)
        {
            EngineLog.Info($"battlePoint null  {cell.m_Pos}");
            return;
        }

        SelectionText.Content = $"Cell ({point})" + (m_FocusCells.Count > 1 ? $" and {m_FocusCells.Count - 1} more" : "");
        ShowShape(cell);
        ShowPassage(cell, point);
        ShowBirth(BirthAt(cell));
        if (EventAt(cell) is { } boardEvent)
            ShowEvent(boardEvent);
    }
}
