/*
 * Follows each unexpired shop entry to its product, keeps the period cards and yields the effect
 * rows of the group in Parameter4. The public methods filter these rows by effect. Nothing is
 * cached, so an answer holds only for the moment that is passed in.
 */
using GameCore.IAPGameCore;

namespace GameCore.SystemEffectGameCore;

/// <summary>Answers which effects the player's period cards grant at a moment.</summary>
public class SystemEffectManagerBase(GameSettingContext settings, IAPShopManagerBase iapShopManager)
{
    public bool HaveSystemEffectLimitNum(DateTime now) =>
        GetEffects(now).Any(row => row.Effect == SystemEffectType.SystemEffectLimitNum);

    /// <summary>
    /// Several cards add up: 5 and 10 give 15, and no match gives 0.
    /// </summary>
    public int GetIntegerParameter(DateTime now, SystemEffectType effect) =>
        GetEffects(now).Where(row => row.Effect == effect).Sum(row => row.IntegerParameter);

    public float GetPercentParameter(DateTime now, SystemEffectType effect) =>
        GetEffects(now).Where(row => row.Effect == effect).Sum(row => row.PercentParameter);

    /// <summary>
    /// An entry that expires exactly at now no longer counts, and one without a product is dropped.
    /// </summary>
    private IEnumerable<SystemEffectSetting> GetEffects(DateTime now) =>
        from shop in iapShopManager.GetAll(shop => shop.ExpireTime > now)
        let product = settings.IAPs.Find(shop.IAPId)?.FirstOrDefault()
        where product?.Type == ProductType.PeriodCard
        from row in settings.SystemEffects.Find(product.Parameter4) ?? []
        select row;
}
