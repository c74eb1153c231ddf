/*
 * Turns the background name in a shop's settings into its picture's path.
 */
using GameCore.MapGameCore;

namespace Vyr.Economy;

public static class ActivityExtensions
{
    public static string BackgroundPath(this ActivityShopSetSetting set) => $"Assets/Bundles/ActivityShopBackground/{set.Background}.png";
}
