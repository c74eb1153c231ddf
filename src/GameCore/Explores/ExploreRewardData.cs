/*
 * Pairs an exploration with the items it brought.
 */
using GameCore.ItemsGameCore;
using Norv.Network.Protocols;

namespace GameCore.ExploresGameCore;

public class ExploreRewardData : ProtocolBase
{
    public ExploreData? exploreData;
    public ItemData[] rewards = [];

    public ExploreRewardData()
    {
    }

    /// <summary>
    /// Keeps both references, so later changes to the array show here too.
    /// </summary>
    public ExploreRewardData(ExploreData exploreData, ItemData[] rewards)
    {
        this.exploreData = exploreData;
        this.rewards = rewards;
    }
}
