/*
 * Resets daily stage counts and pays the quests of weekly activities. A quest is earned when the
 * item log reaches its number and ActivityQuests has no entry for it; writing that entry marks it
 * as paid. Players claim while the activity is open, and Review mails the rest after it has
 * closed; both rely on the same entry, so neither pays what the other has paid.
 */
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;
using ResultType = GameCore.MapGameCore.M2C_GetActivityQuestReward.ResultType;

namespace PracticeServer.Modules.Maps;

/// <summary>Stages, and the quests of the weekly activities that run on them.</summary>
public class MapModule(GameSettingContext settings, RewardGiver rewards) : Module
{
    /// <summary>Where attempts are limited, the count of wins is that of the day.</summary>
    public override void BeginDay(Player player)
    {
        // A stage that the settings no longer hold gives null, which isn't greater than 0, so its
        // record keeps its count.
        foreach (var record in player.Stages.GetAll().Where(record => settings.Stages.Find(record.StageId)?.LaunchTimeLimit > 0))
        {
            record.ClearCnt = 0;
            player.Changes.Stages.Add(record);
        }
    }

    public override void SignIn(Player player) => Review(player);

    /// <summary>What an activity's item had earned comes by mail once the activity has closed.</summary>
    public override void Review(Player player)
    {
        // A default CloseDateTime means that no end is set. Without that test, such an activity
        // would count as closed long ago.
        foreach (var activity in settings.WeeklyActivitys.Where(activity => activity.Show && activity.CloseDateTime != default && player.Now >= activity.CloseDateTime))
        {
            // ToArray fixes the list before the entries are written. A lazy query would run again
            // for the mail, find those entries and bring no rewards.
            var earned = settings.ActivityQuest.Where(quest => quest.WeeklyActivityId == activity.Id && IsEarned(player, quest)).ToArray();
            if (earned.Length == 0)
                continue;
            // These entries keep the next Review from mailing the same rewards again.
            player.ActivityQuests.UpdateData(earned.Select(quest => new ActivityQuestData(player.Id, quest.Id)));
            Mail.SendUnclaimed(player, $"You had earned them in \"{activity.Name}\".", earned.SelectMany(GetRewards));
        }
    }

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
    [
        new M2C_LoadStage { Datas = [.. player.Stages.GetAll()] },
        new M2C_LoadActivityQuest { QuestDatas = [.. player.ActivityQuests.GetAll()] },
    ];

    public M2C_GetActivityQuestReward GetReward(C2M_GetActivityQuestReward request, Player player)
    {
        var result = Check(player, request.QuestXid);
        if (result != ResultType.Success)
            return new() { Result = result, QuestXid = request.QuestXid };
        var gains = Claim(player, request.QuestXid, out var quest);
        return new() { QuestXid = request.QuestXid, UpdateQuest = quest, GetItems = Sum(gains) };
    }

    public M2C_GetAllActivityQuestReward GetAllRewards(C2M_GetAllActivityQuestReward request, Player player)
    {
        // This is also the answer to a null or empty list. If nothing can be paid, the last
        // refusal is the one reported.
        var refusal = ResultType.NoFinQuest;
        var quests = new List<ActivityQuestData>();
        var gains = new List<GetItemBoxData>();
        foreach (var id in (request.QuestXids ?? []).Distinct())
        {
            // Each quest is checked after the one before has been paid, so the room is measured
            // with those rewards in the bag. With two earned quests and room for one, the first is
            // paid, the second is left out, and the reply is a success that lists only the first.
            if (Check(player, id) is var result and not ResultType.Success)
            {
                refusal = result;
                continue;
            }
            gains.AddRange(Claim(player, id, out var quest));
            quests.Add(quest);
        }
        // The cast goes by number, so both enums must give the same refusal the same value.
        return quests.Count == 0
            ? new() { Result = (M2C_GetAllActivityQuestReward.ResultType)refusal }
            : new() { UpdateQuests = [.. quests], GetItems = Sum(gains) };
    }

    /// <summary>What was collected counts, even when it is spent again.</summary>
    private static bool IsEarned(Player player, ActivityQuestSetting quest) =>
        quest.Open == Solution.YES && player.ItemLogs.GetItemLogCount(quest.ItemId) >= quest.FinishNum && !player.ActivityQuests.TryGet(quest.Id, out _);

    private ResultType Check(Player player, uint questId)
    {
        if (settings.ActivityQuest.Find(questId) is not { Open: Solution.YES } quest
            || settings.WeeklyActivitys.Find(quest.WeeklyActivityId)?.ActivityIsOpen(player.Now) != true)
            return ResultType.DataError;
        // A quest that was already paid is refused here too, with the same result as an unfinished
        // one.
        if (!IsEarned(player, quest))
            return ResultType.NoFinQuest;
        return rewards.FindRoom(player, GetRewards(quest)) == Room.Enough ? ResultType.Success : ResultType.SaveGetItemFaulted;
    }

    /// <summary>
    /// Needs a Success from Check just before: it tests neither the room nor whether the quest
    /// exists or was paid.
    /// </summary>
    private GetItemBoxData[] Claim(Player player, uint questId, out ActivityQuestData quest)
    {
        player.ActivityQuests.UpdateData(quest = new ActivityQuestData(player.Id, questId));
        var gains = GetRewards(settings.ActivityQuest.Find(questId)!);
        rewards.Give(player, gains);
        return gains;
    }

    private static GetItemBoxData[] GetRewards(ActivityQuestSetting quest) =>
        [.. quest.QuestGetItems.Select(item => Rewards.Item(item.XID, (uint)item.Number))];

    private static ItemCnt[] Sum(IEnumerable<GetItemBoxData> gains) => [.. Rewards.Sum(gains).Select(gain => new ItemCnt(gain.SettingId, gain.Amount))];
}
