using Vyr.Engine;

namespace Vyr.Hub;

/// <summary>What the page buttons and the strips at the sides do, which depends on the page that is shown.</summary>
internal interface IScrollStatus
{
    /// <param name="side">The side whose button or strip is pulled.</param>
    void OnBeginDrag(PageSide side, PointerEvent e);

    void OnDrag(PageSide side, PointerEvent e);

    void OnEndDrag(PageSide side, PointerEvent e);

    /// <param name="arrived">Runs once when the other page is there.</param>
    void OnDoMove(PageSide side, Action? arrived);
}
