using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Maps;

/// <summary>Stages, and the quests of the weekly activities that run on them.</summary>
public class MapModule(GameSettingContext settings, RewardGiver rewards) : Module
{
    /// <summary>Where attempts are limited, the count of wins is that of the day.</summary>
    public override void SignIn(Player player, bool firstToday)
    {
        if (!firstToday)
            return;
        foreach (var record in player.Stages.GetAll().Where(record => settings.Stages.Find(record.StageId)?.LaunchTimeLimit > 0))
            record.ClearCnt = 0;
    }

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
    [
        new M2C_LoadStage { Datas = [.. player.Stages.GetAll()] },
        new M2C_LoadActivityQuest { QuestDatas = [.. player.ActivityQuests.GetAll()] },
    ];

    public M2C_GetActivityQuestReward GetReward(C2M_GetActivityQuestReward request, Player player)
    {
        if (!IsComplete(player, request.QuestXid))
            return new() { Result = M2C_GetActivityQuestReward.ResultType.NoFinQuest, QuestXid = request.QuestXid };
        var gains = Claim(player, request.QuestXid, out var quest);
        return new() { QuestXid = request.QuestXid, UpdateQuest = quest, GetItems = gains };
    }

    public M2C_GetAllActivityQuestReward GetAllRewards(C2M_GetAllActivityQuestReward request, Player player)
    {
        var quests = new List<ActivityQuestData>();
        var gains = new List<ItemCnt>();
        foreach (var id in (request.QuestXids ?? []).Distinct().Where(id => IsComplete(player, id)))
        {
            gains.AddRange(Claim(player, id, out var quest));
            quests.Add(quest);
        }
        return quests.Count == 0
            ? new() { Result = M2C_GetAllActivityQuestReward.ResultType.NoFinQuest }
            : new() { UpdateQuests = [.. quests], GetItems = [.. gains] };
    }

    /// <summary>What was collected counts, even when it is spent again.</summary>
    private bool IsComplete(Player player, uint questId) =>
        settings.ActivityQuest.Find(questId) is { Open: Solution.YES } quest
        && player.ItemLogs.GetItemLogCount(quest.ItemId) >= quest.FinishNum
        && !player.ActivityQuests.TryGet(questId, out _);

    private ItemCnt[] Claim(Player player, uint questId, out ActivityQuestData quest)
    {
        player.ActivityQuests.UpdateData(quest = new ActivityQuestData(player.Id, questId));
        ItemCnt[] gains = [.. settings.ActivityQuest.Find(questId)!.QuestGetItems.Select(item => new ItemCnt(item.XID, (uint)item.Number))];
        rewards.Give(player, gains.Select(gain => Rewards.Item(gain.uItemID, gain.Num)));
        return gains;
    }
}
