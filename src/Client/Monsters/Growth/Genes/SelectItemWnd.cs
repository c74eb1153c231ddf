/*
 * Lists items in a grid and hands one to OnClickItemObj. UpdatePage sorts and lays out the list,
 * Fill draws each cell, and Touch records the choice in _touched and slides in its details. The
 * sort buttons change _options and then run UpdatePage again on the same items, which also drops
 * the choice.
 */
using Assets.Modules.Setting;
using GameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;
using static Vyr.Ui.SortExtensions;

namespace MonsterSpace;

/// <summary>Lets the player choose one of some items. It is sorted as the backpack is.</summary>
[Window("GUI/Monster/SelectItemWnd")]
public sealed class SelectItemWnd : Popup
{
    private const uint SortString = 1540;
    private const uint AscendingString = 1541;
    private const uint DescendingString = 1542;
    private const uint FirstOrderString = 2211;
    private const int LeastRows = 5;

    [Wired] private ListView Scroller = null!;
    [Wired] private Text Count = null!;
    [Wired] private SceneObject NoItemWarning = null!;
    [Wired] private SceneObject Hint = null!;
    [Wired] private Button SortBtn = null!;
    [Wired] private Button DirectionBtn = null!;
    [Wired] private SceneObject DirectionArrow = null!;
    [Wired] private SceneObject DetailArea = null!;
    [Wired] private ItemObj ItemIcon = null!;
    [Wired] private Text ItemName = null!;
    [Wired] private Text ItemDesc = null!;
    [Wired] private Button SelectBtn = null!;
    [Wired("CloseBtn")] private Button CancelBtn = null!;

    /// <summary>
    /// This is the player's own settings object where there is one, so a changed sort order is
    /// written straight into it. Otherwise the new object serves this window alone.
    /// </summary>
    private readonly CommonSettingInfo _options = Service<PlayerSetting>().CommonSetting ?? new();
    private List<ItemData> AllItems = [];
    private ItemData? _touched;

    /// <summary>Gets the chosen item, as the window closes.</summary>
    public Action<ItemData>? OnClickItemObj { get; set; }

    public void UpdatePage(IEnumerable<ItemData> items)
    {
        // A copy is sorted, so the caller's collection keeps its order, and SortAgain can pass
        // AllItems back in.
        AllItems = [.. items];
        var isAscending = _options.ItemSortUp;
        SortItem(AllItems, Settings, (ItemSortType)_options.ItemSortType, isAscending);
        SortBtn.Caption = Settings.Strings.Format(SortString, Settings.GetString(FirstOrderString + (uint)_options.ItemSortType));
        DirectionBtn.Caption = Settings.GetString(isAscending ? AscendingString : DescendingString);
        DirectionArrow.LocalScale = new(1, isAscending ? -1 : 1, 1);
        Count.Content = $"{AllItems.Count}";
        NoItemWarning.Active = AllItems.Count == 0;
        Hint.Active = AllItems.Count > 0;
        _touched = null;
        DetailArea.Active = false;
        // Rounds up to full rows, with five at least. With 4 columns, 21 items give (21 + 3) / 4 =
        // 6 rows and 24 cells, while no items give 5 rows of empty cells. Cells past the last item
        // get null.
        var rows = Math.Max((AllItems.Count + Scroller.Columns - 1) / Scroller.Columns, LeastRows);
        Scroller.Show<ItemObj>(rows * Scroller.Columns, (cell, i) => Fill(cell, AllItems.ElementAtOrDefault(i)));
    }

    protected override void OnCreated()
    {
        CancelBtn.Clicked = Close;
        SortBtn.Clicked = () =>
        {
            // The remainder leads from the last sort type back to 0.
            _options.ItemSortType = (_options.ItemSortType + 1) % ItemSortTypes.Count;
            SortAgain();
        };
        DirectionBtn.Clicked = () =>
        {
            _options.ItemSortUp = !_options.ItemSortUp;
            SortAgain();
        };
        SelectBtn.Clicked = () =>
        {
            OnClickItemObj?.Invoke(_touched!);
            Close();
        };
    }

    private void SortAgain() => PanelSlide.Of(Scroller.Object).Swap(() => UpdatePage(AllItems));

    private void Fill(ItemObj cell, ItemData? item)
    {
        // The cell is cleared first, as item may be null and what it showed before must not
        // remain.
        cell.Empty();
        cell.SetData(item);
        cell.ResetChoice(item != null && item == _touched);
        cell.m_ClickAction = _ => Touch(item);
    }

    private void Touch(ItemData? item)
    {
        // Ignores a second touch of the same item, an empty cell, and an item without a settings
        // row, so the details have a row to show.
        if (item == _touched || item?.GetSetting(Settings) is not { } row)
            return;
        // Set before the refresh, because Fill compares each item with it to mark the chosen cell.
        _touched = item;
        Hint.Active = false;
        Scroller.Refresh();
        PanelSlide.Of(DetailArea).Swap(() =>
        {
            DetailArea.Active = true;
            ItemIcon.SetData(item);
            ItemName.Content = row.ItemName;
            ItemDesc.Content = row.ItemDesc;
        });
    }
}
