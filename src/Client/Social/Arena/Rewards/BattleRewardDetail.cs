using GameCore.PvpGameCore;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>The tiers that honor leads to, highest first, with what they pay.</summary>
public sealed class BattleRewardDetail : GameComponent
{
    [Wired] private ListView Scroller = null!;

    public void SetData()
    {
        var tiers = Settings.MonsterPvpHierarchyRewards.Where(row => row.subHierarchy != SubHierarchy.Rank).OrderByDescending(row => row.Index).ToList();
        Scroller.Show<PvpRewardObj>(tiers.Count, (cell, index) => cell.SetData(tiers[index]));
    }
}
