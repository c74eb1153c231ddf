/*
 * Carries purchase counters in bulk, in a form IAPShopManagerBase.UpdateData accepts.
 */
using Norv.Network.Protocols;

namespace GameCore.IAPGameCore;

public class M2C_LoadIAPShop : ProtocolBase
{
    public IAPShopData[] Datas = [];
}
