/*
 * Shows one win-point reward as reached or not, and lists its contents on a press. SetData keeps
 * the reward and ShowRewardAlert reads it, so a press before the first SetData does nothing.
 */
using GameCore.ItemsGameCore;
using GameCore.PvpGameCore;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>A chest that win points open. The server pays it by itself; a press only shows what it holds.</summary>
public sealed class WinPointRewardObj : GameComponent
{
    private const uint TitleString = 409;

    [Wired] private Text WinPoint = null!;
    [Wired] private Button RewardBtn = null!;
    [Wired] private Image RewardBtnImg = null!;
    [Wired] private Image RewardBtnBlock = null!;
    [Wired] private SceneObject NeedPointArea = null!;
    [Wired] private SceneObject IsGetArea = null!;

    private MonsterPvpAccumulationRewardSetting? m_RewardSetting;

    public void SetData(MonsterPvpPlayerData record, MonsterPvpAccumulationRewardSetting reward)
    {
        m_RewardSetting = reward;
        // Having exactly the needed points is enough: 50 points reach a reward at 50, while 49 do
        // not.
        var isReached = record.WinPoint >= reward.PointCnt;
        WinPoint.Content = $"{reward.PointCnt}";
        RewardBtnImg.Load(reward.IconPath(isReached));
        // This second image gets the same picture once the reward is reached, and null before
        // that.
        RewardBtnBlock.Load(isReached ? reward.IconPath(isReached) : null);
        (NeedPointArea.Active, IsGetArea.Active) = (!isReached, isReached);
    }

    public void ShowRewardAlert()
    {
        // The list takes ItemData, so each reward item is wrapped in one with an empty id,
        // carrying only its item id and number.
        if (m_RewardSetting != null)
            WindowHost.Open<AlertRewardList>()?.SetData([.. m_RewardSetting.AllItems.Select(item => new ItemData(Guid.Empty, item.uItemID, item.Num))], null, TitleString, 0);
    }

    protected override void OnCreated() => RewardBtn.Clicked = ShowRewardAlert;
}
