using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using GameCore.QuestsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Battle;

public partial class BattleModule
{
    /// <summary>Challenges are quests that only a won battle of their stage completes. Each pays once, and at once.</summary>
    /// <returns>All challenges of the stage.</returns>
    private EventFinishData[] PayChallenges(C2M_BattleFinish request, Player player)
    {
        List<EventFinishData> challenges = [];
        foreach (var row in settings.BattleEvents.Where(row => row.StageID == request.uStageID).DistinctBy(row => row.CompleteQuest))
        {
            if (settings.Quests.Find(row.CompleteQuest) is not { QuestType: QuestType.ForBattleEvent } quest || !quest.IsOpen(player.Now))
                continue;
            var wasClear = player.Quests.GetQuestData(quest.Id) is { Step: QuestData.Status.FINISH };
            var isNew = !wasClear && request.CollectData.Any(met => met.uQuestID == quest.Id && met.nCount >= Math.Max(quest.FinishNum, 1));
            if (isNew)
            {
                var record = new QuestData(player.Id, quest.Id, QuestData.Status.FINISH, player.Now, quest.FinishNum);
                player.Quests.UpdateQuest(record);
                player.Changes.Quests.Add(record);
                rewards.Give(player, quest.QuestGetItems.Select(item => Rewards.Item(item.XID, (uint)item.Number)));
            }
            challenges.Add(new() { BattleEventID = row.Id, QuestID = quest.Id, IsClear = wasClear || isNew, NewClear = isNew });
        }
        return [.. challenges];
    }

    /// <summary>Things picked up for a quest add up over battles; the quest is claimed like any other.</summary>
    private static void CountFinds(Player player, BattleClaims claims)
    {
        foreach (var quest in player.Quests.GetAll().Where(quest => quest.CheckStatus(QuestData.Status.RECEIVE)))
        {
            if (claims.CountFinds(quest.QuestXid) is not (> 0 and var count))
                continue;
            quest.SetFinCount(quest.FinCount + count);
            player.Changes.Quests.Add(quest);
        }
    }
}
