/*
 * Writes a text on each cell for tools: its position, its four ways or its height. SetCellsInfo
 * stores the chosen kind in m_NowCellType, fills the labels and then turns them;
 * UpdateAllCellRotation reads that kind again whenever the angle changes. Only cells that exist at
 * the time are labelled.
 */
using Assets.Modules.Battle;

namespace BattleSpace;

/// <remarks>What tools show on the cells.</remarks>
public partial class BattleBase
{
    public CellInfoType m_NowCellType { get; private set; }

    /// <summary>
    /// Whatever is neither a move nor a jump reads as blocked.
    /// </summary>
    public static string GetCellMoveString(WayType type, bool bShort) => type switch
    {
        WayType.MOVE => bShort ? "M" : "MOVE",
        WayType.JUMP => $"<color=#000088>{(bShort ? "J" : "Jump")}</color>",
        _ => $"<color=#AA0000>{(bShort ? "X" : "NOT")}</color>",
    };

    public void SetCellsInfo(CellInfoType type)
    {
        // Stored first, because the turning at the end depends on it.
        m_NowCellType = type;
        foreach (var cell in AllCells)
        {
            cell.m_CellInfo.Object.Active = type != CellInfoType.None;
            cell.m_CellInfo.Content = m_BattleMap.GetBattlePoint(cell.m_Pos) is { } point ? LabelOf(point, type) : "";
        }
        UpdateAllCellRotation(m_CameraRotationType);
    }

    /// <summary>Positions turn with the camera; ways must keep pointing at the sides that they mean.</summary>
    public void UpdateAllCellRotation(CameraRote type)
    {
        foreach (var cell in AllCells)
            cell.m_CellInfo.Object.LocalAngles = (m_NowCellType == CellInfoType.Pos ? type : CameraRote._0).LabelAngles();
    }

    public void ChangeAllCellSettingForEditor(bool editor)
    {
        foreach (var cell in AllCells)
            cell.SetEditor(editor);
        // Clears the highlights but spares those of editing.
        ResetCellsStatus(bClearContainEdit: false);
    }

    private static string LabelOf(BattlePoint point, CellInfoType type)
    {
        // With Up MOVE, Right JUMP, Left blocked and Down MOVE, the label reads "M J" above "X M".
        // Height is blue where one can move and red where not.
        string Way(Point4Way way) => GetCellMoveString(point[way], bShort: true);
        return type switch
        {
            CellInfoType.Pos => $"({point})",
            CellInfoType.FourWay => $"{Way(Point4Way.Up)} {Way(Point4Way.Right)}\n{Way(Point4Way.Left)} {Way(Point4Way.Down)}",
            CellInfoType.Height => $"<color=#{(point.canMove ? "000088" : "FF0000")}>{point.GetPointLayer()}</color>",
            _ => "",
        };
    }
}
