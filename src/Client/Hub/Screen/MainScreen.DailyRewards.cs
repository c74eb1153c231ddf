using System.Collections;
using Assets.Modules.ActivityLoginGifts;
using GameCore.ActivityLoginGiftGameCore;
using Vyr.Activities;
using Vyr.Engine;

namespace Vyr.Hub;

// What the first login of a day brings.
public sealed partial class MainScreen
{
    private const float ClockFadeTime = 0.25f;

    private void CheckContinueLogin()
    {
        if (Character.FirstLoginToday)
            StartRoutine(ShowContinueLogin(null, () => CheckActivityLoginGift(CheckDispersionTutorial)));
        else
            CheckActivityLoginGift(CheckDispersionTutorial);
    }

    /// <summary>Shows the reward of the day, and goes on when the player has seen it.</summary>
    private IEnumerator ShowContinueLogin(Action? shown, Action next)
    {
        Character.FirstLoginToday = false;
        var clock = WindowHost.Open<ContinueLoginWnd>();
        if (clock == null || !clock.Init())
        {
            clock?.Close();
            next();
            yield break;
        }

        clock.ClickBlockAction = _ => clock.StartRoutine(clock.WndTeenAlpha(1, 0, ClockFadeTime, () =>
        {
            clock.Object.Destroy();
            next();
        }));
        LoadingCanvas.SetLoad(100, 100);
        yield return Wait.Until(() => IsLoaded);
        clock.ShowAllAni(shown);
    }

    private void CheckActivityLoginGift(Action next)
    {
        var manager = Service<ActivityLoginGiftManager>();
        ActivityLoginGiftSetting[] calendars = [.. manager.GetShowLoginGiftSettings(ServerTimeManager.ServerTime)];
        if (calendars.Length > 0)
            StartRoutine(ShowLoginGifts(calendars, manager, next));
        else
            next();
    }

    /// <summary>Shows the gift calendars of running events.</summary>
    private IEnumerator ShowLoginGifts(ActivityLoginGiftSetting[] calendars, ActivityLoginGiftManager manager, Action next)
    {
        if (WindowHost.Open<ActivityLoginGiftManageWnd>() is not { } window)
        {
            next();
            yield break;
        }

        window.CloseAction = () =>
        {
            window.Object.Destroy();
            next();
        };
        foreach (var calendar in calendars)
        {
            window.CreatLoginGiftWnd(calendar);
            manager.SetFirsLoginTodayFlag(calendar.Id);
        }

        LoadingCanvas.SetLoad(100, 100);
        yield return Wait.Until(() => IsLoaded);
        window.ShowReward();
    }
}
