/*
 * Keys the records by product id alone, leaving AccountId out, so one manager can serve only one
 * player's records. Both updates go through the inherited Set.
 */
namespace GameCore.IAPGameCore;

/// <summary>Which offers a player has been shown.</summary>
public class IAPShopPopRecordManagerBase : UintDataManagerBase<IAPShopPopRecordData>
{
    protected override uint GetUintKey(IAPShopPopRecordData data) => data.IAPId;

    public void UpdateData(IAPShopPopRecordData? data) => Set(data);

    public void UpdateData(IEnumerable<IAPShopPopRecordData?>? datas) => Set(datas);
}
