using Assets.Modules.Coins;
using Assets.Modules.IAPShop;
using Assets.Modules.IAPShopPopRecord;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using Assets.Modules.SystemEffect;
using GameCore;
using GameCore.IAPGameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using ItemSpace;
using static GameCore.ItemsGameCore.ItemDefine;
using Result = GameCore.ShopGameCore.M2C_BuyShopProduct.Result;

namespace Vyr.Economy;

/// <summary>What is on sale, what it costs, and whether the player can pay.</summary>
public static class ShopExtensions
{
    private const uint PointString = 200;
    private const uint ChargePointString = 201;
    private const uint MoneyString = 203;
    private const uint NoChargePointString = 2420;
    private const uint NoPointString = 2421;
    private const uint NoMoneyString = 2422;
    private const uint NoCoinString = 2425;
    private const uint BadOfferString = 2452;

    public static string CoinPicPath(this ShopSetting shop, GameSettingContext settings) => shop.CoinItem(settings)?.IconPath() ?? "";

    public static string CoinTitle(this ShopSetting shop, GameSettingContext settings) => shop.CoinType switch
    {
        CurrencyType.Point => settings.GetString(PointString),
        CurrencyType.ChargePoint => settings.GetString(ChargePointString),
        CurrencyType.Money => settings.GetString(MoneyString),
        _ => shop.CoinItem(settings)?.ItemName ?? "",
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

    /// <summary>Whether the player can pay for one.</summary>
    public static bool CheckPrice(this ShopSetting shop)
    {
        var coins = GData.Instance.GetRequiredService<CoinManager>();
        return shop.CoinType switch
        {
            CurrencyType.PvPCoin => coins.PvpCoinIsEnough(shop.Price),
            CurrencyType.GuildCoin => coins.GuildCoinIsEnough(shop.Price),
            _ => shop.BeforeCoin() >= shop.Price,
        };
    }

    /// <summary>How many may be bought in a time; some cards raise it. Below 1 there is no limit.</summary>
    public static int GetLimit(this ShopSetting shop, DateTime now) =>
        shop is { LimitNum: > 0, SystemEffectLimitNum: > 0 } && GData.Instance.GetRequiredService<SystemEffectManager>().HaveSystemEffectLimitNum(now)
            ? shop.SystemEffectLimitNum
            : shop.LimitNum;

    /// <summary>Whether the row is always sold in that kind of shop.</summary>
    /// <param name="eventId">0 for the rows of all events.</param>
    public static bool IsSale(this ShopSetting shop, ShopType type, uint eventId, DateTime now) =>
        shop.ShopType == type && (eventId == 0 || shop.EventId == eventId) && shop.normal_sale == Solution.YES && shop.IsOpen(now);

    /// <summary>Whether a product of the catalogue is sold to this player, on this platform.</summary>
    public static bool IsSale(this IAPSetting product, Platform platform, DateTime now, MapManager map) =>
        product.PayPlatform == platform && product.IsSale(now) && (product.BeforeStage == 0 || map.StageIsPass(product.BeforeStage));

    /// <summary>Whether a stage has opened this product, it can be bought, and the player has neither been offered it nor bought all of it.</summary>
    public static bool NeedPop(this IAPSetting product, MapManager map, IAPShopManager iapShop, IAPShopPopRecordManager record, Platform platform, DateTime now) =>
        product.BeforeStage != 0 && product.IsSale(platform, now, map) && record.ShopNotPop(product.GroupId)
        && iapShop.GetCanBuyAmount(iapShop.TryGet(product.GroupId, out var bought) ? bought : null, product, now, 1) > 0;

    /// <summary>What is in a package; nothing for other products.</summary>
    public static GetItemBoxData[] GetContents(this IAPSetting product, GameSettingContext settings) =>
        product.Type == GameCore.IAPGameCore.ProductType.GiftPackage ? Rewards.All(settings.SpecialValues.Find(product.Parameter1)) : [];

    /// <summary>The whole days for which a card still counts, today included.</summary>
    public static uint GetRemainDays(this IAPShopData card, DateTime now) => now < card.ExpireTime ? (uint)(card.ExpireTime - now.Date).Days : 0;

    /// <summary>The item whose picture stands for the currency.</summary>
    internal static ItemSetting? CoinItem(this ShopSetting shop, GameSettingContext settings) => shop.CoinType switch
    {
        CurrencyType.Point or CurrencyType.ChargePoint => settings.Items.Find((uint)ItemID.Point),
        CurrencyType.Money => settings.Items.Find((uint)ItemID.Money),
        CurrencyType.PvPCoin => settings.Items.Find((uint)ItemID.PvpCoin),
        CurrencyType.GuildCoin => settings.Items.Find((uint)ItemID.GuildCoin),
        CurrencyType.EventCoin => settings.Items.Find(shop.EventItemId),
        _ => null,
    };

    /// <summary>What a player is told who can't pay for the product.</summary>
    public static string DescribeLack(this ShopSetting shop, GameSettingContext settings) => shop.CoinType switch
    {
        CurrencyType.Point => settings.GetString(NoPointString),
        CurrencyType.ChargePoint => settings.GetString(NoChargePointString),
        CurrencyType.Money => settings.GetString(NoMoneyString),
        _ => settings.Strings.Format(NoCoinString, shop.CoinItem(settings)?.ItemName ?? ""),
    };

    /// <summary>Says why the server has refused a purchase, where the handler of its answer doesn't.</summary>
    public static void TellRefusal(this ShopSetting shop, M2C_BuyShopProduct answer)
    {
        var settings = GData.Instance.GetRequiredService<GameSettingContext>();
        switch (answer.BuyResult)
        {
            case Result.NoEnoughBuyItems or Result.NoEnoughPvpCoin or Result.NoEnoughGuildCoin or Result.NoEnouthGuildPoint:
                AlertMessage.Create(shop.DescribeLack(settings));
                break;
            case Result.SaveGetItemFaulted or Result.PvpPlayerError:
                AlertMessage.Create(BadOfferString);
                break;
        }
    }
}
