/*
 * Fills a popup with the rewards of one event and sends the claims for them. Open hands the event
 * to SetDate, which builds a cell for each reward; a cell's button leads to Claim, while GetAllBtn
 * asks for whatever waits. Both ways end in AfterClaim, which redraws the cells and reports the
 * outcome. Whether a reward waits is not stored here but worked out afresh by
 * WeeklyActivityQuestObj, so _activity must be set before Claimable is read.
 */
using Assets.Modules.Maps;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Activities;

/// <summary>What an event pays for collecting its item, claimed one by one or all at once.</summary>
[Window("GUI/WeeklyActivity/WeeklyActivityQuestListWnd")]
public sealed class WeeklyActivityQuestListWnd : Popup
{
    /// <summary>The texts of the refusals follow it in the order of their codes, which both answers share.</summary>
    private const uint RefusalStrings = 9900;
    /// <summary>
    /// Both answers are cast to uint and compared with this; a code above it has no text here and
    /// goes to the log instead.
    /// </summary>
    private const uint LastRefusal = (uint)M2C_GetActivityQuestReward.ResultType.ActivityQuestManagerError;

    private readonly ActivityQuestManager ActivityQuestManager = Service<ActivityQuestManager>();

    [Wired] private Atlas SpriteAtlas = null!;
    [Wired] private Image BgImage = null!;
    [Wired] private Button ReturnBtn = null!;
    [Wired] private Button GetAllBtn = null!;
    [Wired] private ListView QuestList = null!;
    [Wired] private WeeklyActivityHeroSpineObj SpineArea = null!;

    private WeeklyActivitySetting _activity = null!;

    private uint[] Claimable => WeeklyActivityQuestObj.FindClaimable(_activity);

    public static void Open(WeeklyActivitySetting activity) => WindowHost.Open<WeeklyActivityQuestListWnd>()?.SetDate(activity);

    protected override void OnCreated()
    {
        base.OnCreated();
        ReturnBtn.Clicked = Close;
        // Claimable is read inside the lambda, so the ids sent are those that wait when the
        // request is made, not when the window opened.
        GetAllBtn.Clicked = () => Ask<M2C_GetAllActivityQuestReward>(
            () => ActivityQuestManager.SendGetAllQuestReward(Claimable), answer => AfterClaim((uint)answer.Result, answer.GetItems));
    }

    private void SetDate(WeeklyActivitySetting activity)
    {
        _activity = activity;
        BgImage.SetImage(SpriteAtlas[activity.RewardBackground], isResize: false);
        var quests = Settings.ActivityQuest.Where(quest => quest.WeeklyActivityId == activity.Id).ToArray();
        QuestList.Show<WeeklyActivityQuestObj>(quests.Length, (cell, i) => cell.SetDate(quests[i], () => Claim(quests[i])));
        GetAllBtn.IsInteractable = Claimable.Length > 0;
        SpineArea.Host(activity.RewardSd, activity.RewardDialogue, activity.RewardExpression);
    }

    private void Claim(ActivityQuestSetting quest) => Ask<M2C_GetActivityQuestReward>(
        () => ActivityQuestManager.SendGetQuestReward(quest.Id), answer => AfterClaim((uint)answer.Result, answer.GetItems));

    /// <summary>
    /// Zero is success and shows the rewards, if any came. A refusal n shows text 9900 + n, so code
    /// 1 gives 9901.
    /// </summary>
    private void AfterClaim(uint result, ItemCnt[]? items)
    {
        // Runs for refusals too, so the cells and the button follow the current state whatever the
        // answer was.
        QuestList.Refresh();
        GetAllBtn.IsInteractable = Claimable.Length > 0;
        if (result > LastRefusal)
            EngineLog.Info($"{result}");
        else if (result != 0)
            AlertMessage.Create(RefusalStrings + result);
        else if (items is { Length: > 0 })
            AlertRewardList.Show(items.Select(item => new ItemData(Guid.Empty, item.uItemID, item.Num)).ToArray());
    }
}
