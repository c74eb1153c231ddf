using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Quests;
using Assets.Modules.Tips;
using GameCore.ItemsGameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace Vyr.Quests;

// Claiming rewards. Finished daily quests are points, and what the points earn is claimed by itself.
public sealed partial class QuestWnd
{
    private const uint FinishDailyQuestGroup = 1;

    [Wired] private DigitImages DailyFinishNumAnchor = null!;
    [Wired] private CellGroup DailyFinishObjAnchor = null!;
    [Wired] private Button DailyGetAllBtn = null!;

    private readonly Character _character = Service<Character>();
    private readonly ServerTimeManager _serverTime = Service<ServerTimeManager>();
    private readonly TipManager _tips = Service<TipManager>();
    private readonly List<DailyQuestObj> DailyQuestObjs = [];
    private readonly QuestGains rewards = new();

    private int NowDailyFinish;

    public void Claim(QuestSetting quest)
    {
        if (HasNewDay())
            return;
        rewards.Begin();
        if (quest is { QuestPlace: QuestPlace.Character, FinishNpc: not 0 })
            QuestGuide.GoToNpc(quest.FinishNpc, Leave);
        else
            Ask<M2C_GetQuestReward>(() => QuestManager.SendGetQuestReward(quest.Id));
    }

    /// <summary>Then the player comes in anew, and finds what yesterday had earned in the mail box.</summary>
    private static bool HasNewDay() => MainScreen.Instance?.CheckrefershTime() == true;

    private static bool IsTier(QuestSetting quest) => quest is { QuestPlace: QuestPlace.Daily, QuestGroupId: FinishDailyQuestGroup };

    private uint[] FindClaimable() => [.. QuestSettings.Where(quest => !_judge.IsClaimed(quest) && _judge.CanClaim(quest)).Select(quest => quest.Id)];

    private void ClaimAll()
    {
        if (HasNewDay())
            return;
        rewards.Begin();
        ClaimAll(FindClaimable());
    }

    /// <summary>The manager keeps a refusal to itself, but what the request before has brought is still to be shown.</summary>
    private void ClaimAll(uint[] quests) => Ask<M2C_GetAllQuestReward>(
        () => QuestManager.SendGetAllQuestReward(quests),
        reply =>
        {
            if (reply.Result != M2C_GetAllQuestReward.ResultType.Success)
                StartRoutine(ShowGains([]));
        },
        failed: () => StartRoutine(ShowGains([])));

    private void ShowDailyPoints(IEnumerable<QuestSetting> tiers)
    {
        NowDailyFinish = QuestSettings.Count(quest => quest.QuestGroupId != 0 && _judge.IsClaimed(quest));
        DailyFinishNumAnchor.Show(NowDailyFinish);
        DailyQuestObjs.Clear();
        // The greatest comes first, and is claimed last.
        DailyFinishObjAnchor.Show<DailyQuestObj, QuestSetting>([.. tiers.Reverse()], (cell, tier) =>
        {
            cell.SetData(tier);
            DailyQuestObjs.Insert(0, cell);
        });
    }

    private void AfterGetQuestReward(M2C_GetQuestReward reply)
    {
        if (reply.Result == M2C_GetQuestReward.ResultType.Success)
        {
            AfterClaim([reply.QuestXid], reply.GetItems, reply.UpdateQuests, tiers => Array.ForEach(tiers, QuestManager.SendGetQuestReward));
            return;
        }

        ClaimRefusal.Show(reply.Result);
        // It may have been an extra reward, for which the others waited.
        StartRoutine(ShowGains([]));
    }

    private void AfterGetAllQuestReward(M2C_GetAllQuestReward reply) =>
        AfterClaim(reply.QuestXids, reply.GetItems, reply.UpdateQuests, ClaimAll);

    private void AfterClaim(uint[]? claimed, ItemCnt[]? gains, QuestData[]? updates, Action<uint[]> claim)
    {
        rewards.Add(gains);
        UpdatePage();
        var isPoint = (claimed ?? []).Select(Settings.Quests.Find).Any(quest => quest is { QuestPlace: QuestPlace.Daily } && !IsTier(quest));
        uint[] tiers = isPoint ? [.. DailyQuestObjs.Where(tier => tier.IsReachedBy(NowDailyFinish)).Select(tier => tier.QuestId)] : [];
        // Their answer ends what this one began, with all rewards in one list.
        if (tiers.Length > 0)
            claim(tiers);
        else
            StartRoutine(ShowGains(updates ?? []));
    }

    private IEnumerator ShowGains(QuestData[] updates)
    {
        foreach (var quest in updates)
        {
            if (QuestManager.MeetsPreConditions(_character, quest.GetSetting(Settings)))
                _tips.AddQuest(quest, false);
        }

        yield return Wait.While(() => DailyQuestObjs.Any(tier => tier.PlayAnimate));
        rewards.Show();
    }
}
