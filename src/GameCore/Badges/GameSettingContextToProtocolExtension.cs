using GameCore.ItemsGameCore;

namespace GameCore.BadgesGameCore;

public static class GameSettingContextToProtocolExtension
{
    public static BadgeSetting? GetSetting(this BadgeData badge, GameSettingContext settings) => settings.Badges.Find(badge.SettingId);

    public static BadgeGroupSetting? GetGroupSetting(this BadgeData badge, GameSettingContext settings) =>
        badge.GetSetting(settings) is { } setting ? settings.BadgeGroups.Find(setting.GroupId) : null;

    /// <summary>A badge and the item that stands for it have the same id.</summary>
    public static ItemSetting? GetItemSetting(this BadgeData badge, GameSettingContext settings) => settings.Items.Find(badge.SettingId);
}
