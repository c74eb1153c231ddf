/*
 * Fills a confirmation panel with the levels before and after, the items to be used and the
 * experience that would be lost. The caller passes everything in through SetData, including the
 * action to run. OKClickBtn hands that action to the fade's Close, while BlockBtn and CancelBtn
 * close without it.
 */
using GameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>Asks before a unit is levelled up automatically: from where to where, and what it takes.</summary>
public sealed class AutoLvUpWnd : GameComponent
{
    private const uint TitleString = 1591;
    private const uint OverflowString = 1596;

    [Wired] private Text Title = null!;
    [Wired] private DigitImages LvFromArea = null!;
    [Wired] private DigitImages LvToArea = null!;
    [Wired] private CellGroup ExpItemsArea = null!;
    [Wired] private Text ExpOverTip = null!;
    [Wired] private Button BlockBtn = null!;
    [Wired] private Button OKClickBtn = null!;
    [Wired] private Button CancelBtn = null!;
    [Wired(".")] private PopupFade Fade = null!;

    /// <param name="OverExp">The experience that would be lost.</param>
    public void SetData(int LvBefore, int LvAfter, long OverExp, IReadOnlyList<ItemCnt> CostExpItems, Action okFunc)
    {
        var settings = Settings;
        Title.Content = settings.GetString(TitleString);
        LvFromArea.Show(LvBefore);
        LvToArea.Show(LvAfter);
        // With nothing to lose the text is emptied, as it may still hold the warning of an earlier
        // call.
        ExpOverTip.Content = OverExp >= 1 ? settings.Strings.Format(OverflowString, OverExp) : "";
        // Items without a setting are dropped here, so no cell is filled with a null setting.
        ExpItemsArea.Show<ItemObj, ItemCnt>(
            [.. CostExpItems.Where(item => settings.Items.Find(item.uItemID) != null)],
            (cell, item) => cell.SetData(settings.Items.Find(item.uItemID), (int)item.Num));
        OKClickBtn.Clicked = () => Fade.Close(okFunc);
    }

    protected override void OnCreated() => BlockBtn.Clicked = CancelBtn.Clicked = () => Fade.Close();
}
