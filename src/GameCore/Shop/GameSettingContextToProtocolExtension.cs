/*
 * Finds the product setting that a purchase counter belongs to, or null.
 */
namespace GameCore.ShopGameCore;

public static class GameSettingContextToProtocolExtension
{
    public static ShopSetting? GetSetting(this ShopData shop, GameSettingContext settings) => settings.Shops.Find(shop.ShopXid);
}
