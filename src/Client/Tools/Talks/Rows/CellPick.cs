using Assets.Modules.Battle;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>A button that waits for the next click on a cell and then names it, and one that takes the cell away.</summary>
public sealed class CellPick
{
    public const string IdleText = "點擊按鈕", WaitingText = "點擊地圖格子";

    private readonly Button _button;
    private readonly Action<GridPos> _store;

    public CellPick(Button button, Button cancel, Action<GridPos> store)
    {
        (_button, _store, button.Caption) = (button, store, IdleText);
        button.Clicked = () => (IsWaiting, button.Caption) = (true, WaitingText);
        cancel.Clicked = () => Take(GridPos.None);
    }

    public bool IsWaiting { get; private set; }

    public static string Tight(GridPos cell) => $"({cell.x},{cell.y})";

    public static string Spaced(GridPos cell) => $"({cell.x}, {cell.y})";

    public void Take(GridPos cell)
    {
        IsWaiting = false;
        _store(cell);
        Show(cell, Tight);
    }

    public void Show(GridPos cell, Func<GridPos, string> name) =>
        _button.Caption = IsWaiting ? WaitingText : cell.x == -1 || cell.y == -1 ? IdleText : name(cell);
}
