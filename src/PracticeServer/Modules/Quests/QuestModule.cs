using GameCore.ItemsGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Quests;

/// <summary>
/// Quests that nobody hands out begin by themselves as soon as their conditions hold. All are looked at after each request,
/// so that no module has to know which of its doings a quest waits for.
/// </summary>
public partial class QuestModule(GameSettingContext settings, RewardGiver rewards) : Module
{
    /// <summary>Before any module's sign-in, since an event counts the points of what its quests had earned.</summary>
    public override void StartAnew(Player player) => SendUnclaimed(player);

    public override void SignIn(Player player)
    {
        // A clock that was far ahead must not hold the day's quests back until that date. One put back by a day pays none twice.
        foreach (var quest in player.Quests.GetAll(quest => quest.UpdateTime > player.Now.AddDays(1)))
            quest.UpdateTime = player.Now;
        Review(player);
    }

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadQuest { QuestDatas = [.. player.Quests.GetAll(quest => !IsSecret(quest))] }];

    public override void Review(Player player)
    {
        SendUnclaimed(player);
        foreach (var setting in settings.Quests.Where(setting => IsRunning(player, setting)))
        {
            var quest = player.Quests.GetQuestData(setting.Id);
            if (quest == null && setting.AcceptNpc == 0 && IsOffered(player, setting))
                quest = Start(player, setting);
            if (quest == null)
                continue;
            if (quest.NeedRefresh(settings, player.Now))
            {
                quest.Refresh(player.Now);
                player.Changes.Quests.Add(quest);
            }
            // What was to be handed in has been sold or used meanwhile.
            if (quest.CheckStatus(QuestData.Status.COMPLETE) && !CanDeliver(player, setting))
                quest.SetStep(QuestData.Status.RECEIVE);
            if (quest.CheckStatus(QuestData.Status.RECEIVE))
                Advance(player, setting, quest);
        }
        player.Changes.Quests.RemoveWhere(IsSecret);
        // A claim has the quests looked at twice.
        player.ForgetDeeds();
    }

    public M2C_AcceptQuest Accept(C2M_AcceptQuest request, Player player)
    {
        if (settings.Quests.Find(request.QuestId) is not { } setting)
            return new() { result = M2C_AcceptQuest.Result.NoQuestData };
        if (player.Quests.GetQuestData(setting.Id) is { } quest)
            return new() { result = M2C_AcceptQuest.Result.QuestIsExist, UpdateQuest = quest };
        return IsRunning(player, setting) && IsOffered(player, setting)
            ? new() { result = M2C_AcceptQuest.Result.Success, UpdateQuest = Start(player, setting) }
            : new() { result = M2C_AcceptQuest.Result.NotOpen };
    }

    public void Talk(C2M_CheckTalkWithNpcQuest request, Player player) => player.Note(QuestType.TalkToNPC, 1, request.NpcXid);

    public M2C_GetQuestReward GetReward(C2M_GetQuestReward request, Player player)
    {
        // An hour or a new day may have come since the last request, and the client shows both at once.
        Review(player);
        var quest = player.Quests.GetQuestData(request.QuestXid);
        var setting = quest?.GetSetting(settings);
        var result = quest == null || setting == null ? M2C_GetQuestReward.ResultType.NoQuestData
            : IsGone(player, setting) ? M2C_GetQuestReward.ResultType.NotOpen
            : quest.CheckStatus(QuestData.Status.FINISH) ? M2C_GetQuestReward.ResultType.AlreadyReport
            : HasNoRoom(player, setting) ? M2C_GetQuestReward.ResultType.BadgeCountMax
            : quest.CheckStatus(QuestData.Status.COMPLETE) && TryDeliver(player, setting) ? M2C_GetQuestReward.ResultType.Success
            : M2C_GetQuestReward.ResultType.NotComplete;
        var reply = new M2C_GetQuestReward { QuestXid = request.QuestXid, Result = result };
        if (result == M2C_GetQuestReward.ResultType.Success)
            reply.GetItems = Finish(player, setting!, quest!);
        reply.UpdateQuests = quest == null ? [] : [quest];
        return reply;
    }

    public M2C_GetAllQuestReward GetAllRewards(C2M_GetAllQuestReward request, Player player)
    {
        Review(player);
        var finished = new List<QuestData>();
        var gains = new List<ItemCnt>();
        foreach (var id in (request.QuestXids ?? []).Distinct())
        {
            if (player.Quests.GetQuestData(id) is not { } quest || !quest.CheckStatus(QuestData.Status.COMPLETE)
                || quest.GetSetting(settings) is not { } setting || IsGone(player, setting) || HasNoRoom(player, setting) || !TryDeliver(player, setting))
                continue;
            gains.AddRange(Finish(player, setting, quest));
            finished.Add(quest);
        }
        return new()
        {
            Result = finished.Count > 0 ? M2C_GetAllQuestReward.ResultType.Success : M2C_GetAllQuestReward.ResultType.NoCompleteQuest,
            UpdateQuests = [.. finished],
            QuestXids = [.. finished.Select(quest => quest.QuestXid)],
            CoinData = player.Coins,
            GetItems = [.. gains.GroupBy(gain => gain.uItemID, (item, same) => new ItemCnt(item, (uint)same.Sum(gain => gain.Num)))],
        };
    }

    /// <summary>The client hears of an extra reward of the day when it is earned, so that it stamps it when it is claimed.</summary>
    private bool IsSecret(QuestData quest) => quest.CheckStatus(QuestData.Status.RECEIVE) && quest.GetSetting(settings)?.QuestType == QuestType.FinishDailyQuest;

    /// <summary>The quests of an event count on their days only, and for those who have chosen their side.</summary>
    private bool IsRunning(Player player, QuestSetting setting) =>
        setting.IsOpen(player.Now) && !IsChallenge(setting)
        && (setting.QuestPlace != QuestPlace.Group
            || settings.MultiQuestGroupRelation.QuestCheckCan(setting.Id, player.Now, player.MultiQuestGroups, player.Character.CreateTime));

    /// <summary>The quest's event has closed, and its rewards can no longer be claimed there.</summary>
    private bool IsGone(Player player, QuestSetting setting) => setting.QuestPlace == QuestPlace.Group
        && settings.MultiQuestGroups.Any(group => group.Has(setting.Id) && player.Now >= group.GetClosing(player.Character.CreateTime));

    /// <summary>The battle module pays those with the victory; they are never begun or claimed.</summary>
    private bool IsChallenge(QuestSetting setting) =>
        setting.QuestType == QuestType.ForBattleEvent && settings.BattleEvents.Any(row => row.CompleteQuest == setting.Id);

    private static bool IsOffered(Player player, QuestSetting setting) =>
        player.Quests.CheckPreCondition(setting, player.Character.Level, player.Stages.GetAll(), player.Heros.GetAll(), player.Now);

    private static QuestData Start(Player player, QuestSetting setting)
    {
        var quest = new QuestData(player.Id, setting.Id, QuestData.Status.RECEIVE, player.Now, 0);
        player.Quests.UpdateQuest(quest);
        player.Changes.Quests.Add(quest);
        return quest;
    }

    private void Advance(Player player, QuestSetting setting, QuestData quest)
    {
        var count = QuestCount.Get(player, setting.QuestCondition, quest.FinCount, settings);
        if (count != quest.FinCount)
        {
            quest.SetFinCount(count);
            player.Changes.Quests.Add(quest);
        }
        var isComplete = setting.QuestType == QuestType.ForBattleEvent ? count >= Math.Max(setting.FinishNum, 1) : player.Quests.CheckAllFinComplete(
            setting, quest, player.Character.Level, player.Character.GID != null, player.Coins,
            [.. player.Heros.GetAll()], [.. player.Stages.GetAll()], [.. player.Items.GetAll()]);
        if (!isComplete)
            return;
        quest.SetStep(QuestData.Status.COMPLETE);
        player.Changes.Quests.Add(quest);
    }

    private bool HasNoRoom(Player player, QuestSetting setting) =>
        rewards.FindRoom(player, setting.QuestGetItems.Select(item => Rewards.Item(item.XID, (uint)item.Number))) != Room.Enough;

    private static bool CanDeliver(Player player, QuestSetting setting) =>
        setting.QuestCondition is not { QuestType: QuestType.ConsignQuestItem } wanted || player.Purse.HasItem(wanted.Target1, wanted.Num);

    /// <summary>Takes the items that the quest wants handed in.</summary>
    private static bool TryDeliver(Player player, QuestSetting setting)
    {
        if (!CanDeliver(player, setting))
            return false;
        if (setting.QuestCondition is { QuestType: QuestType.ConsignQuestItem } wanted)
            player.Purse.TakeItem(wanted.Target1, (uint)wanted.Num);
        return true;
    }

    private ItemCnt[] Finish(Player player, QuestSetting setting, QuestData quest)
    {
        Close(player, setting, quest);
        var gains = GetGains(setting);
        rewards.Give(player, gains.Select(gain => Rewards.Item(gain.uItemID, gain.Num)));
        return gains;
    }

    private static void Close(Player player, QuestSetting setting, QuestData quest)
    {
        quest.SetStep(QuestData.Status.FINISH);
        quest.FinishTime = player.Now;
        if (setting.AcceptNpc != 0)
            player.Note(QuestType.FinishTownQuestTimes);
        if (setting.QuestPlace == QuestPlace.BranchLine)
            player.Note(QuestType.FinishBranchLineQuestCount);
    }

    private static ItemCnt[] GetGains(QuestSetting setting)
    {
        ItemCnt[] gains =
        [
            new(Rewards.ExpItemId, (uint)Math.Max(setting.CharExp, 0)),
            .. setting.QuestGetItems.Select(item => new ItemCnt(item.XID, (uint)item.Number)),
            new(Rewards.StaminaItemId, (uint)Math.Max(setting.GetAp, 0)),
        ];
        return [.. gains.Where(gain => gain.Num > 0)];
    }
}
