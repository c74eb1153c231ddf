/*
 * Carries a list of purchase counters, empty rather than null until filled.
 */
using Norv.Network.Protocols;

namespace GameCore.ShopGameCore;

public class M2C_LoadShop : ProtocolBase
{
    public ShopData[] ShopDatas = [];
}
