/*
 * Fills the board with one cell for each square of the map and wires the cells and the backdrop to
 * the pointer. RebuildWorld makes the cells and then poses their holders, while SetBattleCells
 * only remakes the cells; both go through BuildCells, which throws the old ones away.
 * SetBattleInfo comes before RebuildWorld, which reads the area offset from it. Being iterators,
 * these coroutines do nothing until they are run.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>The board is built from <see cref="m_BattleMap"/>; tools do it again and again.</remarks>
public partial class BattleBase
{
    private const string Battle3DMapPath = "Assets/Bundles/GUI/Battle/Battle3DMap";
    private const float LowerColliderDistance = 25;

    /// <summary>Lays the board flat, with -z upwards.</summary>
    private static readonly Vector3 BoardAngles = new(90, -90, 90);

    public BattleInfo? m_InfoData { get; private set; }

    public Battle3DMap? m_aBattle3DMap { get; private set; }

    /// <summary>
    /// Cleared before it is filled, so that no camera lock of an earlier stage stays behind.
    /// </summary>
    public void SetBattleInfo(BattleInfo infoData)
    {
        m_InfoData = infoData;
        m_CameraLocks.Clear();
        m_CameraLocks.AddRange(infoData.LockRotes);
    }

    public IEnumerator RebuildWorld(bool editor)
    {
        BuildCells(editor);
        m_AreaOffset.LocalPosition = m_InfoData is { } info ? new Vector3(info.CellOffsetX, info.CellOffsetY, info.CellOffsetZ) : default;
        m_Cells.WorldAngles = m_BHerosObj.WorldAngles = m_BFloorObjsObj.WorldAngles = BoardAngles;
        // Handlers are assigned, not added, so rebuilding again doesn't make one gesture count
        // twice.
        var pointer = m_LowerColider.GetOrAdd<PointerEvents>();
        (pointer.Dragged, pointer.DragEnded, pointer.Scrolled, pointer.Clicked) = (OnDragDelegate, OnEndDragDelegate, OnScrollDelegate, OnClickDelegate);
        m_LowerColider.LocalPosition = m_BCamera.Object.Forward * LowerColliderDistance;
        CheckMapObjAlpha();
        yield break;
    }

    public IEnumerator SetBattleCells(bool editor)
    {
        BuildCells(editor);
        yield break;
    }

    /// <summary>High cells are drawn, and hit, above low ones. In this order drawing has nothing to sort.</summary>
    public void SortCells()
    {
        // As -z points upwards, the highest cell has the smallest Z: of 0, -0.5 and -1 the last is
        // moved last and ends up on top. Equal heights keep their row order.
        foreach (var cell in AllCells.OrderByDescending(cell => cell.Object.LocalPosition.Z))
            cell.Object.SetLastSibling();
    }

    public bool CheckCellAllLockForAir(BattleCell cell) => m_BattleMap.IsShutOff(cell.m_Pos);

    /// <summary>For scenes that bring no scenery of their own.</summary>
    public IEnumerator Load3DPrefab(string name)
    {
        if (m_aBattle3DMap == null)
        {
            var load = Asset.LoadAsync<Template>(Battle3DMapPath);
            yield return load;
            // Asked again after the wait, since another call may have made the map meanwhile. If
            // loading gives nothing, the field stays null and no scenery follows.
            m_aBattle3DMap ??= load.Result?.Copy(m_BBackgrounds3D).Get<Battle3DMap>();
        }
        if (m_aBattle3DMap != null)
            yield return m_aBattle3DMap.Load3DMap($"{name}/{name}");
    }

    private void BuildCells(bool editor)
    {
        // All three must be emptied: adding a position twice would throw, and the hover list would
        // keep destroyed cells.
        m_Cells.DestroyChildren();
        m_BattleCells.Clear();
        m_HoverFloorS.Clear();
        // Positions count from 1 up to and including the size. A 3 by 2 map gives (1,1), (2,1),
        // (3,1), (1,2) and so on, which is the row order that AllCells promises.
        for (var y = 1; y <= MapSize.y; y++)
        {
            for (var x = 1; x <= MapSize.x; x++)
                AddCell(MakeCell(x, y, editor));
        }
        SortCells();
    }

    private BattleCell MakeCell(int x, int y, bool editor)
    {
        var cell = BattleCellPrefab.Copy<BattleCell>(m_Cells);
        cell.Object.Name = $"Cell({x},{y})";
        cell.Init(x, y, editor, m_BCamera, BattleSquareAtlas);
        cell.TurnFocusArrow(m_CameraRotationType.ArrowAngles());
        cell.OnClickFloor += ClickbattleCell;
        cell.OnHoverFloor += HoverbattleCell;
        cell.OnDragFloor += DragbattleCell;
        cell.OnDragOverFloor += DragOverbattleCell;
        cell.OnScrollFloor += ScrollbattleCell;
        // Looked up at each call, so it follows units that move or fall.
        cell.IsTaken = () => GetAliveBattleUnitByPos(cell.m_Pos) != null;
        cell.OnLongPressFloor += LongPressBattleCell;
        if (m_BattleMap.GetBattlePoint(x, y) is { } point)
        {
            cell.m_AllLock = CheckCellAllLockForAir(cell);
            cell.IsLock = !point.canMove;
            cell.IsHide = point.m_PointHide;
            cell.Object.LocalAngles = point.m_PointRV3;
            // Only Z comes from the map; X and Y stay as they are.
            cell.Object.LocalPosition = cell.Object.LocalPosition with { Z = point.m_PointHeight };
        }
        return cell;
    }
}
