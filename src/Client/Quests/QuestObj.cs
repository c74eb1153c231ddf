using GameCore;
using GameCore.QuestsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Quests;

/// <summary>A quest in a list: what it asks, how far it has come, what it pays, and the button to claim that or to go there.</summary>
public sealed class QuestObj : GameComponent
{
    private const uint GoString = 6006;
    private const uint ClaimString = 6007;
    private const uint OverString = 6008;

    /// <summary>How many rewards there is room for.</summary>
    public int MostRewards = 3;

    [Wired] private QuestLabel Label = null!;
    [Wired] private Text QuestTitle = null!;
    [Wired] private Text QuestContent = null!;
    [Wired] private Slider ScheduleBar = null!;
    [Wired] private Text ScheduleVal = null!;
    [Wired] private CellGroup ItemAnchor = null!;
    [Wired] private Button ClaimButton = null!;
    [Wired] private Button GoButton = null!;

    /// <summary>Marks and covers a quest whose reward was claimed.</summary>
    [Wired] private SceneObject Clear = null!;

    private readonly QuestJudge _judge = Service<QuestJudge>();

    /// <param name="isAhead">The day of its event has not come yet.</param>
    public void SetData(QuestSetting quest, IQuestList window, bool isAhead = false)
    {
        var isClaimed = _judge.IsClaimed(quest);
        var canClaim = !isClaimed && _judge.CanClaim(quest);
        var progress = _judge.GetProgress(quest);
        Label.Show(quest.QuestPlace, isClaimed);
        Clear.Active = isClaimed;
        QuestTitle.Content = quest.Name;
        QuestContent.Content = quest.QuestConditionStr;
        ShowProgress(canClaim ? progress.Full : progress);
        ItemAnchor.Show<ItemObj, QuestRewardData>([.. QuestRewardData.Of(quest, Settings).Take(MostRewards)], ShowReward);
        ClaimButton.Object.Active = canClaim;
        ClaimButton.Clicked = () => window.Claim(quest);
        var isOver = !_judge.Counts(quest);
        GoButton.Object.Active = !isClaimed && !canClaim && !isAhead && (isOver || QuestGuide.IsShowGoTo(quest.QuestType));
        GoButton.IsInteractable = !isOver;
        GoButton.Caption = Settings.GetString(isOver ? OverString : GoString);
        GoButton.Clicked = () => window.GotoQuestPlace(quest);
    }

    protected override void OnCreated() => ClaimButton.Caption = Settings.GetString(ClaimString);

    private void ShowProgress(QuestProgress progress)
    {
        ScheduleBar.Value = progress.Share;
        ScheduleVal.Content = progress.ToString();
    }

    private static void ShowReward(ItemObj cell, QuestRewardData reward) => cell.SetData(reward.Setting, reward.Number, doTip: true);
}
