using GameCore;
using Vyr.Engine;

namespace Vyr.Activities;

/// <summary>Shows one reward of the login calendar large.</summary>
public sealed class AlertRewardWnd : Component
{
    [Wired] private ContinueLoginReward Reward = null!;
    [Wired] private Button ConfirmBtn = null!;

    public bool IsShowed { get; private set; }

    public void SetData(SpecialValueGroup group, Action? callBack)
    {
        IsShowed = true;
        Object.Active = true;
        foreach (var tween in Object.GetAllBelow<UITweener>())
            tween.ResetToPlay();
        Reward.SetData(group);
        ConfirmBtn.Clicked = () =>
        {
            Object.Active = false;
            callBack?.Invoke();
        };
    }
}
