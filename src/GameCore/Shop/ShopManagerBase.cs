/*
 * Keeps one ShopData per product, keyed by ShopXid, and weighs it against the limits in the shop
 * settings. GetRemainNum does the weighing and ShopCanBuy only asks whether it leaves anything.
 * CountPurchase stores the new counter without looking at the limit, so the limit has to be
 * checked before it is called.
 */
namespace GameCore.ShopGameCore;

/// <summary>A player's purchase counters and the limits they are held against.</summary>
public class ShopManagerBase(GameSettingContext settings) : UintDataManagerBase<ShopData>
{
    public GameSettingContext Settings { get; } = settings;

    protected override uint GetUintKey(ShopData data) => data.ShopXid;

    public virtual void UpdateShop(IEnumerable<ShopData?>? shops) => Set(shops);

    public virtual void UpdateShop(ShopData? shop) => Set(shop);

    public virtual void DeleteShop(uint shopXid) => Datas.Remove(shopXid);

    public virtual ShopData? GetShop(uint shopXid) => TryGet(shopXid, out var shop) ? shop : null;

    /// <summary>
    /// A null counter is buyable without a look at the product or its limit.
    /// </summary>
    public virtual bool ShopCanBuy(ShopData? shop, DateTime now, bool haveSystemEffectLimitNum) =>
        shop == null || ShopCanBuy(shop.ShopXid, now, haveSystemEffectLimitNum);

    public virtual bool ShopCanBuy(uint shopXid, DateTime now, bool haveSystemEffectLimitNum) =>
        GetRemainNum(shopXid, now, haveSystemEffectLimitNum) > 0;

    /// <summary>How many units may still be bought; the largest number when nothing limits them.</summary>
    public int GetRemainNum(uint shopXid, DateTime now, bool haveSystemEffectLimitNum)
    {
        // An unknown product leaves nothing to buy, so it fails as if its limit were used up.
        if (Settings.Shops.Find(shopXid) is not { } product)
            return 0;
        // This comes before the raised limit is read, so SystemEffectLimitNum has no effect on an
        // unlimited product.
        if (product.LimitNum < 1)
            return int.MaxValue;
        var limit = haveSystemEffectLimitNum && product.SystemEffectLimitNum > 0 ? product.SystemEffectLimitNum : product.LimitNum;
        // Without the clamp, 7 bought under a raised limit of 8 would give -2 once the normal
        // limit of 5 applies again.
        return Math.Max(limit - (GetShop(shopXid)?.GetBuyTimes(product.LimitTime, now) ?? 0), 0);
    }

    /// <summary>Counts a purchase; a passed limit window starts anew.</summary>
    public ShopData CountPurchase(Guid characterId, ShopSetting product, int num, DateTime now)
    {
        var bought = GetShop(product.Id)?.GetBuyTimes(product.LimitTime, now) ?? 0;
        // The sum is made in long and capped, because an int overflow would turn the counter
        // negative and free up the limit.
        var shop = new ShopData(characterId, product.Id, (int)Math.Min((long)bought + num, int.MaxValue), now);
        UpdateShop(shop);
        return shop;
    }
}
