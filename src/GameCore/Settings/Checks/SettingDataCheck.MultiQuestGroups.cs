using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;

namespace GameCore;

internal static partial class SettingDataCheck
{
    private static void CheckMultiQuestGroups(GameSettingContext settings)
    {
        foreach (var group in settings.MultiQuestGroups)
        {
            for (var i = 0; i < group.Awards.Count; i++)
                CheckAward(settings, group, group.Awards[i], i + 1);
            if (group.DateMultiQuests is not { Length: > 0 } tabs)
                throw new SettingDataException(group, $"任務多日#{group.Id} 多任務群不存在");
            foreach (var tab in tabs)
                CheckTab(settings, group, tab);
        }
    }

    private static void CheckAward(GameSettingContext settings, MultiQuestGroupSetting group, MultiQuestGroupAward award, int number)
    {
        var (exists, kind) = award.AwardType switch
        {
            MultiQuestGroupAwardType.Item => (settings.Items.Find(award.AwardId) != null, "道具"),
            MultiQuestGroupAwardType.Hero => (settings.Heros.Find(award.AwardId) != null, "英雄"),
            MultiQuestGroupAwardType.Monster => (settings.Monsters.Find(award.AwardId) != null, "魔獸"),
            _ => (false, "類別"),
        };
        if (!exists)
            throw new SettingDataException(group, $"任務多日#{group.Id} 目標{number}獎勵{kind}不存在");
    }

    private static void CheckTab(GameSettingContext settings, MultiQuestGroupSetting group, MultiQuestGroupSetting.DateMultiQuest tab)
    {
        var place = $"任務多日#{group.Id} 多任務群#{tab.DateMultiQuestId}";
        if (tab.QuestInfos is not { Length: > 0 } infos)
            throw new SettingDataException(group, $"{place} 群任務資訊不存在");
        foreach (var info in infos)
        {
            if (!settings.Quests.TryFind(info.QuestId, out var quest))
                throw new SettingDataException(group, $"{place} 任務#{info.QuestId} 資料不存在");
            if (quest.QuestPlace != QuestPlace.Group)
                throw new SettingDataException(quest, $"任務#{quest.Id} 任務類型錯誤 => 必須為群組任務");
        }
    }
}
