/*
 * Carries shown-offer records in bulk, in a form IAPShopPopRecordManagerBase.UpdateData accepts.
 */
using Norv.Network.Protocols;

namespace GameCore.IAPGameCore;

public class M2C_LoadIAPShopPopRecord : ProtocolBase
{
    public IAPShopPopRecordData[] Datas = [];
}
