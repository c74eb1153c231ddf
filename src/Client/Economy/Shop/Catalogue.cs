using Assets.Modules.IAPShop;
using Assets.Modules.Maps;
using GameCore;
using GameCore.IAPGameCore;

namespace Vyr.Economy;

/// <summary>What is sold for real money, in the order in which shops list it.</summary>
internal static class Catalogue
{
    /// <summary>Stands for no limit, and for what the player has never bought.</summary>
    private const uint Many = 99;

    public static IAPSetting[] GetProducts()
    {
        var (shops, now) = (GData.Instance.GetRequiredService<IAPShopManager>(), GData.Instance.GetRequiredService<ServerTimeManager>().ServerTime);
        var (platform, map) = (GData.Instance.GetRequiredService<ShopOption>().IAPPlatform, GData.Instance.GetRequiredService<MapManager>());
        return
        [
            .. GData.Instance.GetRequiredService<GameSettingContext>().IAPs.Where(product => product.IsSale(platform, now, map))
                .OrderByDescending(product => shops.GetCanBuyAmount(product, now, Many))
                .ThenByDescending(product => product.Order).ThenBy(product => product.GroupId),
        ];
    }

    public static void Buy(IAPSetting product) => GData.Instance.GetRequiredService<IAPShopManager>().BuyShop(product);
}
