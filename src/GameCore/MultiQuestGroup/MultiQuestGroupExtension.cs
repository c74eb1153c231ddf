using GameCore.QuestsGameCore;

namespace GameCore.MultiQuestGroupGameCore;

public static class MultiQuestGroupExtension
{
    /// <summary>The event whose days are counted from the creation of the character.</summary>
    public const uint CreateRoleMultiQuestGroupGroupId = 1;

    /// <summary>The last day on which the quests of that event count; the day of the creation is day 0.</summary>
    public const int EndTimeDay = 14;

    public static bool IsFromCreation(this MultiQuestGroupSetting group) => group.GroupId == CreateRoleMultiQuestGroupGroupId;

    /// <summary>When the quests of the event stop counting. What they have earned can still be claimed.</summary>
    public static DateTime GetEnd(this MultiQuestGroupSetting group, DateTime characterCreateTime)
    {
        if (!group.IsFromCreation())
            return group.EndTime;
        var (end, closing) = (characterCreateTime.Date.AddDays(EndTimeDay + 1), group.GetClosing(characterCreateTime));
        return end < closing ? end : closing;
    }

    /// <summary>
    /// When the event is gone, with all that nobody has claimed. For the event of the first days, the day of the month in its
    /// break time says after how many days.
    /// </summary>
    public static DateTime GetClosing(this MultiQuestGroupSetting group, DateTime characterCreateTime) =>
        group.IsFromCreation() ? characterCreateTime.Date.AddDays(group.BreakTime.Day) : group.BreakTime;

    /// <summary>Whether the event lists the quest on one of its days.</summary>
    public static bool Has(this MultiQuestGroupSetting group, uint quest) =>
        group.DateMultiQuests?.Any(day => day.QuestInfos?.Any(info => info.QuestId == quest) == true) == true;

    /// <summary>Every quest of the event whose reward was claimed is a point, and points earn its awards.</summary>
    public static int GetScore(this MultiQuestGroupSetting group, QuestManagerBase quests, GameSettingContext settings) => group.QuestGroupId == 0 ? 0
        : quests.GetAll(quest => quest.Step == QuestData.Status.FINISH && quest.GetSetting(settings)?.QuestGroupId == group.QuestGroupId).Count();

    /// <summary>The score that the player's finished quests make by now; tabs that are not open yet do not count.</summary>
    public static int GetTotalMultiQuestScore(
        this MultiQuestGroupSetting xml, QuestManagerBase questManager, DateTime checkNowTime, DateTime characterCreateTime)
    {
        var starter = xml.IsFromCreation();
        var days = GetDaysBetween(characterCreateTime, checkNowTime);
        return (xml.DateMultiQuests ?? [])
            .Where((tab, day) => starter ? days >= day : tab.DateStartTime <= checkNowTime && checkNowTime <= tab.DateEndTime)
            .SelectMany(tab => tab.QuestInfos ?? [])
            .Where(info => questManager.GetQuestData(info.QuestId)?.Step == QuestData.Status.FINISH)
            .Sum(info => info.QuestScore);
    }

    internal static int GetDaysBetween(DateTime from, DateTime to) => (to.Date - from.Date).Days;
}
