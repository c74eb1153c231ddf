using GameCore.IAPGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.IAPShop;

/// <summary>Offers for real money: the server remembers which were shown, and what <see cref="ProductDesk"/> gave.</summary>
public class IAPShopModule(GameSettingContext settings, ProductDesk products) : Module
{
    public override void BeginDay(Player player)
    {
        // Older cards end at midnight, within the last day that they pay for.
        foreach (var taken in player.IAPShops.GetAll(taken => taken.ExpireTime > products.StartOfDay(player.Now)))
            products.GiveDaily(player, taken);
    }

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
