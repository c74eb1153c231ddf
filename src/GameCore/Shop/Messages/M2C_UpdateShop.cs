/*
 * Carries changes to purchase counters as two lists, deletions and updates.
 */
using Norv.Network.Protocols;

namespace GameCore.ShopGameCore;

public class M2C_UpdateShop : ProtocolBase
{
    public ShopData[] DeleteShops = [];
    public ShopData[] UpdateShops = [];
}
