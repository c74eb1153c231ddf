using Assets.Modules.Coins;
using Assets.Modules.DrawCards;
using Assets.Modules.Items;
using Assets.Modules.Shops;
using GameCore;
using GameCore.DrawCardGameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using Vyr.Economy;
using Vyr.Engine;

namespace DrawCardSpace;

// Which shop rows pay for the draws now, and whether the player can.
public sealed partial class DrawCardWnd
{
    private const uint PointString = 2103;
    private const uint ChargePointString = 2104;
    private const uint MoneyString = 2105;
    private const uint TicketString = 2110;

    [Wired("SpOneDrawBtn")] private DrawOffer SpOneDraw = null!;
    [Wired("OneDrawBtn")] private DrawOffer OneDraw = null!;
    [Wired("MultiDrawBtn")] private DrawOffer MultiDraw = null!;

    /// <summary>
    /// The row of a list that is offered now. One that can be bought a few times ever goes first, then what comes again
    /// after the longest time; among the rest, the last one whose currency the player has.
    /// </summary>
    /// <param name="times">How often it can still be bought; <see cref="DrawOffer.NoLimit"/> if nothing limits it.</param>
    public static ShopSetting? GetDrawShop(GameSettingContext setting, ShopManager shopManager, uint[] shopIds, out int times)
    {
        times = DrawOffer.NoLimit;
        ShopSetting? chosen = null;
        var period = LimitTimeType.None;
        foreach (var shop in shopIds.Select(setting.Shops.Find).OfType<ShopSetting>())
        {
            if (shop.LimitNum < 1)
            {
                if (chosen != null && shop.BeforeCoin() < 1)
                    continue;
                (chosen, times) = (shop, DrawOffer.NoLimit);
                continue;
            }

            var left = shop.LimitNum - (shopManager.GetShop(shop.Id)?.GetBuyTimes(shop.LimitTime, Now) ?? 0);
            if (left < 1)
                continue;
            if (shop.LimitTime == LimitTimeType.None)
            {
                times = left;
                return shop;
            }

            if (period < shop.LimitTime)
                (chosen, times, period) = (shop, left, shop.LimitTime);
        }

        return chosen;
    }

    /// <summary>Whether a draw has anything to offer.</summary>
    public static bool CheckHaveShop(GameSettingContext setting, ShopManager shopManager, DrawCardData? draw) =>
        draw != null && new[] { [draw.SpOneDrawShops], draw.OneDrawShops, draw.TenDrawShops }
            .Any(shops => GetDrawShop(setting, shopManager, shops, out _) != null);

    /// <summary>The draw to show first.</summary>
    public static DrawCardData? GetShowDraw(GameSettingContext setting, ShopManager shopManager, DrawCardManager drawCardManager, int initGroup)
    {
        var draws = drawCardManager.GetDrawCards().Where(draw => CheckHaveShop(setting, shopManager, draw)).ToArray();
        return Array.Find(draws, draw => draw.UniqueId == initGroup) ?? draws.FirstOrDefault();
    }

    /// <summary>Whether the player can pay; if not, they are told what is missing.</summary>
    /// <param name="item">The ticket that pays instead of the row's price.</param>
    public static bool CheckPrice(ShopSetting? shop, ItemSetting? item)
    {
        if (item != null)
        {
            if (Service<ItemManager>().GetItemCount(item.Id) > 0)
                return true;
            AlertMessage.Create(Settings.Format(TicketString, item.ItemName));
            return false;
        }

        if (shop == null)
            return false;
        var coins = Service<CoinManager>();
        var missing = shop.CoinType switch
        {
            CurrencyType.Money when !coins.MoneyIsEnough(shop.Price) => MoneyString,
            CurrencyType.ChargePoint when !coins.PointIsEnough(shop.Price) => ChargePointString,
            CurrencyType.Point when !coins.TotalPointIsEnough(shop.Price) => PointString,
            _ => 0u,
        };
        if (missing != 0)
            AlertMessage.Create(missing);
        return missing == 0;
    }

    /// <summary>Shows what the draws cost now.</summary>
    public void UpdateDrawPrice()
    {
        if (TargetDrawData is not { } draw)
            return;
        Show(SpOneDraw, [draw.SpOneDrawShops]);
        Show(OneDraw, draw.OneDrawShops);
        Show(MultiDraw, draw.TenDrawShops);

        void Show(DrawOffer offer, uint[] shops) => offer.Show(GetDrawShop(Settings, ShopManager, shops, out var times), times);
    }

    private DrawOffer OfferOf(DrawType type) => type switch
    {
        DrawType.MULTI_DRAW => MultiDraw,
        DrawType.SP_ONE_DRAW => SpOneDraw,
        _ => OneDraw,
    };
}
