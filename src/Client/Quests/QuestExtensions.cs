/*
 * Tells from a quest's record whether its reward waits or was claimed, and adds up how many
 * rewards can be claimed. GetTotalConform sums the daily quests, the quest manager's own count and
 * the achievements. The daily and achievement counts go through the quests of their place, look at
 * the record first and turn to the clock or the player's progress where it doesn't settle the
 * matter.
 */
using Assets.Modules.Characters;
using Assets.Modules.Quests;
using GameCore;
using GameCore.QuestsGameCore;

namespace Vyr.Quests;

/// <summary>Judges records of quests, and counts the rewards that can be claimed now.</summary>
public static class QuestExtensions
{
    /// <summary>Whether the reward was claimed; a daily quest that has run out begins again.</summary>
    public static bool IsFinish(this QuestData record, GameSettingContext settings, DateTime now) =>
        record.Step == QuestData.Status.FINISH && !record.NeedRefresh(settings, now);

    /// <summary>Whether the reward waits.</summary>
    public static bool IsComplete(this QuestData record, GameSettingContext settings, DateTime now) =>
        record.Step == QuestData.Status.COMPLETE && !record.NeedRefresh(settings, now);

    public static int GetTotalConform(GameSettingContext settings, Character character, QuestManager quests, ServerTimeManager serverTime) =>
        GetDailyConform(settings, quests, serverTime, character) + quests.GetQuestConformCount() + GetAchievementConform(settings, quests, character);

    public static int GetDailyConform(GameSettingContext settings, QuestManager quests, ServerTimeManager serverTime, Character character)
    {
        var now = serverTime.ServerTime;
        return (settings.QuestPlaceGroups.GetValueOrDefault(QuestPlace.Daily) ?? []).Count(IsDone);

        bool IsDone(QuestSetting quest)
        {
            // With a Target1 of 12 this holds from 12:00 to the end of the day, by server time.
            var isTime = quest.QuestCondition.QuestType == QuestType.TimeToTarget && now.Hour >= quest.QuestCondition.Target1;
            if (quests.GetQuestData(quest.Id) is { } record)
            {
                /// <summary>
                /// Has to come before the looks at Step: a record that has run out still carries
                /// its old step, and an old FINISH would hide a reward that is due again.
                /// </summary>
                if (record.NeedRefresh(settings, now))
                    return isTime;
                if (record.Step == QuestData.Status.FINISH)
                    return false;
                if (record.Step == QuestData.Status.COMPLETE)
                    return true;
            }

            // Reached without a record, or with one that is neither complete nor finished.
            return isTime && quests.CheckQuestData(character, quest);
        }
    }

    public static int GetAchievementConform(GameSettingContext settings, QuestManager quests, Character character)
    {
        return (settings.QuestPlaceGroups.GetValueOrDefault(QuestPlace.Achievement) ?? []).Count(IsDone);

        bool IsDone(QuestSetting quest)
        {
            var step = quests.GetQuestData(quest.Id)?.Step;
            if (step == QuestData.Status.FINISH || !quests.CheckQuestData(character, quest))
                return false;
            var condition = quest.QuestCondition;
            // A Num of 0 would be met by any progress, so such a quest counts only once its record
            // says COMPLETE.
            return step == QuestData.Status.COMPLETE
                || (condition.Num != 0 && quests.GetNowNum(character, condition.QuestType, quest) >= condition.Num);
        }
    }
}
