/*
 * Gathers the stage's challenges and counts those that are finished. UpdatePage runs
 * CheckChallenge, which rebuilds m_BattleEventList; OpenChallenge hands that list to the challenge
 * window as it stands.
 */
using Assets.Modules.Battle;
using Assets.Modules.Quests;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;

namespace MapSpace;

// The stage's events that complete a quest.
public sealed partial class LaunchWnd
{
    [Wired] private Button ChallengeBtn = null!;
    [Wired] private Text ChallengeFinish = null!;
    [Wired] private SceneObject ChallengeMark = null!;

    private List<BattleEventEx> m_BattleEventList = [];

    public void CheckChallenge()
    {
        if (m_StageSetting == null)
            return;
        List<BattleEventSetting> rows = [.. Settings.BattleEvents.Where(row => row.StageID == m_StageSetting.Id && row.CompleteQuest != 0)];
        // Only events whose quest is marked open get in. A missing quest fails the pattern too.
        m_BattleEventList =
        [
            .. rows.Where(row => Settings.Quests.Find(row.CompleteQuest) is { Open: Solution.YES }).Select(row => new BattleEventEx
            {
                data = row,
                isGetItem = Service<QuestManager>().GetQuestData(row.CompleteQuest) is { Step: QuestData.Status.FINISH },
            }),
        ];
        // Several events can complete one quest, so quests are counted, not events: three events
        // for two quests, one of them finished, give "1/2" and leave the mark on.
        var quests = m_BattleEventList.DistinctBy(challenge => challenge.data!.CompleteQuest).ToList();
        var finished = quests.Count(challenge => challenge.isGetItem);
        ChallengeFinish.Content = $"{finished}/{quests.Count}";
        ChallengeMark.Active = finished != quests.Count;
        // Looks at the rows before the filter for open quests, so the button also shows when none
        // of them is open yet.
        ChallengeBtn.Object.Active = rows.Count > 0;
    }

    public void OpenChallenge()
    {
        if (m_StageSetting != null)
            ChallengeWnd.Open(m_BattleEventList);
    }
}
