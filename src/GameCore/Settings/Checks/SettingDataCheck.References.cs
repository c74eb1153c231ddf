/*
 * Follows the ids in equipment, badges, fusions, stages and enemies to the rows they point at, and
 * yields a mistake where one leads nowhere. An id of 0 is let through as unset, except for the
 * materials of a fusion. Two checks work differently: CheckAiChains looks at how each group of AI
 * rows ends, and CheckBadgeMainAbles starts from an enum and looks for its rows.
 */
using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;

namespace GameCore;

internal static partial class SettingDataCheck
{
    private static IEnumerable<SettingDataException> CheckEquipsAndBadges(GameSettingContext settings)
    {
        foreach (var equip in settings.HeroEquips)
        {
            if (equip.ItemId != 0 && settings.Items.Find(equip.ItemId) == null)
                yield return new SettingDataException(equip, $"{equip.EquipName} 的物品資料不存在 (there is no item {equip.ItemId})");
        }
        foreach (var badge in settings.Badges)
        {
            if (badge.ItemId != 0 && settings.Items.Find(badge.ItemId) == null)
                yield return new SettingDataException(badge, $"徽章#{badge.Id} 的物品資料不存在 (there is no item {badge.ItemId})");
            // This doesn't depend on the item above, so one badge can yield both mistakes.
            if (badge.GroupId != 0 && settings.BadgeGroups.Find(badge.GroupId) == null)
                yield return new SettingDataException(badge, $"{badge} gorup setting not found.");
        }
    }

    private static IEnumerable<SettingDataException> CheckMonstersAndStages(GameSettingContext settings)
    {
        foreach (var fusion in settings.MonsterFusions)
        {
            // A fusion needs both materials, so 0 is looked up like other numbers. One mistake
            // covers the pair, and its text doesn't say which of the two is lost.
            if (settings.Monsters.Find(fusion.Material1) == null || settings.Monsters.Find(fusion.Material2) == null)
                yield return new SettingDataException(fusion, $"MonsterFusion Id = {fusion.Id} Material setting not found");
        }
        // Closed stages are not looked at, so one of them may name an area that has no row.
        foreach (var stage in settings.Stages.Where(stage => stage.Open))
        {
            if (stage.StageAreaId != 0 && settings.StageAreas.Find(stage.StageAreaId) == null)
                yield return new SettingDataException(stage, $"{stage} stage area setting not found. (stage_area.xml has no {stage.StageAreaId} for its stage_area_id)");
        }
        foreach (var misfit in CheckAiChains(settings))
            yield return misfit;
        foreach (var enemy in settings.Enemys)
        {
            if (enemy.MonsterId != 0 && settings.Monsters.Find(enemy.MonsterId) == null)
                yield return new SettingDataException(enemy, $"敵方編號#{enemy.Id} 所填寫的 魔物編號#{enemy.MonsterId} 沒有在魔物資料當中 (monster.xml has no {enemy.MonsterId} for its monster_id)");
        }
    }

    /// <summary>An "and" joins its row to the next one, which must belong to the same group.</summary>
    private static IEnumerable<SettingDataException> CheckAiChains(GameSettingContext settings)
    {
        foreach (var (_, rows) in settings.BattleAis.GetGroups())
        {
            // Of three rows, an And in the first or second has a row after it, and one in the
            // third has none, so looking at the last row is enough. This relies on the order of
            // rows in the group, and Last would throw for a group without rows.
            var last = rows.Last();
            if (last.ActType == AiActType.And)
                yield return new SettingDataException(last, $"Ai 的最後一條動作不能為 '而且': {last} (an And needs a row after it)");
        }
    }

    private static IEnumerable<SettingDataException> CheckBadgeMainAbles(GameSettingContext settings)
    {
        // This goes from the enum to the table, so a value added to AbleType ends the load until
        // BadgeMainAbles has a row for it.
        foreach (var able in Enum.GetValues<BadgeMainAbleSetting.AbleType>())
        {
            if (!settings.BadgeMainAbles.Any(row => row.ableType == able))
                yield return new SettingDataException(typeof(BadgeMainAbleSetting), $"徽章主要能力值類型#{able} 沒有資料 (no row has this type)");
        }
    }
}
