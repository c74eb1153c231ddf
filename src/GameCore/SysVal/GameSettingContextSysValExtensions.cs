/*
 * Looks up single system values and parses their text, choosing the id by rarity for badges,
 * heroes and monsters. Each lookup ends in TryGetSysVal. GetBadgeMaxLv hands its success on to the
 * caller, while the two reward methods go through GetSysVal, which turns a failure into 0. The
 * text is parsed anew at each call, unlike the groups of SysVal, which are read once when they are
 * built.
 */
using GameCore.BadgesGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;

namespace GameCore;

/// <summary>Reads system values that may be missing; a missing or unreadable one counts as 0.</summary>
public static class GameSettingContextSysValExtensions
{
    public static bool TryGetSysVal<T>(this GameSettingContext settings, SysValSetting.ID id, out T value)
        where T : struct, ISpanParsable<T>
    {
        // Needed because a missing row ends the && below before TryParse can assign value.
        value = default;
        return settings.SysValS.TryFind((uint)id, out var row) && NumberText.TryParse(row.pSpVal, out value);
    }

    /// <summary>
    /// A rarity without a case gives false, just as a missing or unreadable row does, so the caller
    /// can't tell these apart.
    /// </summary>
    public static bool GetBadgeMaxLv(this GameSettingContext settings, BadgeRare badgeRare, out int maxLv)
    {
        maxLv = 0;
        return badgeRare switch
        {
            BadgeRare.N => settings.TryGetSysVal(SysValSetting.ID.BadgeMaxLv_N, out maxLv),
            BadgeRare.R => settings.TryGetSysVal(SysValSetting.ID.BadgeMaxLv_R, out maxLv),
            BadgeRare.SR => settings.TryGetSysVal(SysValSetting.ID.BadgeMaxLv_SR, out maxLv),
            BadgeRare.SSR => settings.TryGetSysVal(SysValSetting.ID.BadgeMaxLv_SSR, out maxLv),
            _ => false,
        };
    }

    /// <summary>
    /// A result of 0 can mean a rarity without a case, a missing or unreadable row, or a row that
    /// says 0.
    /// </summary>
    public static int GetSendRequestItemReward(this GameSettingContext settings, HeroRare rare) => rare switch
    {
        HeroRare.N => settings.GetSysVal(SysValSetting.ID.SendRequestItemReward_N),
        HeroRare.R => settings.GetSysVal(SysValSetting.ID.SendRequestItemReward_R),
        HeroRare.SR => settings.GetSysVal(SysValSetting.ID.SendRequestItemReward_SR),
        HeroRare.SSR => settings.GetSysVal(SysValSetting.ID.SendRequestItemReward_SSR),
        _ => 0,
    };

    public static int GetReleaseMonsterGetMoney(this GameSettingContext settings, MonsterRare rare) => rare switch
    {
        MonsterRare.N => settings.GetSysVal(SysValSetting.ID.ReleaseMonsterGetMoney_N),
        MonsterRare.R => settings.GetSysVal(SysValSetting.ID.ReleaseMonsterGetMoney_R),
        MonsterRare.SR => settings.GetSysVal(SysValSetting.ID.ReleaseMonsterGetMoney_SR),
        MonsterRare.SSR => settings.GetSysVal(SysValSetting.ID.ReleaseMonsterGetMoney_SSR),
        _ => 0,
    };

    private static int GetSysVal(this GameSettingContext settings, SysValSetting.ID id) =>
        settings.TryGetSysVal(id, out int value) ? value : 0;
}
