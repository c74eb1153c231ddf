/*
 * Gives the list of shop pop-up records to IAPShopPopRecordManager.LoadData, which then reports
 * its login data as ready.
 */
using Assets.Modules.IAPShopPopRecord;
using GameCore.IAPGameCore;

namespace Assets.Modules.IAP.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadIAPShopPopRecord>))]
public class M2C_LoadIAPShopPopRecordHandler(IAPShopPopRecordManager records) : ProtocolHandler<M2C_LoadIAPShopPopRecord>
{
    public override void Handle(M2C_LoadIAPShopPopRecord protocol) => records.LoadData(protocol.Datas);
}
