/*
 * Leads from an item stack to its settings rows. The badge and equipment lookups first find the
 * item's own row, then use its FuncValue1 as the id in their table, and give null when the item
 * row is not found.
 */
using GameCore.BadgesGameCore;
using GameCore.HeroEquipsGameCore;

namespace GameCore.ItemsGameCore;

public static class GameSettingContextToProtocolExtension
{
    public static ItemSetting? GetSetting(this ItemData item, GameSettingContext settings) => settings.Items.Find(item.SettingId);

    /// <summary>
    /// FuncValue1 is taken as a badge id whatever the item's function, so call this for badge items
    /// only.
    /// </summary>
    public static BadgeSetting? GetBadgeSetting(this ItemData item, GameSettingContext settings) =>
        item.GetSetting(settings) is { } setting ? settings.Badges.Find(setting.FuncValue1) : null;

    public static HeroEquipSetting? GetEquipSetting(this ItemData item, GameSettingContext settings) =>
        item.GetSetting(settings) is { } setting ? settings.HeroEquips.Find(setting.FuncValue1) : null;
}
