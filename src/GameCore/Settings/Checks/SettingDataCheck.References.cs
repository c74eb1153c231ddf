using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;

namespace GameCore;

internal static partial class SettingDataCheck
{
    private static void CheckEquipsAndBadges(GameSettingContext settings)
    {
        foreach (var equip in settings.HeroEquips)
        {
            if (equip.ItemId != 0 && settings.Items.Find(equip.ItemId) == null)
                throw new SettingDataException(equip, $"{equip.EquipName} 的物品資料不存在");
        }
        foreach (var badge in settings.Badges)
        {
            if (badge.ItemId != 0 && settings.Items.Find(badge.ItemId) == null)
                throw new SettingDataException(badge, $"徽章#{badge.Id} 的物品資料不存在");
            if (badge.GroupId != 0 && settings.BadgeGroups.Find(badge.GroupId) == null)
                throw new SettingDataException(badge, $"{badge} gorup setting not found.");
        }
    }

    private static void CheckMonstersAndStages(GameSettingContext settings)
    {
        foreach (var fusion in settings.MonsterFusions)
        {
            if (settings.Monsters.Find(fusion.Material1) == null || settings.Monsters.Find(fusion.Material2) == null)
                throw new SettingDataException(fusion, $"MonsterFusion Id = {fusion.Id} Material setting not found");
        }
        foreach (var stage in settings.Stages)
        {
            if (stage.StageAreaId != 0 && settings.StageAreas.Find(stage.StageAreaId) == null)
                throw new SettingDataException(stage, $"{stage} stage area setting not found.");
        }
        CheckAiChains(settings);
        foreach (var enemy in settings.Enemys)
        {
            if (enemy.MonsterId != 0 && settings.Monsters.Find(enemy.MonsterId) == null)
                throw new SettingDataException(enemy, $"敵方編號#{enemy.Id} 所填寫的 魔物編號#{enemy.MonsterId} 沒有在魔物資料當中");
        }
    }

    /// <summary>An "and" joins its row to the next one, which must belong to the same group.</summary>
    private static void CheckAiChains(GameSettingContext settings)
    {
        foreach (var (_, rows) in settings.BattleAis.GetGroups())
        {
            var last = rows.Last();
            if (last.ActType == AiActType.And)
                throw new SettingDataException(last, $"Ai 的最後一條動作不能為 '而且': {last}");
        }
    }

    private static void CheckBadgeMainAbles(GameSettingContext settings)
    {
        foreach (var able in Enum.GetValues<BadgeMainAbleSetting.AbleType>())
        {
            if (!settings.BadgeMainAbles.Any(row => row.ableType == able))
                throw new SettingDataException(typeof(BadgeMainAbleSetting), $"徽章主要能力值類型#{able} 沒有資料");
        }
    }
}
