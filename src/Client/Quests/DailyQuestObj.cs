/*
 * Shows one tier of the daily rewards and plays the stamp if the tier becomes claimed while it is
 * on view. The first SetData with a tier fills the cell, and further calls with the same tier only
 * look for a new claim. OnDisabled forgets the tier, so the next call fills the cell anew.
 */
using GameCore;
using GameCore.QuestsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Quests;

/// <summary>What a number of finished daily quests earns. It is stamped when it is claimed; if its quest had begun before, it is marked the next time the tab opens.</summary>
public sealed class DailyQuestObj : GameComponent
{
    private const uint ConditionString = 6005;

    [Wired] private Text Condition = null!;
    [Wired] private ItemObj Item = null!;
    [Wired] private SceneObject FinishArea = null!;
    [Wired] private SceneObject FinishPic = null!;
    [Wired] private Template DailyQuestFinishAnimPrefab = null!;

    private readonly QuestJudge _judge = Service<QuestJudge>();
    private QuestSetting? targetQuest;
    private bool _hadBegun;

    public uint QuestId => targetQuest?.Id ?? 0;

    /// <summary>The stamp is coming down.</summary>
    public bool PlayAnimate { get; private set; }

    /// <summary>
    /// False while no tier is set and once the tier is claimed; reaching the number exactly is
    /// enough.
    /// </summary>
    public bool IsReachedBy(int points) => targetQuest != null && !_judge.IsClaimed(targetQuest) && points >= targetQuest.QuestCondition.Num;

    public void SetData(QuestSetting tier)
    {
        var isClaimed = _judge.IsClaimed(tier);
        if (tier == targetQuest)
        {
            // PlayClear activates FinishArea, so the last condition keeps the stamp from starting
            // again on the next call.
            if (isClaimed && !_hadBegun && !FinishArea.Active)
                PlayClear();
            return;
        }

        (targetQuest, _hadBegun) = (tier, _judge.HasBegun(tier));
        Condition.Content = Settings.Strings.Format(ConditionString, tier.QuestCondition.Num);
        var reward = tier.QuestGetItems.FirstOrDefault();
        Item.Object.Active = reward != null;
        Item.SetData(Settings.Items.Find(reward?.XID ?? 0), reward?.Number ?? 0, doTip: true);
        FinishArea.Active = FinishPic.Active = isClaimed;
    }

    protected override void OnDisabled()
    {
        // The cell may be hidden while the stamp is still coming down, and PlayAnimate must not
        // stay true then.
        EndAnimation();
        targetQuest = null;
    }

    private void PlayClear()
    {
        PlayAnimate = true;
        FinishArea.Active = true;
        // The finished picture waits for EndAnimation, so it doesn't show beneath the falling
        // stamp.
        FinishPic.Active = false;
        DailyQuestFinishAnimPrefab.Copy<DailyQuestFinishAnim>(FinishArea).OnFinish = EndAnimation;
    }

    private void EndAnimation()
    {
        PlayAnimate = false;
        FinishPic.Active = true;
    }
}
