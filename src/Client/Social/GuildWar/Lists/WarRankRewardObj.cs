/*
 * Fills one row of the rank rewards with its place text and item cells.
 */
using GameCore;
using GameCore.GuildsGameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>The prize of a place, or of a range of places.</summary>
public sealed class WarRankRewardObj : GameComponent
{
    private const uint PlaceString = 4312;

    [Wired] private Text TotalRank = null!;
    [Wired] private CellGroup ItemArea = null!;

    public void SetData(WarRankRewardSetting reward)
    {
        // A range from 5 to 10 reads "5~10", while one from 4 to 4 reads just "4".
        TotalRank.Content = Settings.Format(PlaceString, reward.StartRank == reward.EndRank ? $"{reward.StartRank}" : $"{reward.StartRank}~{reward.EndRank}");
        // Items unknown to the settings are filtered out first, so they leave no empty cell and
        // the lookup below finds its item.
        ItemArea.Show<ItemObj, ItemCnt>(
            [.. reward.ItemCnts.Where(item => Settings.Items.Find(item.uItemID) != null)],
            (cell, item) => cell.SetData(Settings.Items.Find(item.uItemID), (int)item.Num, doTip: true, amountTransToK: true));
    }
}
