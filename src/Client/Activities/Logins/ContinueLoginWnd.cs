using System.Collections;
using System.Numerics;
using Assets.Modules.Characters;
using GameCore;
using GameCore.CharactersGameCore;
using Vyr.Engine;

namespace Vyr.Activities;

/// <summary>
/// The tower clock that rewards players for coming back day after day. The server has paid already; the clock only shows
/// it, and moves on by one day.
/// </summary>
[Window("GUI/ContinueLogin/ContinueLoginWnd")]
public sealed class ContinueLoginWnd : Window
{
    private const float ShowTittleDur = 0.2f;
    private const float BetweenIcons = 0.125f;
    private const float HourHandDur = 0.25f;
    private const float FadeDur = 0.25f;
    private const float PauseBeforeReward = 1;
    private const int StepsOfDay = 3;
    private const float DegreesOfDay = 45;

    [Wired(".")] private TweenAlpha WndTwnA = null!;
    [Wired] private Button BlockBtn = null!;
    [Wired] private Button BackBtn = null!;
    [Wired] private SceneObject ShowArea = null!;
    [Wired] private TweenScale Heading = null!;
    [Wired] private ContinueLoginReward[] Day = null!;
    [Wired] private SceneObject HourHand = null!;
    [Wired] private SceneObject[] LargeGear = null!;
    [Wired] private SceneObject[] MediumGear = null!;
    [Wired] private SceneObject[] SmallGear = null!;
    [Wired] private AlertRewardWnd AlertRewardWndNow = null!;
    [Wired] private AlertRewardWnd AlertRewardWndNext = null!;

    private SpecialValueGroup?[] _rewards = [];
    private int _loginCount;
    private Routine? _show;

    /// <summary>All rewards have been shown, or soon will be: a touch leaves the clock now.</summary>
    private bool _isDone;

    /// <summary>Runs once, when the player leaves the clock; the opener takes it away.</summary>
    public Action<ContinueLoginWnd>? ClickBlockAction { get; set; }

    private int Today => LoginCycle.GetToday(_loginCount);

    /// <summary>Fills the clock; false if the game has no rewards to show.</summary>
    public bool Init()
    {
        _loginCount = Service<Character>().ContinueLoginCount;
        _rewards = Settings.SpecialValues.Find(LoginCycle.Rewards)?.ValueGroups ?? [];
        if (_rewards.ElementAtOrDefault(Today) == null || _rewards.ElementAtOrDefault(LoginCycle.GetTomorrow(_loginCount)) == null)
        {
            EngineLog.Warning("The rewards of today's or tomorrow's login are missing.");
            return false;
        }

        for (var i = 0; i < Day.Length; i++)
        {
            Day[i].Object.Active = _rewards.ElementAtOrDefault(i) != null;
            if (_rewards.ElementAtOrDefault(i) is { } reward)
                Day[i].SetData(reward, i < Today);
        }

        HourHand.LocalAngles = new Vector3(0, 0, -DegreesOfDay * Today);
        return true;
    }

    /// <param name="endAction">Runs when all has been shown, unless the player skipped it.</param>
    public void ShowAllAni(Action? endAction) => _show = StartRoutine(Show(endAction));

    /// <summary>Makes it a plain page, on which the days have their numbers.</summary>
    /// <param name="back">Runs when its button has closed it.</param>
    public void ShowAsPage(Action back)
    {
        ShowEnd();
        foreach (var (place, day) in Day.Index())
            day.ShowDay(place + 1, place <= Today);
        BlockBtn.Object.Active = ShowArea.Active = false;
        BackBtn.Object.Active = true;
        BackBtn.Clicked = () =>
        {
            BackBtn.Clicked = null;
            StartRoutine(WndTeenAlpha(1, 0, FadeDur, () =>
            {
                Object.Destroy();
                back();
            }));
        };
    }

    public IEnumerator WndTeenAlpha(float from, float to, float duration, Action? OnEnd)
    {
        WndTwnA.value = from;
        TweenAlpha.Begin(Object, duration, to);
        yield return Wait.While(() => WndTwnA.IsRunning);
        OnEnd?.Invoke();
    }

    protected override void OnCreated()
    {
        BlockBtn.Clicked = ClickBlock;
        Heading.Object.Active = false;
    }

    private void ClickBlock()
    {
        if (!_isDone)
        {
            Skip();
            return;
        }

        var leave = ClickBlockAction;
        ClickBlockAction = null;
        leave?.Invoke(this);
    }

    private IEnumerator Show(Action? endAction)
    {
        Heading.Object.Active = true;
        Heading.ResetToPlay();
        yield return Wait.Seconds(ShowTittleDur);
        foreach (var day in Day)
        {
            day.ShowIcon();
            yield return Wait.Seconds(BetweenIcons);
        }

        yield return Wait.Seconds(BetweenIcons);
        _isDone = true;
        for (var step = 0; step < StepsOfDay; step++)
        {
            TurnClock(1f / StepsOfDay, HourHandDur);
            yield return Wait.Seconds(HourHandDur);
        }

        yield return Day[Today].ShowGet();
        yield return Wait.Seconds(PauseBeforeReward);
        ShowRewards();
        endAction?.Invoke();
    }

    private void Skip()
    {
        _show?.Stop();
        ShowEnd();
        foreach (var day in Day)
            day.ShowIconSkip();
        Day[Today].ShowGetSkip();
        ShowRewards();
    }

    private void ShowEnd()
    {
        _isDone = true;
        Heading.Object.Active = true;
        Heading.Sample(1, true);
        TurnClock(1, 0);
    }

    /// <summary>Today's reward, and then what waits for those who come back tomorrow.</summary>
    private void ShowRewards()
    {
        if (AlertRewardWndNow.IsShowed)
            return;
        AlertRewardWndNow.SetData(_rewards[Today]!, () => AlertRewardWndNext.SetData(_rewards[LoginCycle.GetTomorrow(_loginCount)]!, null));
    }

    /// <summary>Wheels that touch turn against one another, the smaller the faster.</summary>
    private void TurnClock(float days, float duration)
    {
        Turn(HourHand, -DegreesOfDay * days, duration);
        foreach (var (wheels, degrees) in new[] { (LargeGear, 22.5f), (MediumGear, -33.75f), (SmallGear, 90f) })
        {
            Turn(wheels[0], degrees * days, duration);
            Turn(wheels[1], -degrees * days, duration);
        }
    }

    private static void Turn(SceneObject part, float degrees, float duration) =>
        TweenRotation.Begin(part, duration, part.LocalAngles with { Z = part.LocalAngles.Z + degrees });
}
