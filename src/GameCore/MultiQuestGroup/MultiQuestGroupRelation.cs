/*
 * Indexes the quests of all events, so that a finished quest can be checked without searching
 * every event. LoadData fills three tables: opening days for the starter event, time windows for
 * the others, and groups that offer a choice. QuestCheckCan then reads the first two and the
 * GetSetlect methods the third. The tabs' dates are copied while loading, so SetDateTime must have
 * run on the settings before.
 */
namespace GameCore.MultiQuestGroupGameCore;

/// <summary>Finds the events that a quest counts for, and the events among which a player chooses.</summary>
public class MultiQuestGroupRelation
{
    /// <summary>Quests of the starter event, with the day (from 0) on which they open.</summary>
    private readonly Dictionary<uint, int> CreateRoleQuestByGroupCheckTime = [];

    /// <summary>
    /// Quests of the other events, each with a single window over all the tabs that list it and the
    /// ids of those events.
    /// </summary>
    private readonly Dictionary<uint, MultiQuestGroupCheck> QuestByGroupCheckTime = [];
    private readonly Dictionary<uint, List<MultiQuestGroupSetting>> MultiQuestGroupByGroupId = [];

    public void LoadData(IEnumerable<MultiQuestGroupSetting> groups)
    {
        foreach (var byGroup in groups.GroupBy(group => group.GroupId))
        {
            foreach (var group in byGroup)
                AddQuests(group);
            // A group with one event leaves nothing to choose, so it gets no entry and
            // GetSetlectMultiQuestGroup returns null for it.
            if (byGroup.Count() > 1)
                MultiQuestGroupByGroupId[byGroup.Key] = [.. byGroup.OrderBy(group => group.Id)];
        }
    }

    /// <summary>
    /// Call it before loading again: LoadData only adds, so old opening days would win over new
    /// ones and old windows could widen but not shrink.
    /// </summary>
    public void Clear()
    {
        CreateRoleQuestByGroupCheckTime.Clear();
        QuestByGroupCheckTime.Clear();
        MultiQuestGroupByGroupId.Clear();
    }

    public IReadOnlyList<MultiQuestGroupSetting>? GetSetlectMultiQuestGroup(uint groupId) =>
        MultiQuestGroupByGroupId.GetValueOrDefault(groupId);

    public IEnumerable<KeyValuePair<uint, List<MultiQuestGroupSetting>>> GetSetlectMultiQuestGroups() => MultiQuestGroupByGroupId;

    /// <summary>Whether finishing the quest counts for an event that the player takes part in.</summary>
    public bool QuestCheckCan(uint questId, DateTime checkNowTime, MultiQuestGroupManagerBase manager, DateTime characterCreateTime)
    {
        // The starter event goes first and decides alone: a quest found here is not looked up
        // among the other events, and the player needs no record of taking part.
        if (CreateRoleQuestByGroupCheckTime.TryGetValue(questId, out var day))
        {
            var passed = MultiQuestGroupExtension.GetDaysBetween(characterCreateTime, checkNowTime);
            // Counts calendar days, not spans of 24 hours. For a character created on 1 March, a
            // quest of day 3 counts from 4 to 15 March.
            return passed <= MultiQuestGroupExtension.EndTimeDay && (day == 0 || passed >= day);
        }
        return QuestByGroupCheckTime.TryGetValue(questId, out var check)
            && check.StartTime <= checkNowTime && checkNowTime <= check.EndTime
            && check.MultiQuestIds.Any(manager.ContainsKey);
    }

    private void AddQuests(MultiQuestGroupSetting group)
    {
        var tabs = group.DateMultiQuests ?? [];
        for (var day = 0; day < tabs.Length; day++)
        {
            foreach (var quest in tabs[day].QuestInfos ?? [])
            {
                // The day is the tab's position, not its dates. A quest listed in several tabs
                // keeps the first day found.
                if (group.IsFromCreation())
                    CreateRoleQuestByGroupCheckTime.TryAdd(quest.QuestId, day);
                else
                    Widen(quest.QuestId, group.Id, tabs[day]);
            }
        }
    }

    private void Widen(uint questId, uint groupId, MultiQuestGroupSetting.DateMultiQuest tab)
    {
        if (!QuestByGroupCheckTime.TryGetValue(questId, out var check))
            QuestByGroupCheckTime[questId] = check = new MultiQuestGroupCheck();
        // A new check starts with its bounds reversed, at MaxValue and MinValue, so the first tab
        // sets both. Tabs of 1 to 3 May and 10 to 12 May make a window from 1 to 12 May.
        if (tab.DateStartTime < check.StartTime)
            check.StartTime = tab.DateStartTime;
        if (tab.DateEndTime > check.EndTime)
            check.EndTime = tab.DateEndTime;
        if (!check.MultiQuestIds.Contains(groupId))
            check.MultiQuestIds.Add(groupId);
    }
}
