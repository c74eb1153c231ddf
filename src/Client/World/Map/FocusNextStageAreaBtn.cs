/*
 * Shows the player the next guide stage and its reward. UpdatePage works the goal out afresh from
 * the quest list, the settings and the stages already passed, then hides the panel or lets Show
 * fill it. It runs at the start and after each successful claim of quest rewards, and no goal is
 * stored between runs.
 */
using Assets.Modules.Maps;
using Assets.Modules.Quests;
using GameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace MapSpace;

/// <summary>Tells which stage the chain of guide quests wants next, and what that brings.</summary>
public sealed class FocusNextStageAreaBtn : GameComponent
{
    private const uint GoalString = 2945;
    private const uint RewardsString = 2946;

    [Wired] private SceneObject Next = null!;
    [Wired("Next")] private Button NextBtn = null!;
    [Wired] private Text NextTitleStageName = null!;
    [Wired] private ItemObj Reward = null!;

    private readonly QuestManager QuestManager = Service<QuestManager>();

    /// <summary>Hides at the end of the chain, and for a goal whose stage is not known.</summary>
    public void UpdatePage()
    {
        // The last match in the order of GetAll counts; ids are not compared.
        var reached = QuestManager.GetAll().LastOrDefault(quest =>
            quest.Step is QuestData.Status.COMPLETE or QuestData.Status.FINISH && Settings.Quests.Find(quest.QuestXid)?.QuestType == QuestType.ClearGuideStage);
        // With nothing reached, the chain begins at a guide quest without prerequisites. If quest
        // 1 is reached and the stage of its successor 2 is already passed, the goal moves on to 3.
        var goal = reached == null
            ? Settings.Quests.FirstOrDefault(quest => quest is { QuestType: QuestType.ClearGuideStage, PreQuests: null or [] })
            : FindNext(reached.QuestXid);
        // A stage can be won before the quest that asks for it has begun: the prize is sure then.
        while (goal != null && Service<MapManager>().StageIsPass(goal.FinishTarget1))
            goal = FindNext(goal.Id);
        var stage = Settings.Stages.Find(goal?.FinishTarget1 ?? 0);
        Next.Active = stage != null;
        if (stage != null)
            Show(stage, goal!.QuestGetItems);
    }

    protected override void OnStart()
    {
        Listen(QuestManager.recvGetQuestReward, reply => AfterClaim(reply.Result, M2C_GetQuestReward.ResultType.Success));
        Listen(QuestManager.recvGetAllQuestReward, reply => AfterClaim(reply.Result, M2C_GetAllQuestReward.ResultType.Success));
        UpdatePage();
    }

    /// <summary>
    /// Looks at the first prerequisite only and gives null at the end of the chain. The loop in
    /// UpdatePage needs that null to stop when all stages are passed, so the chain must not run in
    /// a circle.
    /// </summary>
    private QuestSetting? FindNext(uint quest) => Settings.Quests.FirstOrDefault(next => next.PreQuests is [var first, ..] && first == quest);

    private void AfterClaim(Enum result, Enum success)
    {
        if (result.Equals(success))
            UpdatePage();
        else
            EngineLog.Info($"{result}");
    }

    private void Show(StageSetting stage, QuestGetItem[] rewards)
    {
        NextTitleStageName.Content = Settings.Format(GoalString, stage.ShortName);
        // The window gets the whole list, or null for an empty one, while the icon below shows the
        // first reward only.
        NextBtn.Clicked = () => WindowHost.Open<AlertGoalRewardList>()
            ?.SetData(rewards.Length > 0 ? rewards : null, Settings.Format(RewardsString, stage.Name));
        Reward.Object.Active = rewards.Length > 0;
        if (rewards.Length > 0)
            Reward.SetData(Settings.Items.Find(rewards[0].XID), rewards[0].Number);
        Reward.OpenRaycastTarget(false);
    }
}
