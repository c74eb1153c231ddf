using GameCore.CoinsGameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using Norv.Utilities;

namespace GameCore.DrawCardGameCore;

/// <summary>What the server does for a draw.</summary>
public static class DrawCardRules
{
    public const int MultiDrawTimes = 10;

    /// <summary>
    /// The heroes of one draw, by the weights that the odds list shows. A multi draw takes <see cref="DrawCardData.AddTimes"/>
    /// of its heroes from the added pool. Empty when a pool offers nobody.
    /// </summary>
    public static uint[] Draw(DrawCardData gacha, DrawCardType type, GameSettingContext settings, RandomSource random)
    {
        if (type != DrawCardType.MULTI_DRAW)
            return Draw(gacha.GroupId, 1, settings, random);
        var added = Math.Clamp(gacha.AddTimes, 0, MultiDrawTimes);
        uint[] heroes =
        [
            .. Draw(gacha.GroupId, MultiDrawTimes - added, settings, random),
            .. Draw(gacha.AddGroupId, added, settings, random),
        ];
        return heroes.Length == MultiDrawTimes ? heroes : [];
    }

    /// <summary>Takes the ticket that the row names, if the player holds one, else the row's price.</summary>
    /// <param name="changedItems">The stack that the ticket was taken from.</param>
    public static bool TryPay(ShopSetting shop, CoinData coins, ItemManagerBase items, DateTime now, out ItemData[] changedItems)
    {
        if (shop.Value1 != 0 && items.Take(shop.Value1, 1, now) is { } ticket)
        {
            changedItems = ticket;
            return true;
        }
        return ShopPurchase.Pay(shop, 1, coins, items, now, out changedItems) == M2C_BuyShopProduct.Result.Success;
    }

    private static uint[] Draw(uint groupId, int times, GameSettingContext settings, RandomSource random)
    {
        var pool = settings.DrawCard.Find(groupId)?.Where(row => row.Probability > 0 && settings.Heros.Find(row.HeroXid) != null).ToArray() ?? [];
        var heroes = new List<uint>();
        for (var i = 0; i < times && Probability.CumulativeDistribution(random, pool, row => row.Probability, out _, out var row); i++)
            heroes.Add(row!.HeroXid);
        return [.. heroes];
    }
}
