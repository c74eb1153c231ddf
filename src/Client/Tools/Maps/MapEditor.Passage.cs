/*
 * Edits who may enter the selected cells and by which of four ways each can be left. A handler
 * usually takes the next value from the last selected cell and hands a per-cell change to
 * EditCells, which applies it to the whole selection and then refreshes the board, the land and
 * the panel. Lock and hide state is held twice, on the BattleCell and on its BattlePoint, so an
 * edit has to write both.
 */
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>Who can stand on the selected cells, and how they are left.</remarks>
public sealed partial class MapEditor
{
    private static readonly Color PlainColor = Color.Parse("#3C3232");

    [Wired] private Button m_CellSetMove = null!, m_CellSetHide = null!, m_SetCell4WaySameBtn = null!, m_AutoSet4WayBtn = null!;
    [Wired] private DirectionButtons m_CellTo = null!;

    /// <summary>A way that is edited changes the neighbour's way back too.</summary>
    private bool m_AutoCorrectionMode = true;

    /// <summary>
    /// Stored as two flags on the cell: Open clears IsLock and m_AllLock, GroundLocked sets IsLock
    /// alone, AllLocked sets both.
    /// </summary>
    private enum Passage
    {
        Open,
        GroundLocked,
        AllLocked,
    }

    /// <summary>
    /// Builds a new array in the order of MoveDirects.All, so that order has to match the one in
    /// which the ways are read back.
    /// </summary>
    private static void SetWay(BattlePoint point, MoveDirect side, WayType way) =>
        point.m_Point4WayType = [.. MoveDirects.All.Select(direct => direct == side ? way : point[direct.ToWay()])];

    private static void SetAllWays(BattlePoint point, WayType way) => point.m_Point4WayType = [way, way, way, way];

    private static void Show(Button button, (string Caption, Color Color) look) => (button.Caption, button.Get<Image>()!.Color) = look;

    private void SetUpPassage()
    {
        (m_CellSetMove.Clicked, m_CellSetHide.Clicked, m_CellTo.Clicked) = (OnClickMove, OnClickCellHide, Change4WayType);
        (m_SetCell4WaySameBtn.Clicked, m_AutoSet4WayBtn.Clicked) = (onClick4WaySameBtn, onClickAutoSet4WayBtn);
    }

    private void ShowPassage(BattleCell cell, BattlePoint point)
    {
        m_CellTo.Show(side => BattleBase.GetCellMoveString(point[side.ToWay()], bShort: false));
        Show(m_CellSetMove, !cell.IsLock ? ("陸空可走", PlainColor) : cell.m_AllLock ? ("陸空禁止", Color.Parse("#FF0000")) : ("陸軍禁止", Color.Parse("#2800FF")));
        Show(m_CellSetHide, cell.IsHide ? ("不可選取", Color.Parse("#FF3232")) : ("可選取", PlainColor));
    }

    /// <summary>Changes each selected cell in turn, then brings all up to date that shows them.</summary>
    private void EditCells(Action<BattleCell, BattlePoint> edit)
    {
        if (Board is not { } board || m_FocusCells.Count == 0)
            return;
        // Each selected cell must have a point on the map, since the edit gets it without a null
        // check.
        m_FocusCells.ForEach(cell => edit(cell, PointAt(cell.m_Pos)!));
        board.SortCells();
        board.SetCellsInfo(board.m_NowCellType);
        RegrowLand(board);
        ShowLastCell();
        UpdateCellState();
    }

    private void OnClickMove()
    {
        if (m_FocusCells is not [.., var last])
            return;
        // The last cell sets the goal for all: if it is open and another is fully locked, both end
        // up GroundLocked.
        var next = !last.IsLock ? Passage.GroundLocked : last.m_AllLock ? Passage.Open : Passage.AllLocked;
        EditCells((cell, point) => SetCellMove(cell, point, next));
    }

    private void SetCellMove(BattleCell cell, BattlePoint point, Passage passage)
    {
        point.m_PointType = passage == Passage.Open ? PointType.NORMAL : PointType.LOCK;
        (cell.m_AllLock, cell.IsLock) = (passage == Passage.AllLocked, passage != Passage.Open);
        // Those who fly still cross such a cell, so its ways stay as they are.
        if (passage == Passage.GroundLocked)
            return;
        var way = passage == Passage.Open ? WayType.MOVE : WayType.CANTMOVE;
        SetAllWays(point, way);
        foreach (var side in MoveDirects.All)
        {
            var neighbour = m_battleBase!.GetBattleCell(cell.m_Pos + side.ToStep());
            // A way in would open a closed neighbour to those who fly.
            if (passage == Passage.Open && neighbour is { IsLock: true, m_AllLock: true })
            {
                // Takes back the MOVE that SetAllWays just gave this side. If two closed
                // neighbours A and B are opened together, A is done first and keeps its way to B
                // shut; then B finds A open, and SetWayBack opens A's way to B.
                SetWay(point, side, WayType.CANTMOVE);
                continue;
            }

            SetWayBack(cell, side, way);
            // The neighbour's own lock may depend on the way just changed, so it is worked out
            // again. Beyond the edge there is no neighbour, and the check isn't run.
            neighbour?.m_AllLock = m_battleBase.CheckCellAllLockForAir(neighbour);
        }
    }

    private void SetWayBack(BattleCell cell, MoveDirect side, WayType way)
    {
        // The way back is the direction whose step cancels this one. At the edge of the map there
        // is no point, and nothing is written.
        if (PointAt(cell.m_Pos + side.ToStep()) is { } neighbour)
            SetWay(neighbour, MoveDirects.All.First(back => back.ToStep() + side.ToStep() == default), way);
    }

    private void Change4WayType(MoveDirect side)
    {
        if (m_FocusCells is not [.., var last])
            return;
        // Goes round from MOVE to JUMP to CANTMOVE and back, starting from the last cell, whose
        // result all the others take.
        var next = PointAt(last.m_Pos)![side.ToWay()] switch { WayType.MOVE => WayType.JUMP, WayType.JUMP => WayType.CANTMOVE, _ => WayType.MOVE };
        EditCells((cell, point) =>
        {
            SetWay(point, side, next);
            if (m_AutoCorrectionMode)
                SetWayBack(cell, side, next);
        });
    }

    /// <summary>Each cell takes its most frequent way on all sides; of two, the freer one.</summary>
    private void onClick4WaySameBtn() =>
        EditCells((_, point) => SetAllWays(point, Enum.GetValues<WayType>().MaxBy(way => point.m_Point4WayType.Count(own => own == way))));

    /// <summary>
    /// Counts only for single ways set through Change4WayType; SetCellMove writes the ways back in
    /// either mode.
    /// </summary>
    private void onClickAutoSet4WayBtn()
    {
        m_AutoCorrectionMode = !m_AutoCorrectionMode;
        Show(m_AutoSet4WayBtn, m_AutoCorrectionMode ? ("On", Color.White) : ("Off", new Color(0.5f, 0.5f, 0.5f)));
    }

    /// <summary>
    /// Each cell flips its own state, so a mixed selection stays mixed: hidden and visible become
    /// visible and hidden. The cell copies the point's new value.
    /// </summary>
    private void OnClickCellHide() => EditCells((cell, point) => cell.IsHide = point.m_PointHide = !point.m_PointHide);
}
