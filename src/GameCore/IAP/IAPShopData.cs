using Norv.Network.Protocols;

namespace GameCore.IAPGameCore;

/// <summary>How often a player has taken a product.</summary>
public class IAPShopData : ProtocolBase
{
    public Guid AccountId;
    public uint IAPId;

    /// <summary>Taken in the limit window that <see cref="LastBuyTime"/> lies in.</summary>
    public uint Amount;

    public DateTime LastBuyTime;
    public DateTime ExpireTime;
    public DateTime GetDailyGiftTime;

    /// <summary>Whether a period card has ended, or ends within the given days.</summary>
    public bool AgainBuy(DateTime nowTime, uint beforeDays) => ExpireTime - nowTime <= TimeSpan.FromDays(beforeDays);
}
