/*
 * Carries shown-offer records in the same form as M2C_LoadIAPShopPopRecord.
 */
using Norv.Network.Protocols;

namespace GameCore.IAPGameCore;

public class M2C_UpdateIAPShopPopRecord : ProtocolBase
{
    public IAPShopPopRecordData[] Datas = [];
}
