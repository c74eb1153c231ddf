using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>
/// What the pointer does on the cells and beside them, passed on as events. The click that ends a drag comes before the end
/// of the drag and is swallowed, as is the second half of a double click on what lay above the board.
/// </remarks>
public partial class BattleBase
{
    /// <summary>The board is being dragged; the next click is not meant.</summary>
    public bool m_IsDraging { get; set; }

    public void ClickbattleCell(BattleCell cell)
    {
        if (!SwallowClick())
            OnClickbattleCell?.Invoke(cell);
    }

    public void LongPressBattleCell(BattleCell cell) => OnLongPressBattleCell?.Invoke(cell);

    public void HoverbattleCell(BattleCell cell, bool state)
    {
        if (IsDeploying && !CheckIsPlayerBirthCell(cell) && !CheckIsEnemyBirthCell(cell))
            return;
        if (!state)
            m_HoverFloorS.Remove(cell);
        else if (!m_HoverFloorS.Contains(cell))
            m_HoverFloorS.Add(cell);
        cell.IsHover = state;
    }

    public void PressbattleCell(BattleCell cell, bool state)
    {
        if (!IsDeploying)
            OnPressbattleCell?.Invoke(cell, state);
    }

    public void DragbattleCell(Vector2 delta)
    {
        m_IsDraging = true;
        OnDragbattleCell?.Invoke(delta);
    }

    public void DragOverbattleCell(BattleCell cell) => m_IsDraging = false;

    public void DragOverbattleCell(Battle3DMap? map) => OnDragOverbattleCell?.Invoke(map);

    public void OnDragDelegate(PointerEvent data) => DragbattleCell(data.Movement / BattleCell.DragDivisor);

    public void OnEndDragDelegate(PointerEvent data)
    {
        m_IsDraging = false;
        OnDragOverbattleCell?.Invoke(null);
    }

    public void OnScrollDelegate(PointerEvent data) => ScrollbattleCell(data.Notches);

    public void OnClickDelegate(PointerEvent data)
    {
        if ((!m_IsAutoMode || IsDeploying) && !SwallowClick())
            OnClickLowerBox?.Invoke();
    }

    /// <summary>A figure hides the cells behind it, so the board moves and zooms under it as well. In deployment, placed members are carried instead.</summary>
    private void ListenTo(BattleUnit unit)
    {
        unit.OnClick += BattleUnitClickForPrepare;
        unit.OnDraging += (_, position) =>
        {
            if (IsCarried())
                OnBattleUnitDraging?.Invoke(unit, position);
        };
        unit.OnDragEnd += (_, position) =>
        {
            if (IsCarried())
                OnBattleUnitDragEnd?.Invoke(unit, position);
        };
        unit.Pointer.Scrolled = OnScrollDelegate;
        unit.Pointer.Dragged += e =>
        {
            if (!IsCarried())
                OnDragDelegate(e);
        };
        unit.Pointer.DragEnded += _ => m_IsDraging = false;

        bool IsCarried() => IsDeploying && BirthCellOf(unit) != null;
    }

    private void BattleUnitClickForPrepare(BattleUnit unit)
    {
        if (!SwallowClick())
            OnBattleUnitClickForPrepare?.Invoke(unit);
    }

    private bool SwallowClick()
    {
        var wasDragging = m_IsDraging;
        m_IsDraging = false;
        return wasDragging || Pointer.IsStrayClick;
    }
}
