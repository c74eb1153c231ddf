using Assets.Modules.Coins;
using Assets.Modules.Items;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using ItemSpace;
using static GameCore.ItemsGameCore.ItemDefine;

namespace Vyr.Economy;

/// <summary>What a shop row costs: the picture, the name and the player's balance of its currency.</summary>
public static class ShopExtensions
{
    private const uint PointString = 200;
    private const uint ChargePointString = 201;
    private const uint MoneyString = 203;

    public static string CoinPicPath(this ShopSetting shop, GameSettingContext settings) => shop.CoinItem(settings)?.IconPath() ?? "";

    public static string CoinTitle(this ShopSetting shop, GameSettingContext settings) => shop.CoinType switch
    {
        CurrencyType.Point => settings.GetString(PointString),
        CurrencyType.ChargePoint => settings.GetString(ChargePointString),
        CurrencyType.Money => settings.GetString(MoneyString),
        CurrencyType.EventCoin => shop.CoinItem(settings)?.ItemName ?? "",
        _ => "",
    };

    /// <summary>What the player has of the currency. Coins of the arena and the guild count as none here.</summary>
    public static int BeforeCoin(this ShopSetting shop)
    {
        var coins = GData.Instance.GetRequiredService<CoinManager>();
        return shop.CoinType switch
        {
            CurrencyType.Point => coins.TotalHavePoint,
            CurrencyType.ChargePoint => coins.Point,
            CurrencyType.Money => coins.Money,
            CurrencyType.EventCoin => GData.Instance.GetRequiredService<ItemManager>().GetItemCount(shop.EventItemId),
            _ => 0,
        };
    }

    /// <summary>The item whose picture stands for the currency.</summary>
    private static ItemSetting? CoinItem(this ShopSetting shop, GameSettingContext settings) => shop.CoinType switch
    {
        CurrencyType.Point or CurrencyType.ChargePoint => settings.Items.Find((uint)ItemID.Point),
        CurrencyType.Money => settings.Items.Find((uint)ItemID.Money),
        CurrencyType.PvPCoin => settings.Items.Find((uint)ItemID.PvpCoin),
        CurrencyType.GuildCoin => settings.Items.Find((uint)ItemID.GuildCoin),
        CurrencyType.EventCoin => settings.Items.Find(shop.EventItemId),
        _ => null,
    };
}
