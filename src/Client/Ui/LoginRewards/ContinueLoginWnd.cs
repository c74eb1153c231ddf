using System.Collections;
using System.Numerics;
using Assets.Modules.Characters;
using GameCore;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>
/// The clock of the login rewards. Its hand goes on by a day with each login in a row, and each day it points at a
/// reward. The server has paid that already; this only shows it.
/// </summary>
public sealed class ContinueLoginWnd : Component
{
    private const string Layout = "GUI/LoginReward/ContinueLoginWnd";
    private const uint RewardsRow = 1;
    private const int Cycle = 7;

    /// <summary>The clock has eight marks; the uppermost is the start.</summary>
    private const float DayAngle = -45;

    private const int Ticks = 3;
    private const float HourHandDur = 0.25f;
    private const float RewardPause = 0.125f;
    private const float LookTime = 1;

    /// <summary>How far each gear turns in a day. Small ones turn further, and neighbours the other way.</summary>
    private static readonly float[] GearAngles = [22.5f, -33.75f, 33.75f, -90];

    [Wired] private Button BlockBtn = null!;
    [Wired] private Button CloseBtn = null!;
    [Wired] private SceneObject HourHand = null!;
    [Wired] private SceneObject[] Gears = null!;
    [Wired] private ContinueLoginReward[] Rewards = null!;
    [Wired] private SceneObject GoOnHint = null!;
    [Wired] private AlertRewardWnd AlertRewardWndNow = null!;
    [Wired] private AlertRewardWnd AlertRewardWndNext = null!;

    private SpecialValueGroup?[] _groups = [];
    private int _loginDays;
    private Routine? _show;

    /// <summary>The days of the cycle, counted from 0.</summary>
    private int Today => (_loginDays + Cycle - 1) % Cycle;

    private int Tomorrow => _loginDays % Cycle;

    /// <summary>Opens the clock; nothing if the game data have no rewards for it.</summary>
    /// <param name="isNeedShowAni">Whether the day is still to be counted before the player's eyes. Otherwise the clock only tells how things stand.</param>
    public static ContinueLoginWnd? Create(SceneObject parent, bool isNeedShowAni)
    {
        if (GData.Instance.GetRequiredService<GameSettingContext>().SpecialValues.Find(RewardsRow) is not { } row)
            return null;
        var window = Layouts.Open<ContinueLoginWnd>(Layout, parent);
        window._groups = row.ValueGroups;
        window._loginDays = GData.Instance.GetRequiredService<Character>().ContinueLoginCount;
        window.SetData(isNeedShowAni);
        return window;
    }

    /// <summary>Counts the day: the rewards appear, the hand goes on, and the reward of today gets its stamp.</summary>
    public void ShowAllAni() => _show = StartRoutine(CountDay());

    private void SetData(bool isNeedShowAni)
    {
        for (var day = 0; day < Rewards.Length; day++)
            Rewards[day].SetData(_groups[day], day, isCollected: day < (isNeedShowAni ? Today : _loginDays));
        HourHand.LocalAngles = AngleOf(isNeedShowAni ? Today : Today + 1);
        BlockBtn.Clicked = isNeedShowAni ? Skip : Close;
        CloseBtn.Clicked = Close;
        CloseBtn.Object.Active = !isNeedShowAni;
        GoOnHint.Active = false;
        if (!isNeedShowAni)
            return;
        foreach (var reward in Rewards)
            reward.Object.LocalScale = new Vector3(0, 0, 1);
    }

    private IEnumerator CountDay()
    {
        foreach (var reward in Rewards)
        {
            reward.ShowIcon();
            yield return Wait.Seconds(RewardPause);
        }

        yield return Wait.Seconds(RewardPause);
        for (var tick = 1; tick <= Ticks; tick++)
        {
            TweenRotation.Begin(HourHand, HourHandDur, AngleOf(Today + (float)tick / Ticks));
            foreach (var (gear, angle) in Gears.Zip(GearAngles))
                TweenRotation.Begin(gear, HourHandDur, gear.LocalAngles + new Vector3(0, 0, angle / Ticks));
            yield return Wait.Seconds(HourHandDur);
        }

        yield return Rewards[Today].ShowGet();
        yield return Wait.Seconds(LookTime);
        ShowPrompts();
    }

    /// <summary>Who has no patience sees the end at once.</summary>
    private void Skip()
    {
        _show?.Stop();
        foreach (var reward in Rewards)
            reward.ShowIconSkip();
        TweenRotation.Begin(HourHand, 0, AngleOf(Today + 1));
        Rewards[Today].ShowGetSkip();
        ShowPrompts();
    }

    private void ShowPrompts()
    {
        BlockBtn.Clicked = Close;
        GoOnHint.Active = true;
        AlertRewardWndNow.SetData(_groups[Today], () => AlertRewardWndNext.SetData(_groups[Tomorrow], null));
    }

    private void Close() => Get<PopupFade>()!.Close();

    private static Vector3 AngleOf(float day) => new(0, 0, DayAngle * day);
}
