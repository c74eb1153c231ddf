using System.Globalization;
using Assets.Modules.IAPShop;
using GameCore;
using GameCore.IAPGameCore;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>A product on a shop's shelf.</summary>
public sealed class ShopObj : Component
{
    private const uint CurrencyString = 2405;
    private const uint DaysLeftString = 2414;
    private const uint CloseTimeString = 2415;
    private const uint SoldOutString = 2423;

    [Wired] private Text ShopName = null!;
    [Wired] private Image ShopPic = null!;
    [Wired] private SceneObject TimeLimitArea = null!;
    [Wired] private Text TimeLimit = null!;
    [Wired] private SceneObject BuyTimesArea = null!;
    [Wired] private Text BuyTimes = null!;
    [Wired] private SceneObject NoLimit = null!;
    [Wired] private Text PriceCur = null!;
    [Wired] private Text ShopPrice = null!;
    [Wired] private SceneObject WarningArea = null!;
    [Wired] private Text WarningText = null!;
    [Wired] private SceneObject RemainDaysArea = null!;
    [Wired] private Text RemainDays = null!;

    private readonly GameSettingContext Settings = GData.Instance.GetRequiredService<GameSettingContext>();
    private readonly IAPShopManager IAPShopManager = GData.Instance.GetRequiredService<IAPShopManager>();
    private readonly ServerTimeManager ServerTimeManager = GData.Instance.GetRequiredService<ServerTimeManager>();

    public void SetData(IAPSetting product)
    {
        var now = ServerTimeManager.ServerTime;
        IAPShopManager.TryGet(product.GroupId, out var record);
        ShopName.Content = product.Name;
        ShopPic.Load(ShopPictures.Folder + product.Pic);
        TimeLimitArea.Active = product.CloseTime != "";
        TimeLimit.Content = string.Format(
            Settings.GetString(CloseTimeString), product.CloseDateTime.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture));
        ShowLimit(product, IAPShopManager.GetBuyAmount(record, product, now));
        PriceCur.Content = Settings.GetString(CurrencyString);
        ShopPrice.Content = $"{product.Price}";
        var days = product.Type == ProductType.PeriodCard ? record?.GetRemainDays(now) ?? 0 : 0;
        RemainDaysArea.Active = days > 0;
        RemainDays.Content = string.Format(Settings.GetString(DaysLeftString), days);
    }

    private void ShowLimit(IAPSetting product, uint bought)
    {
        var isLimited = product.LimitTime != LimitTimeType.None;
        NoLimit.Active = !isLimited;
        BuyTimesArea.Active = isLimited;
        BuyTimes.Content = $"{bought}/{product.LimitAmount}";
        WarningArea.Active = isLimited && bought >= product.LimitAmount;
        WarningText.Content = Settings.GetString(SoldOutString);
    }
}
