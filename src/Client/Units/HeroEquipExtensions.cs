using GameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.ItemsGameCore;

namespace Vyr.Units;

public static class HeroEquipExtensions
{
    private const int RankCount = 5;

    /// <summary>The plainest piece that fits a place of a hero's line.</summary>
    public static HeroEquipSetting? GetDefaultEquipFromEquipCombine(this HeroEquipCombineSetting combine, GameSettingContext settings) =>
        combine.GetDefaultEquip(settings);

    /// <summary>The frame of the piece's rarity; nothing for an unknown one.</summary>
    public static string GetIconRankName(ItemRarity rarity) => Ranked.Name("icon_bg_", (int)rarity, RankCount);

    /// <summary>How the piece is opened; nothing when it is not locked or what it asks for does not exist.</summary>
    public static string GetUnLockText(this HeroEquipSetting equip, GameSettingContext settings)
    {
        var (what, count) = ((uint)equip.CondParam1, equip.CondParam2);
        return equip.UnlockCondition switch
        {
            UnlockCondition.CostItem when count > 0 && settings.Items.Find(what) is { } item => settings.Strings.Format(1706, item.ItemName, count),
            UnlockCondition.HeroLV => settings.Strings.Format(1707, equip.CondParam1),
            UnlockCondition.Stage_Clear when settings.Stages.Find(what) is { } stage => settings.Strings.Format(1708, stage.Name),
            UnlockCondition.Use_Skill when count > 0 && settings.Skills.Find(what) is { } skill => settings.Strings.Format(1709, skill.Name, count),
            _ => "",
        };
    }
}
