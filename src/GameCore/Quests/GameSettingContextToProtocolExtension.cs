namespace GameCore.QuestsGameCore;

public static class GameSettingContextToProtocolExtension
{
    public static QuestSetting? GetSetting(this QuestData data, GameSettingContext settings) => settings.Quests.Find(data.QuestXid);

    /// <summary>Whether a daily quest has run out; it then counts as neither complete nor finished.</summary>
    public static bool NeedRefresh(this QuestData data, GameSettingContext settings, DateTime nowTime)
    {
        if (data.GetSetting(settings)?.QuestPlace != QuestPlace.Daily)
            return false;
        settings.TryGetSysVal(SysValSetting.ID.DailyQuestRefreshTime, out int hour);
        return nowTime >= data.UpdateTime.Date.AddDays(1).AddHours(hour);
    }
}
