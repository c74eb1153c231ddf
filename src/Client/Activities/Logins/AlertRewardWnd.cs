using GameCore;
using Vyr.Engine;

namespace Vyr.Activities;

/// <summary>Shows one reward of the login calendar large.</summary>
public sealed class AlertRewardWnd : GameComponent
{
    [Wired] private ContinueLoginReward Reward = null!;
    [Wired] private Text RewardName = null!;
    [Wired] private Button ConfirmBtn = null!;

    public bool IsShowed { get; private set; }

    public void SetData(SpecialValueGroup group, Action? callBack)
    {
        IsShowed = true;
        Object.Active = true;
        foreach (var tween in Object.GetAllBelow<UITweener>())
            tween.ResetToPlay();
        Reward.SetData(group);
        RewardName.Content = (group.TargetType == ObjType.Item ? Settings.Items.Find(group.TargetId)?.ItemName : Settings.Heros.Find(group.TargetId)?.Name) ?? "";
        ConfirmBtn.Clicked = () =>
        {
            Object.Active = false;
            callBack?.Invoke();
        };
    }
}
