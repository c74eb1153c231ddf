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
    private const uint OverflowString = 1596;

    [Wired] private Text Title = null!;
    [Wired] private DigitImages LvFromArea = null!;
    [Wired] private DigitImages LvToArea = null!;
    [Wired] private CellGroup ExpItemsArea = null!;
    [Wired] private Text ExpOverTip = null!;
    [Wired] private Button OKClickBtn = null!;
    [Wired] private Button CancelBtn = null!;

    /// <param name="OverExp">The experience that would be lost.</param>
    public void SetData(int LvBefore, int LvAfter, long OverExp, IReadOnlyList<ItemCnt> CostExpItems, Action okFunc)
    {
        Title.Content = Settings.GetString(TitleString);
        LvFromArea.Show(LvBefore);
        LvToArea.Show(LvAfter);
        ExpOverTip.Content = OverExp >= 1 ? Settings.Strings.Format(OverflowString, OverExp) : "";
        ExpItemsArea.Show<ItemObj, ItemCnt>(
            [.. CostExpItems.Where(item => Settings.Items.Find(item.uItemID) != null)],
            (cell, item) => cell.SetData(Settings.Items.Find(item.uItemID), (int)item.Num));
        OKClickBtn.Clicked = () => Close(okFunc);
    }

    protected override void OnCreated() => CancelBtn.Clicked = Close;
}
