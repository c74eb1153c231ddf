namespace GameCore.QuestsGameCore;

public static class GameSettingContextToProtocolExtension
{
    public static QuestSetting? GetSetting(this QuestData data, GameSettingContext settings) => settings.Quests.Find(data.QuestXid);

    /// <summary>Whether a daily quest has run out; it then counts as neither complete nor finished.</summary>
    public static bool NeedRefresh(this QuestData data, GameSettingContext settings, DateTime nowTime) =>
        data.GetSetting(settings)?.QuestPlace == QuestPlace.Daily && nowTime >= data.GetEndOfDay(settings);

    /// <summary>When the day ends on which the quest began. A night belongs to the day before it.</summary>
    public static DateTime GetEndOfDay(this QuestData data, GameSettingContext settings)
    {
        settings.TryGetSysVal(SysValSetting.ID.DailyQuestRefreshTime, out int hour);
        return Settings.GetNextDailyRefreshTime(data.UpdateTime, TimeSpan.FromHours(hour));
    }
}
