using GameCore.QuestsGameCore;

namespace GameCore.MultiQuestGroupGameCore;

public static class MultiQuestGroupExtension
{
    /// <summary>The event whose days are counted from the creation of the character.</summary>
    public const uint CreateRoleMultiQuestGroupGroupId = 1;

    /// <summary>How many days that event runs.</summary>
    public const int EndTimeDay = 14;

    /// <summary>The score that the player's finished quests make by now; tabs that are not open yet do not count.</summary>
    public static int GetTotalMultiQuestScore(
        this MultiQuestGroupSetting xml, QuestManagerBase questManager, DateTime checkNowTime, DateTime characterCreateTime)
    {
        var starter = xml.GroupId == CreateRoleMultiQuestGroupGroupId;
        var days = GetDaysBetween(characterCreateTime, checkNowTime);
        return (xml.DateMultiQuests ?? [])
            .Where((tab, day) => starter ? days >= day : tab.DateStartTime <= checkNowTime && checkNowTime <= tab.DateEndTime)
            .SelectMany(tab => tab.QuestInfos ?? [])
            .Where(info => questManager.GetQuestData(info.QuestId)?.Step == QuestData.Status.FINISH)
            .Sum(info => info.QuestScore);
    }

    internal static int GetDaysBetween(DateTime from, DateTime to) => (to.Date - from.Date).Days;
}
