/*
 * Shows one reward of an event as a list cell and holds the rule for when it can be claimed.
 * CheckState compares the item log with the quest's goal and then looks for a claim record;
 * SetDate draws from that, and FindClaimable uses it to filter an event's quests for the list
 * window and the front page's alert. No state is cached, so callers must ask again after a claim
 * or a change in the log.
 */
using Assets.Modules.Items;
using Assets.Modules.Maps;
using GameCore.MapGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Activities;

/// <summary>One reward of an event, and how near the player is to it.</summary>
public sealed class WeeklyActivityQuestObj : GameComponent
{
    [Wired] private Text QuestTitle = null!;
    [Wired] private Text QuestContent = null!;
    [Wired] private Text ScheduleVal = null!;
    [Wired] private Slider ScheduleBar = null!;
    [Wired] private SceneObject Done = null!;
    [Wired] private SceneObject Block = null!;
    [Wired] private Button GetBtn = null!;
    [Wired] private ItemObj ItemObj = null!;

    /// <summary>The rewards of an event that wait.</summary>
    public static uint[] FindClaimable(WeeklyActivitySetting activity) =>
        [.. Settings.ActivityQuest.Where(quest => quest.WeeklyActivityId == activity.Id && CheckState(quest) == WeeklyActivityQuestObjState.Finish).Select(quest => quest.Id)];

    /// <summary>
    /// The goal is tested first, so a claim record matters only once it is met. With FinishNum 100,
    /// a count of 99 gives unFinish; 100 gives Finish, or Down if the manager holds the quest's id.
    /// </summary>
    public static WeeklyActivityQuestObjState CheckState(ActivityQuestSetting quest) =>
        Collected(quest) < quest.FinishNum ? WeeklyActivityQuestObjState.unFinish
        : Service<ActivityQuestManager>().TryGet(quest.Id, out _) ? WeeklyActivityQuestObjState.Down
        : WeeklyActivityQuestObjState.Finish;

    public void SetDate(ActivityQuestSetting quest, Action claim)
    {
        // Caps the count at the goal: 130 collected of 100 is shown as 100/100.
        var (state, count) = (CheckState(quest), Math.Min(Collected(quest), quest.FinishNum));
        (QuestTitle.Content, QuestContent.Content) = (quest.Name, quest.QuestConditionStr);
        ScheduleVal.Content = $"{count}/{quest.FinishNum}";
        // The cast keeps 30 of 100 from becoming 0 in integer division. A goal of 0 takes the
        // other branch, so nothing is divided by zero and the bar is full.
        ScheduleBar.Value = count < quest.FinishNum ? (float)count / quest.FinishNum : 1;
        // Done is lit while the reward still waits to be claimed; Block marks the claimed one.
        Done.Active = state == WeeklyActivityQuestObjState.Finish;
        Block.Active = state == WeeklyActivityQuestObjState.Down;
        GetBtn.IsInteractable = state == WeeklyActivityQuestObjState.Finish;
        GetBtn.Clicked = claim;
        // Shows the first item alone. A null or empty list, or an id missing from the settings,
        // clears the icon.
        if (quest.QuestGetItems is [var (id, amount), ..] && Settings.Items.Find(id) is { } item)
            ItemObj.SetData(item, amount, doTip: true);
        else
            ItemObj.Empty();
    }

    private static uint Collected(ActivityQuestSetting quest) => Service<ItemLogManager>().GetItemLogCount(quest.ItemId);
}
