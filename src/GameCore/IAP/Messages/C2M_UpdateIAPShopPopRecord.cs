using Norv.Network.Protocols;

namespace GameCore.IAPGameCore;

/// <summary>Names the products whose offers have just been shown.</summary>
public class C2M_UpdateIAPShopPopRecord : ProtocolBase
{
    public uint[] IAPIds = [];
}
