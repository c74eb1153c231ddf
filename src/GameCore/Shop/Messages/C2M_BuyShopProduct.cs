using Norv.Network.Protocols;

namespace GameCore.ShopGameCore;

public class C2M_BuyShopProduct : ProtocolBase
{
    public uint ShopXid;
    public int BuyNum;

    /// <summary>The new name, when the product renames a guild.</summary>
    public string? StringValue;
}
