/*
 * Claims quest rewards and event awards, and shows what they bring. Both requests go through Ask,
 * which is given the call that sends and the method that takes the answer; a refusal is shown by
 * ClaimRefusal and brings no gains. Quest rewards are gathered and shown by _gains, while an
 * award's gains pass through the ShowGet routine, one window after another. ShowAwards redraws the
 * awards from score and record after a paid quest and after each answer about an award.
 */
using System.Collections;
using DrawCardSpace;
using GameCore.DrawCardGameCore;
using GameCore.ItemsGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.ProtocolHandler;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace Vyr.Quests;

// Each finished quest is a point, and points earn awards, one after the other.
public sealed partial class ShowMultiQuestGroupWnd
{
    [Wired] private Text TotalScoreText = null!;
    [Wired] private MultiQuestAward[] Awards = null!;
    [Wired] private Button GetAwardBtn = null!;

    private readonly EventJudge _judge = Service<EventJudge>();
    private readonly QuestGains _gains = new();

    public void Claim(QuestSetting quest)
    {
        // Begin notes the level as long as no gains are gathered, so the next claim overwrites the
        // level left by a refused one, which added nothing.
        _gains.Begin();
        Ask<M2C_GetQuestReward>(() => m_QuestManager.SendGetQuestReward(quest.Id), AfterGetQuestReward);
    }

    private void ShowAwards()
    {
        m_MultiQuestGroupManager.TryGet(Group.Id, out var record);
        var score = _judge.GetScore(Group);
        TotalScoreText.Content = $"{score}";
        var canClaim = false;
        for (var i = 0; i < Awards.Length; i++)
        {
            Awards[i].Object.Active = i < Group.Awards.Count;
            if (i >= Group.Awards.Count)
                continue;
            // GetAwardIndex works as the number of awards claimed so far: at 2, awards 0 and 1 are
            // claimed and award 2 can be reached. Without a record the comparison with null is
            // false, and isReached is false too.
            var isClaimed = record?.GetAwardIndex > i;
            var isReached = record != null && !isClaimed && score >= Group.Awards[i].Score;
            Awards[i].SetData(Group.Awards[i], isReached, isClaimed ? GetPicPatch(Group.PicDir, Group.PicIcon) : null);
            canClaim |= isReached;
        }

        GetAwardBtn.IsInteractable = canClaim;
    }

    private void ClaimAward() =>
        Ask<M2C_GetMultiQuestGroupAward>(() => m_MultiQuestGroupManager.SendGetMultiQuestGroupAward(Group.Id), AfterGetAward);

    private void AfterGetAward(M2C_GetMultiQuestGroupAward reply)
    {
        ShowAwards();
        TopStatusBar.Instance?.UpdateQuestConform();
        if (reply.Result != M2C_GetMultiQuestGroupAward.ErrorResult.Success)
        {
            ClaimRefusal.Show(reply.Result);
            return;
        }

        if (reply.ShowGets is not { Length: > 0 } gains)
            return;
        ItemData[] items = [.. OfType(MultiQuestGroupAwardType.Item).Select(gain => new ItemData(Guid.Empty, gain.GetAwardId, gain.GetAwardNum))];
        var monsters = string.Join('\n', OfType(MultiQuestGroupAwardType.Monster).Select(gain => MultiQuestAward.Describe(gain.GetAwardType, gain.GetAwardId, gain.GetAwardNum)));
        StartRoutine(ShowGet(items, monsters, reply.ResultDatas ?? []));

        IEnumerable<MultiQuestGet> OfType(MultiQuestGroupAwardType type) => gains.Where(gain => gain.GetAwardType == type);
    }

    /// <summary>Items in a list, monsters by name, and at last the heroes on the summoning stage.</summary>
    private static IEnumerator ShowGet(ItemData[] items, string monsters, DrawCardResultData[] heroes)
    {
        if (items.Length > 0)
            AlertRewardList.Show(items);
        // Passes at once if no list is open; otherwise the next window waits until the player has
        // closed this one.
        yield return Wait.While(() => WindowHost.Find<AlertRewardList>() != null);
        if (monsters != "")
            AlertMessage.Create(monsters);
        yield return Wait.While(() => WindowHost.Find<AlertMessage>() != null);
        if (heroes.Length > 0)
            CommonDrawCardAnimWnd.Create()?.SetData(heroes);
    }

    private void AfterGetQuestReward(M2C_GetQuestReward reply)
    {
        if (reply.Result != M2C_GetQuestReward.ResultType.Success)
        {
            ClaimRefusal.Show(reply.Result);
            return;
        }

        _gains.Add(reply.GetItems);
        _gains.Show();
        // Sorts anew, so that a quest now recorded as finished moves to the end; Refresh would
        // leave it in its place.
        ShowQuests();
        ShowAwards();
    }
}
