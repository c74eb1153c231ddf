namespace GameCore.IAPGameCore;

/// <summary>How many of each product of the catalogue a player has taken and may still take.</summary>
public class IAPShopManagerBase(GameSettingContext setting) : UintDataManagerBase<IAPShopData>
{
    public GameSettingContext Setting { get; } = setting;

    protected override uint GetUintKey(IAPShopData data) => data.IAPId;

    public uint GetBuyAmount(IAPShopData? shop, IAPSetting? iapXml, DateTime nowLocalTime) =>
        shop == null || iapXml == null
            ? 0
            : Setting.GetBuyAmount(shop.Amount, shop.LastBuyTime, iapXml.LimitTime, nowLocalTime);

    /// <summary>How many may still be taken; <paramref name="buyAmount"/> when nothing limits them.</summary>
    public uint GetCanBuyAmount(IAPShopData? shop, IAPSetting? iapXml, DateTime nowLocalTime, uint buyAmount)
    {
        if (iapXml == null)
            return 0;
        if (iapXml.LimitTime == LimitTimeType.None)
            return buyAmount;
        var bought = GetBuyAmount(shop, iapXml, nowLocalTime);
        return iapXml.LimitAmount > bought ? iapXml.LimitAmount - bought : 0;
    }

    /// <summary>As above for the stored counter. A product never taken gives <paramref name="buyAmount"/>, whatever its limit.</summary>
    public uint GetCanBuyAmount(IAPSetting? iapXml, DateTime nowLocalTime, uint buyAmount)
    {
        if (iapXml == null)
            return 0;
        return TryGet(iapXml.GroupId, out var shop) ? GetCanBuyAmount(shop, iapXml, nowLocalTime, buyAmount) : buyAmount;
    }

    public uint GetCanBuyAmount(IAPShopData? iapShop, Platform platform, DateTime nowLocalTime, uint buyAmount) =>
        iapShop == null ? 0 : GetCanBuyAmount(iapShop, FindProduct(iapShop.IAPId, platform), nowLocalTime, buyAmount);

    public uint GetCanBuyAmount(uint iapId, Platform platform, DateTime nowLocalTime, uint buyAmount)
    {
        if (Setting.IAPs.Find(iapId) == null)
            return 0;
        return TryGet(iapId, out var shop) ? GetCanBuyAmount(shop, platform, nowLocalTime, buyAmount) : buyAmount;
    }

    /// <summary>Whether a period card may be taken (again).</summary>
    public bool AgainBuy(IAPSetting? iapXml, DateTime nowTime) =>
        iapXml != null && (!TryGet(iapXml.GroupId, out var shop) || shop.AgainBuy(nowTime, iapXml.Parameter6));

    public void UpdateData(IAPShopData? data) => Set(data);

    public void UpdateData(IEnumerable<IAPShopData?>? datas) => Set(datas);

    private IAPSetting? FindProduct(uint iapId, Platform platform) =>
        Setting.IAPs.Find(iapId)?.FirstOrDefault(row => row.PayPlatform == platform);
}
