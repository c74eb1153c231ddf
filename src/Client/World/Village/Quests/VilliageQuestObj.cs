/*
 * Fills a row of VillageQuestList from a quest and its record. The record and the hour decide
 * between three states that exclude one another: a mark for a finished quest, a report button for
 * a ready one, and otherwise a button that leads to the task. The bar is worked out apart from
 * that, in GetProgress.
 */
using GameCore.QuestsGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Quests;

namespace MapSpace;

/// <summary>A quest in the village's list, with the button to go where it is done or to report it.</summary>
public sealed class VilliageQuestObj : GameComponent
{
    private const int MAX_ITEM_AMOUNT = 3;

    [Wired] private QuestLabel Label = null!;
    [Wired] private Text Title = null!;
    [Wired] private Text Content = null!;
    [Wired] private CellGroup RewardAnchor = null!;
    [Wired] private Slider ScheduleBar = null!;
    [Wired] private Text ScheduleVal = null!;
    [Wired] private Button GoToBtn = null!;
    [Wired] private Button ReportBtn = null!;
    [Wired] private SceneObject Clear = null!;

    public void SetData(VillageQuestData data, Action report)
    {
        var (quest, record, _) = data;
        var now = Service<ServerTimeManager>().ServerTime;
        var isFinished = record.IsFinish(Settings, now);
        // A TimeToTarget quest is ready from its hour on, even if the record is not complete yet:
        // with Target1 at 12, it is not ready at 11:59 and is at 12:00.
        var isReady = record.IsComplete(Settings, now) || (quest.QuestType == QuestType.TimeToTarget && now.Hour >= quest.QuestCondition.Target1);
        var progress = GetProgress(quest, record, now);
        Label.Show(quest.QuestPlace, isFinished);
        Title.Content = quest.Name;
        Content.Content = quest.QuestConditionStr;
        RewardAnchor.Show<ItemObj, QuestRewardData>(
            [.. QuestRewardData.Of(quest, Settings).Take(MAX_ITEM_AMOUNT)], (cell, reward) => cell.SetData(reward.Setting, reward.Number, doTip: true));
        ScheduleBar.Value = progress.Share;
        ScheduleVal.Content = progress.ToString();
        Clear.Active = isFinished;
        ReportBtn.Object.Active = !isFinished && isReady;
        ReportBtn.Clicked = report;
        GoToBtn.Object.Active = !isFinished && !isReady;
        GoToBtn.Clicked = FindWay(quest);
        // Where FindWay knows no way, the button can still be seen but not pressed.
        GoToBtn.IsInteractable = GoToBtn.Clicked != null;
    }

    /// <summary>
    /// With Target1 at 12 and Num 0, the hour gives 0 and 1 at 12:30, then 1 and 1 at 13:00; the
    /// second value is kept from falling below 1.
    /// </summary>
    private static QuestProgress GetProgress(QuestSetting quest, QuestData record, DateTime now)
    {
        // The hour is counted when it is over, though the quest can be reported as soon as it strikes.
        if (quest.QuestCondition is { QuestType: QuestType.TimeToTarget } hour)
            return new(now.Hour > hour.Target1 ? 1 : 0, Math.Max(hour.Num, 1));
        // What the judge counts gives way to the full value once the record is complete.
        var progress = Service<QuestJudge>().GetProgress(quest);
        return record.IsComplete(Settings, now) ? progress.Full : progress;
    }

    /// <summary>
    /// Both ordered stage types need a stage other than 0. Without one, and for types not named
    /// here, the result is null, which disables the button.
    /// </summary>
    private static Action? FindWay(QuestSetting quest) => quest.QuestType switch
    {
        QuestType.ConsignQuestItem or QuestType.DefeatEnemy or QuestType.DefeatTargetAreaEnemy or QuestType.ClearStageArea => () => QuestWayWnd.Open(quest),
        QuestType.ClearOrderStage or QuestType.ClearOrderStageMulit when quest.QuestStage != 0 => () => VillageLaunchWnd.OpenFromList(quest),
        _ => null,
    };
}
