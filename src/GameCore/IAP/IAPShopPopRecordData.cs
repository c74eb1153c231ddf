using Norv.Network.Protocols;

namespace GameCore.IAPGameCore;

/// <summary>A product whose offer the player has been shown.</summary>
public class IAPShopPopRecordData : ProtocolBase
{
    public Guid AccountId;
    public uint IAPId;
}
