/*
 * Asks the player to confirm an automatic level-up, showing both levels, the experience items used
 * and any experience lost. The longer SetData builds on the shorter one and adds gold and
 * materials. The OK button closes the window with the caller's action, the cancel button without
 * it.
 */
using GameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>Asks before a unit is levelled up automatically: from where to where, and what it takes.</summary>
[Window("GUI/Hero/AutoLvUpWnd")]
public sealed class AutoLvUpWnd : Popup
{
    private const uint TitleString = 1591;
    private const uint WithCostsTitleString = 1592;
    private const uint OverflowString = 1596;

    [Wired] private Text Title = null!;
    [Wired] private DigitImages LvFromArea = null!;
    [Wired] private DigitImages LvToArea = null!;
    [Wired] private CellGroup ExpItemsArea = null!;
    [Wired] private SceneObject MatArea = null!;
    [Wired] private CellGroup MatItemsArea = null!;
    [Wired] private SceneObject MoneyArea = null!;
    [Wired] private Text MoneyBeforeText = null!;
    [Wired] private Text MoneyAfterText = null!;
    [Wired] private Text ExpOverTip = null!;
    [Wired] private Button OKClickBtn = null!;
    [Wired] private Button CancelBtn = null!;

    /// <param name="OverExp">The experience that would be lost.</param>
    public void SetData(int LvBefore, int LvAfter, long OverExp, IReadOnlyList<ItemCnt> CostExpItems, Action okFunc)
    {
        Title.Content = Settings.GetString(TitleString);
        LvFromArea.Show(LvBefore);
        LvToArea.Show(LvAfter);
        // The tip appears from 1 lost point upwards; at 0 its text is still set, but hidden.
        ExpOverTip.Object.Active = OverExp >= 1;
        ExpOverTip.Content = Settings.Strings.Format(OverflowString, OverExp);
        ShowItems(ExpItemsArea, CostExpItems);
        OKClickBtn.Clicked = () => Close(okFunc);
    }

    /// <summary>The same for levels that cost gold and materials as well.</summary>
    public void SetData(
        int LvBefore, int LvAfter, long OverExp, long MoneyBefore, long MoneyAfter,
        IReadOnlyList<ItemCnt> CostExpItems, IReadOnlyList<ItemCnt> CostMatItems, Action okFunc)
    {
        // Has to come first: the shorter form writes its own title, which the next line replaces.
        SetData(LvBefore, LvAfter, OverExp, CostExpItems, okFunc);
        Title.Content = Settings.GetString(WithCostsTitleString);
        // The shorter form touches neither this area nor MatArea, so they keep whatever state they
        // had there.
        MoneyArea.Active = true;
        MoneyBeforeText.Content = MoneyBefore.ToString("N0");
        MoneyAfterText.Content = MoneyAfter.ToString("N0");
        // An empty list hides the whole area, heading and all that lies in it.
        MatArea.Active = CostMatItems.Count > 0;
        ShowItems(MatItemsArea, CostMatItems);
    }

    protected override void OnCreated() => CancelBtn.Clicked = Close;

    /// <summary>
    /// Items without a setting are dropped before any cell is made, so each cell's own lookup of
    /// the same id finds one. The areas may therefore show fewer cells than the lists have entries.
    /// </summary>
    private static void ShowItems(CellGroup cells, IReadOnlyList<ItemCnt> items) => cells.Show<ItemObj, ItemCnt>(
        [.. items.Where(item => Settings.Items.Find(item.uItemID) != null)],
        (cell, item) => cell.SetData(Settings.Items.Find(item.uItemID), (int)item.Num));
}
