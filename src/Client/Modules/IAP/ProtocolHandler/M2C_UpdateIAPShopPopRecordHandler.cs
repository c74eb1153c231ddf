/*
 * Passes changed pop-up records to IAPShopPopRecordManager, so that ShopNotPop answers by the
 * server's latest state.
 */
using Assets.Modules.IAPShopPopRecord;
using GameCore.IAPGameCore;

namespace Assets.Modules.IAP.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateIAPShopPopRecord>))]
public class M2C_UpdateIAPShopPopRecordHandler(IAPShopPopRecordManager records) : ProtocolHandler<M2C_UpdateIAPShopPopRecord>
{
    public override void Handle(M2C_UpdateIAPShopPopRecord protocol) => records.UpdateData(protocol.Datas);
}
