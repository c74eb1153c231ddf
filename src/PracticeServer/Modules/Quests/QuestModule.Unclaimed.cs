using GameCore.ItemsGameCore;
using GameCore.QuestsGameCore;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;

namespace PracticeServer.Modules.Quests;

// A quest begins anew with the day or goes with its time. What it has earned comes by mail then, if nobody has claimed it.
public partial class QuestModule
{
    private void SendUnclaimed(Player player)
    {
        var over = (
            from quest in player.Quests.GetAll()
            let setting = quest.GetSetting(settings)
            where setting != null && IsOver(player, setting, quest)
            select (quest, setting)).ToArray();
        List<QuestSetting> earned = [];
        foreach (var (quest, setting) in over)
        {
            // What was to be handed in stays with the player.
            if (quest.CheckStatus(QuestData.Status.COMPLETE) && setting.QuestType != QuestType.ConsignQuestItem)
                Take(quest, setting);
        }
        foreach (var (quest, setting) in over)
        {
            // Claimed in time, the others would have earned this one too.
            if (!quest.CheckStatus(QuestData.Status.FINISH) && setting.QuestType == QuestType.FinishDailyQuest
                && CountFinished(setting.FinishTarget1, quest.GetEndOfDay(settings)) >= setting.FinishNum)
                Take(quest, setting);
        }
        if (earned.Count > 0)
            Mail.SendUnclaimed(player, $"You had finished: {string.Join(", ", earned.Select(setting => setting.Name))}.",
                earned.SelectMany(GetGains).Select(gain => Rewards.Item(gain.uItemID, gain.Num)));

        void Take(QuestData quest, QuestSetting setting)
        {
            Close(player, setting, quest);
            player.Changes.Quests.Add(quest);
            earned.Add(setting);
        }

        int CountFinished(uint group, DateTime endOfDay) => over.Count(other =>
            other.setting.QuestGroupId == group && other.quest.CheckStatus(QuestData.Status.FINISH) && other.quest.GetEndOfDay(settings) == endOfDay);
    }

    /// <summary>Events of several days leave some time for claims after their end.</summary>
    private bool IsOver(Player player, QuestSetting setting, QuestData quest) => quest.NeedRefresh(settings, player.Now) || IsGone(player, setting)
        || (setting.QuestPlace != QuestPlace.Group && setting.EndTime != default && player.Now >= setting.EndTime);
}
