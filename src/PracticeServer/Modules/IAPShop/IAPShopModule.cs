using GameCore.IAPGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.IAPShop;

/// <summary>Offers for real money. Nothing can be bought here; the server only remembers what was shown.</summary>
public class IAPShopModule(GameSettingContext settings) : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
    [
        new M2C_LoadIAPShop { Datas = [.. player.IAPShops.GetAll()] },
        new M2C_LoadIAPShopPopRecord { Datas = [.. player.IAPShopPopRecords.GetAll()] },
    ];

    public M2C_UpdateIAPShopPopRecord Remember(C2M_UpdateIAPShopPopRecord request, Player player)
    {
        IAPShopPopRecordData[] shown =
        [
            .. (request.IAPIds ?? []).Distinct().Where(id => settings.IAPs.Find(id) != null)
                .Select(id => new IAPShopPopRecordData { AccountId = player.Id, IAPId = id }),
        ];
        player.IAPShopPopRecords.UpdateData(shown);
        return new() { Datas = shown };
    }
}
