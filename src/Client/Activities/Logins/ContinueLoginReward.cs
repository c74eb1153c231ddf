using System.Collections;
using System.Numerics;
using GameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Activities;

/// <summary>The reward of one day: it pops in, and is stamped when the player has it.</summary>
public sealed class ContinueLoginReward : GameComponent
{
    private const uint DayString = 6504;

    /// <summary>The clock begins on its right.</summary>
    private const int FirstDayOnLeft = 5;
    private const float ShowIconDuration = 0.25f;
    private const float ShowGetDur = 0.25f;

    [Wired] private ItemObj Icon = null!;
    [Wired] private Text ContinueDay = null!;
    [Wired] private TweenAlpha GetArea = null!;
    [Wired] private TweenScale GetTwnS = null!;

    private bool _isClaimed;

    /// <summary>Shows the reward without a stamp.</summary>
    public void SetData(SpecialValueGroup group)
    {
        Icon.SetData(group);
        GetArea.Object.Active = false;
    }

    /// <summary>Fills a day of the board, which is shown later.</summary>
    /// <param name="isClaimed">The player had it on an earlier day.</param>
    public void SetData(SpecialValueGroup group, bool isClaimed)
    {
        SetData(group);
        _isClaimed = isClaimed;
        Icon.Object.LocalScale = Vector3.Zero;
    }

    /// <summary>Shows the day at rest, with its number.</summary>
    /// <param name="day">Counted from 1.</param>
    public void ShowDay(int day, bool isClaimed)
    {
        _isClaimed = isClaimed;
        Icon.IsOnLeft = day >= FirstDayOnLeft;
        ContinueDay.Object.Active = true;
        ContinueDay.Content = Settings.Strings.Format(DayString, day);
        ShowIconSkip();
    }

    public void ShowIcon()
    {
        TweenScale.Begin(Icon.Object, ShowIconDuration, Vector3.One);
        if (_isClaimed)
            FadeStampIn(ShowIconDuration);
    }

    public void ShowIconSkip()
    {
        TweenScale.Begin(Icon.Object, 0, Vector3.One);
        if (_isClaimed)
            FadeStampIn(0);
    }

    /// <summary>Stamps the reward before the player's eyes.</summary>
    public IEnumerator ShowGet()
    {
        FadeStampIn(ShowGetDur);
        GetTwnS.ResetToPlay();
        yield return Wait.While(() => GetTwnS.IsRunning);
    }

    public void ShowGetSkip()
    {
        FadeStampIn(0);
        GetTwnS.Sample(1, true);
        GetTwnS.Enabled = false;
    }

    private void FadeStampIn(float duration)
    {
        GetArea.Object.Active = true;
        GetArea.value = 0;
        TweenAlpha.Begin(GetArea.Object, duration, 1);
    }
}
