using GameCore.ItemsGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.ProtocolHandler;
using GameCore.QuestsGameCore;
using Vyr.Engine;

namespace Vyr.Quests;

// Each finished quest is a point, and points earn awards, one after the other.
public sealed partial class ShowMultiQuestGroupWnd
{
    private const uint RefusedString = 2526;

    [Wired] private Text TotalScoreText = null!;
    [Wired] private MultiQuestAward[] Awards = null!;
    [Wired] private Button GetAwardBtn = null!;

    public void Claim(QuestSetting quest) => Ask<M2C_GetQuestReward>(() => m_QuestManager.SendGetQuestReward(quest.Id), AfterGetQuestReward);

    private void ShowAwards()
    {
        m_MultiQuestGroupManager.TryGet(Group.Id, out var record);
        var score = Group.QuestGroupId == 0 ? 0 : m_QuestManager.GetAll(quest =>
            quest.Step == QuestData.Status.FINISH && quest.GetSetting(Settings)?.QuestGroupId == Group.QuestGroupId).Count();
        TotalScoreText.Content = $"{score}";
        var canClaim = false;
        for (var i = 0; i < Awards.Length; i++)
        {
            Awards[i].Object.Active = i < Group.Awards.Count;
            if (i >= Group.Awards.Count)
                continue;
            var isClaimed = record?.GetAwardIndex > i;
            var isReached = record != null && !isClaimed && score >= Group.Awards[i].Score;
            Awards[i].SetData(Group.Awards[i], isReached, isClaimed);
            canClaim |= isReached;
        }

        GetAwardBtn.IsInteractable = canClaim;
    }

    private void ClaimAward() =>
        Ask<M2C_GetMultiQuestGroupAward>(() => m_MultiQuestGroupManager.SendGetMultiQuestGroupAward(Group.Id), AfterGetAward);

    private void AfterGetAward(M2C_GetMultiQuestGroupAward reply)
    {
        ShowAwards();
        if (reply.Result != M2C_GetMultiQuestGroupAward.ErrorResult.Success)
        {
            AlertMessage.Create(reply.Result.ToString());
            return;
        }

        var gains = reply.ShowGets ?? [];
        var others = string.Join('\n', gains.Where(gain => gain.GetAwardType != MultiQuestGroupAwardType.Item).Select(GetName));
        ItemData[] items = [.. gains.Where(gain => gain.GetAwardType == MultiQuestGroupAwardType.Item).Select(gain => new ItemData(Guid.Empty, gain.GetAwardId, gain.GetAwardNum))];
        ShowGains(items, others == "" ? null : () => AlertMessage.Create(others));
    }

    /// <summary>Heroes and monsters join by name.</summary>
    private string GetName(MultiQuestGet gain) => gain.GetAwardType == MultiQuestGroupAwardType.Hero
        ? Settings.Heros.Find(gain.GetAwardId)?.Name ?? $"{gain.GetAwardId}"
        : $"{Settings.Monsters.Find(gain.GetAwardId)?.Name ?? $"{gain.GetAwardId}"} * {gain.GetAwardNum}";

    private void AfterGetQuestReward(M2C_GetQuestReward reply)
    {
        if (reply.Result != M2C_GetQuestReward.ResultType.Success)
        {
            AlertMessage.Create(reply.Result == M2C_GetQuestReward.ResultType.BadgeCountMax ? SharedStrings.TooManyBadges : RefusedString);
            return;
        }

        ShowGains([.. (reply.GetItems ?? []).Select(gain => new ItemData(Guid.Empty, gain.uItemID, gain.Num))], null);
        ShowQuests();
        ShowAwards();
    }

    private static void ShowGains(ItemData[] items, Action? next)
    {
        if (items.Length > 0)
            AlertRewardList.Show(items, next);
        else
            next?.Invoke();
    }
}
