/*
 * Lists the summed items of a sweep in rows of ten, sizes the background to them and shows them at
 * once, without the staged entrance of the total view.
 */
using GameCore.BattleGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>Every item that a sweep has brought, in full rows.</summary>
public sealed class TotalSkipResultDetail : SweepDrops
{
    private const int ROW_DROP_OBJ_CNT = 10;
    private const float RowHeight = 85;
    private const float FrameHeight = 146;

    /// <summary>Further rows are scrolled to.</summary>
    private const int MostRowsInSight = 6;

    [Wired] private Button BlockBtn = null!;
    [Wired] private Box BG = null!;
    [Wired] private Button ConfirmBtn = null!;

    public event Action? OnClickConfirm;

    public void SetData(GetItemData[]? getItemDatas, int getCharExp)
    {
        if (getItemDatas == null)
            return;
        var loot = SweepLoot.Sum(getItemDatas, Settings);
        // Rounds up: 23 kinds give (23 + 9) / 10 = 3 rows. Money and unknown items count here but
        // get no icon, so blanks may fill more than the last row's remainder.
        var rows = (loot.Kinds + ROW_DROP_OBJ_CNT - 1) / ROW_DROP_OBJ_CNT;
        // Three rows make 3 * 85 + 146 = 401; from six rows on it stays at 656.
        BG.Size = BG.Size with { Y = (Math.Min(rows, MostRowsInSight) * RowHeight) + FrameHeight };
        Fill(loot, getCharExp, null);
        while (m_SkipDropObjs.Count < rows * ROW_DROP_OBJ_CNT)
            AddIcon().Empty();
        foreach (var icon in m_SkipDropObjs)
            icon.SetShown(true);
    }

    protected override void OnCreated() => BlockBtn.Clicked = ConfirmBtn.Clicked = () => OnClickConfirm?.Invoke();
}
