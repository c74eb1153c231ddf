/*
 * Fills one product cell, either from a row of the game's own shop or from a store product. Both
 * SetData overloads set the visibility of the same areas, so a cell can be refilled with either
 * kind without showing remains of the other. Each compares the player's purchase record with the
 * product's limit and passes a warning, or null for none, to ShowWarning. The cell only displays:
 * a warning does not block the click, and the callback it was given decides what happens then.
 */
using System.Globalization;
using Assets.Modules.IAPShop;
using Assets.Modules.Maps;
using Assets.Modules.Shops;
using GameCore;
using GameCore.IAPGameCore;
using GameCore.ShopGameCore;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>One product in a shop, with what it costs and what keeps the player from buying it.</summary>
public sealed class ShopObj : GameComponent
{
    private const uint TimeLimitString = 2415;
    private const uint BoughtString = 2403;
    /// <summary>
    /// The value of the row's LimitTime is added to this id, so each period needs its text at the
    /// matching place after it.
    /// </summary>
    private const uint LimitString = 281;
    private const uint SoldOutString = 2423;
    private const uint StageString = 2427;
    private const uint PriceString = 1520;
    private const uint CurrencyString = 2405;
    private const uint RemainDaysString = 2414;

    [Wired(".")] private Button ClicBtn = null!;
    [Wired] private Text ShopName = null!;
    [Wired] private ProductPic Picture = null!;
    [Wired] private SceneObject TimeLimitArea = null!;
    [Wired] private Text TimeLimit = null!;
    [Wired] private Text BuyTimes = null!;
    [Wired] private SceneObject NoLimit = null!;
    [Wired] private Image ShopCoinPic = null!;
    [Wired] private Text PriceCur = null!;
    [Wired] private Text ShopPrice = null!;
    [Wired] private SceneObject WarningArea = null!;
    [Wired] private Text WarningText = null!;

    /// <summary>Marks what only paid star glass buys.</summary>
    [Wired] private SceneObject ChargePointTextTag = null!;

    [Wired] private SceneObject RemainDaysArea = null!;
    [Wired] private Text RemainDays = null!;

    private static DateTime Now => Service<ServerTimeManager>().ServerTime;

    public void SetData(ShopSetting shop, Action clicked)
    {
        ClicBtn.Clicked = clicked;
        ShopName.Content = shop.ProductName;
        Picture.Show(shop);
        ShowTimeLimit(shop.CloseTime, shop.CloseDateTime);
        // Without a purchase record, 0 count as bought. A limit of 5 with 3 bought reads 3/5.
        var (limit, bought) = (shop.GetLimit(Now), Service<ShopManager>().GetShop(shop.Id)?.GetBuyTimes(shop.LimitTime, Now) ?? 0);
        NoLimit.Active = limit < 1;
        BuyTimes.Content = limit < 1
            ? ""
            : $"{Settings.GetString(BoughtString)} {bought}/{limit} · {Settings.GetString(LimitString + (uint)shop.LimitTime)}";
        ShopCoinPic.Load(shop.CoinPicPath(Settings));
        PriceCur.Content = Settings.GetString(PriceString);
        ShopPrice.Content = $"{shop.Price:N0}";
        ChargePointTextTag.Active = shop.CoinType == CurrencyType.ChargePoint;
        RemainDaysArea.Active = false;
        // The test for a limit above 0 matters: for an unlimited product, 0 bought would already
        // reach a limit of 0 and show as sold out.
        ShowWarning(GetWarning(shop, isSoldOut: limit > 0 && bought >= limit));
    }

    public void SetData(IAPSetting product, Action clicked)
    {
        ClicBtn.Clicked = clicked;
        ShopName.Content = product.Name;
        Picture.Show(product.Pic);
        ShowTimeLimit(product.CloseTime, product.CloseDateTime);
        var shops = Service<IAPShopManager>();
        shops.TryGet(product.GroupId, out var record);
        var (isLimited, bought) = (product.LimitTime != GameCore.IAPGameCore.LimitTimeType.None, shops.GetBuyAmount(record, product, Now));
        NoLimit.Active = !isLimited;
        BuyTimes.Content = isLimited ? $"{bought}/{product.LimitAmount}" : "";
        // The store product has just this one warning; stage and price are not checked here.
        ShowWarning(isLimited && bought >= product.LimitAmount ? Settings.GetString(SoldOutString) : null);
        ShopCoinPic.CloseImage();
        PriceCur.Content = Settings.GetString(CurrencyString);
        ShopPrice.Content = $"{product.Price}";
        ChargePointTextTag.Active = false;
        // Days are counted from midnight today: a card that ends in two days at 08:00 gives 2,
        // even when looked at today at 20:00. An expired card or a missing record gives 0, which
        // hides the area.
        var days = product.Type == GameCore.IAPGameCore.ProductType.PeriodCard ? record?.GetRemainDays(Now) ?? 0 : 0;
        RemainDaysArea.Active = days > 0;
        RemainDays.Content = Settings.Strings.Format(RemainDaysString, days);
    }

    private void ShowTimeLimit(string closeTime, DateTime closes)
    {
        // The text of the closing time decides whether there is an end at all; the date is filled
        // in either way, but hidden without it.
        TimeLimitArea.Active = !string.IsNullOrEmpty(closeTime);
        // The invariant culture keeps the slashes and the colon, which other cultures replace with
        // their own separators.
        TimeLimit.Content = Settings.Format(TimeLimitString, closes.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture));
    }

    private void ShowWarning(string? warning)
    {
        WarningArea.Active = warning != null;
        WarningText.Content = warning ?? "";
    }

    /// <summary>The first thing that is in the way.</summary>
    private string? GetWarning(ShopSetting shop, bool isSoldOut)
    {
        // The order sets which obstacle is named: a locked stage hides that the product is sold
        // out, and that in turn hides a lack of money.
        if (shop.BeforeStage != 0 && !Service<MapManager>().StageIsPass(shop.BeforeStage))
            return Settings.Format(StageString, Settings.Stages.Find(shop.BeforeStage)?.Name ?? "????");
        if (isSoldOut)
            return Settings.GetString(SoldOutString);
        return shop.CheckPrice() ? null : shop.DescribeLack(Settings);
    }
}
