using GameCore;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Shows one reward, until the player has seen it.</summary>
public sealed class AlertRewardWnd : Component
{
    [Wired] private ContinueLoginReward Reward = null!;
    [Wired] private Button ConfirmBtn = null!;

    private bool IsShowed;

    /// <summary>Shows the reward, once.</summary>
    public void SetData(SpecialValueGroup? group, Action? callBack)
    {
        if (IsShowed)
            return;
        IsShowed = true;
        Object.Active = true;
        Reward.SetData(group, 0, isCollected: false);
        ConfirmBtn.Clicked = () =>
        {
            Object.Active = false;
            callBack?.Invoke();
        };
    }
}
