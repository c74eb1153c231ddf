/*
 * Checks the open groups of quests: that their awards exist, and that their tabs list quests which
 * exist and have the place Group. CheckMultiQuestGroups takes the awards of a group first, through
 * FindMissing, and then its tabs, through CheckTab. Closed groups are passed over, so their
 * mistakes show once they are opened.
 */
using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;

namespace GameCore;

internal static partial class SettingDataCheck
{
    private static IEnumerable<SettingDataException> CheckMultiQuestGroups(GameSettingContext settings)
    {
        foreach (var group in settings.MultiQuestGroups.Where(group => group.IsOpen))
        {
            foreach (var (index, award) in group.Awards.Index())
            {
                // Null from FindMissing means that the award is there. The index counts from 0 and
                // the text from 1, so index 0 is named award 1.
                if (FindMissing(settings, award) is { } missing)
                    yield return new SettingDataException(group, $"任務多日#{group.Id} 目標{index + 1}獎勵{missing.Kind}不存在 (award {index + 1}: {missing.Meaning})");
            }
            // Null and an empty array both count as no tabs, and tabs has a value in the else
            // branch alone.
            if (group.DateMultiQuests is not { Length: > 0 } tabs)
                yield return new SettingDataException(group, $"任務多日#{group.Id} 多任務群不存在 (it has no tabs)");
            else
                foreach (var misfit in tabs.SelectMany(tab => CheckTab(settings, group, tab)))
                    yield return misfit;
        }
    }

    /// <summary>
    /// The award type decides in which table AwardId is looked up, so the same number may exist as
    /// an item and be missing as a hero. A type without an arm counts as missing whatever its id,
    /// so a new type needs an arm here.
    /// </summary>
    private static (string Kind, string Meaning)? FindMissing(GameSettingContext settings, MultiQuestGroupAward award) => award.AwardType switch
    {
        MultiQuestGroupAwardType.Item => settings.Items.Find(award.AwardId) != null ? null : ("道具", $"there is no item {award.AwardId}"),
        MultiQuestGroupAwardType.Hero => settings.Heros.Find(award.AwardId) != null ? null : ("英雄", $"there is no hero {award.AwardId}"),
        MultiQuestGroupAwardType.Monster => settings.Monsters.Find(award.AwardId) != null ? null : ("魔獸", $"there is no monster {award.AwardId}"),
        _ => ("類別", "there is no such kind"),
    };

    private static IEnumerable<SettingDataException> CheckTab(GameSettingContext settings, MultiQuestGroupSetting group, MultiQuestGroupSetting.DateMultiQuest tab)
    {
        var place = $"任務多日#{group.Id} 多任務群#{tab.DateMultiQuestId}";
        if (tab.QuestInfos is not { Length: > 0 } infos)
        {
            yield return new SettingDataException(group, $"{place} 群任務資訊不存在 (this tab has no quests)");
            yield break;
        }
        foreach (var info in infos)
        {
            // The quest must be found before its place can be read. A missing quest is blamed on
            // the row of the group, a wrong place on the row of the quest.
            if (!settings.Quests.TryFind(info.QuestId, out var quest))
                yield return new SettingDataException(group, $"{place} 任務#{info.QuestId} 資料不存在 (there is no quest {info.QuestId})");
            else if (quest.QuestPlace != QuestPlace.Group)
                yield return new SettingDataException(quest, $"任務#{quest.Id} 任務類型錯誤 => 必須為群組任務 (its place must be Group)");
        }
    }
}
