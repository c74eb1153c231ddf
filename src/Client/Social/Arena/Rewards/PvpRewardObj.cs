/*
 * Fills one tier's cell: icon, name, requirement, and a row of rewards with captions. Rewards for
 * reaching the tier come first and those for the season's end follow in the same row of cells.
 */
using GameCore;
using GameCore.PvpGameCore;
using MapSpace;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>A tier: what it takes, what reaching it pays, and what it pays when a season ends.</summary>
public sealed class PvpRewardObj : GameComponent
{
    private const uint HonorString = 8289;
    private const uint PlaceString = 8290;
    private const int MostAchieveRewards = 2;

    [Wired] private Image HierarchyIcon = null!;
    [Wired] private Text HierarchyMetalName = null!;
    [Wired] private Text NeedPoint = null!;
    [Wired] private DropItemObj[] RewardObj = null!;

    /// <summary>Below each of the cells.</summary>
    [Wired] private Text[] RewardKind = null!;

    /// <summary>
    /// Both captions are read while SetData runs, so they must be set before it; a later change
    /// does not reach the cells.
    /// </summary>
    public string AchieveCaption { get; set; } = "";
    public string SettlementCaption { get; set; } = "";

    public void SetData(MonsterPvpHierarchyRewardSetting tier)
    {
        HierarchyIcon.Load(tier.IconPath());
        HierarchyMetalName.Content = tier.Name;
        (NeedPoint.Content, NeedPoint.Color) = tier.Rank is [.., var last]
            ? (Settings.Format(PlaceString, last), StyleSheet.Current.ColorOf("honor-won"))
            : (Settings.Format(HonorString, Settings.CalcTotalHonor(0, tier.hierarchy, tier.subHierarchy) + Settings.SysVal.MonsterPvp.DefaultHonor), Color.White);
        // At most two achievement rewards are taken. Settlement rewards are dropped when their
        // item is unknown, so they leave no gap.
        var rewards = tier.AchieveRewards.Take(MostAchieveRewards).Select(item => (Item: item, Caption: AchieveCaption))
            .Concat(tier.SettlementRewards.Where(item => Settings.Items.Find(item.uItemID) != null).Select(item => (Item: item, Caption: SettlementCaption))).ToList();
        // The number of cells limits what is shown, and RewardKind needs a text for each. With one
        // achievement and two settlement rewards, cells 0 to 2 are filled; cells past the end get
        // no item, a count of 0 and no caption.
        foreach (var (i, cell) in RewardObj.Index())
        {
            var (item, caption) = rewards.ElementAtOrDefault(i);
            cell.SetData(item == null ? null : Settings.Items.Find(item.uItemID), item?.Num ?? 0);
            cell.OfferTip(bLeft: false);
            RewardKind[i].Content = caption ?? "";
        }
    }
}
