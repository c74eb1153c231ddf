/*
 * Shows a reward with its name until the button hides it and runs the callback. ContinueLoginWnd
 * chains two of these, today's reward opening tomorrow's.
 */
using GameCore;
using GameCore.ItemsGameCore;
using Vyr.Engine;

namespace Vyr.Activities;

/// <summary>Shows one reward of the login calendar large.</summary>
public sealed class AlertRewardWnd : GameComponent
{
    [Wired] private ContinueLoginReward Reward = null!;
    [Wired] private Text RewardName = null!;
    [Wired] private Button ConfirmBtn = null!;

    /// <summary>
    /// Stays true after closing, which keeps ContinueLoginWnd from showing the rewards twice.
    /// </summary>
    public bool IsShowed { get; private set; }

    public void SetData(SpecialValueGroup group, Action? callBack)
    {
        IsShowed = true;
        Object.Active = true;
        foreach (var tween in Object.GetAllBelow<UITweener>())
            tween.ResetToPlay();
        Reward.SetData(group);
        var reward = Rewards.Of(group);
        // Heroes and items have their names in separate tables; an unknown id leaves the name
        // empty.
        RewardName.Content = (reward.Type == GetItemBoxData.GetItemDataType.Hero
            ? Settings.Heros.Find(reward.SettingId)?.Name : Settings.Items.Find(reward.SettingId)?.ItemName) ?? "";
        ConfirmBtn.Clicked = () =>
        {
            Object.Active = false;
            callBack?.Invoke();
        };
    }
}
