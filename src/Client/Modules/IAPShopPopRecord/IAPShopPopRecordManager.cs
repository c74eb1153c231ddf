/*
 * Keeps the records of shops that have popped up, loaded for the login.
 */
using Assets.Modules.Characters;
using GameCore.IAPGameCore;

namespace Assets.Modules.IAPShopPopRecord;

[AutoInject]
public class IAPShopPopRecordManager(Network network) : IAPShopPopRecordManagerBase, ILoginDataWaitable
{
    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<IAPShopPopRecordData>? datas)
    {
        base.LoadData(datas);
        LoginDataReady = true;
    }

    public void SendPopRecord(IEnumerable<uint> iapIds) => network.SendProtocol(new C2M_UpdateIAPShopPopRecord { IAPIds = [.. iapIds] });

    /// <summary>
    /// SendPopRecord stores nothing here, so this stays true until the server has sent a record for
    /// the shop.
    /// </summary>
    public bool ShopNotPop(uint shopId) => !TryGet(shopId, out _);
}
