using Assets.Modules.Maps;
using GameCore.IAPGameCore;

namespace Vyr.Economy;

/// <summary>The catalogue of products that cost real money.</summary>
public static class IAPExtensions
{
    /// <summary>Whether the product is listed in the shops of a platform. Some wait for a stage that the player has to pass.</summary>
    public static bool IsSale(this IAPSetting data, Platform platform, DateTime now, MapManager map) =>
        data.PayPlatform == platform && data.IsSale(now) && (data.BeforeStage == 0 || map.StageIsPass(data.BeforeStage));

    /// <summary>The whole days that a period card has left, today included.</summary>
    public static uint GetRemainDays(this IAPShopData data, DateTime now) =>
        now < data.ExpireTime ? (uint)(data.ExpireTime - now.Date).TotalDays : 0;
}
