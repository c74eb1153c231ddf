/*
 * Looks up the money that making a piece of equipment costs, by its rarity.
 */
using GameCore.ItemsGameCore;

namespace GameCore.HeroEquipsGameCore;

public static class GameSettingContextHeroEquipExtensions
{
    /// <summary>
    /// Counts on from the id for R, so the ids must follow each other in the order of the rarities.
    /// A rarity outside R to UR, or a value that is not set, gives 0.
    /// </summary>
    public static uint GetMakeEquipCostMoney(this GameSettingContext settings, ItemRarity rarity) =>
        rarity is >= ItemRarity.R and <= ItemRarity.UR
        && settings.TryGetSysVal(SysValSetting.ID.MakeHeroEquipCostMoney_R + (rarity - ItemRarity.R), out uint money) ? money : 0;
}
