/*
 * Answers a request to collect rewards with an outcome code, and with the exploration and its
 * items once rewardData is set.
 */
using Norv.Network.Protocols;

namespace GameCore.ExploresGameCore;

public class M2C_CheckExploreFinish : ProtocolBase
{
    public enum Result : byte
    {
        SUCCESS = 0,
        ExploreDataError = 1,
        ExploreNotFinish = 2,
        ReWardItemDataError = 3,
        SaveGetItemFaulted = 4,
    }

    /// <summary>A <see cref="Result"/>.</summary>
    public byte result;

    public ExploreRewardData? rewardData;
}
