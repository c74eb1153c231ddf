/*
 * Runs the steps after login as a chain: the daily reward, then the gift calendars, then
 * CheckDispersionTutorial. Each step receives the rest as its next action and must call it even
 * when it has nothing to show, or the later steps would not come. Both reward windows hand over
 * through FadeOver when the player dismisses them.
 */
using System.Collections;
using Assets.Modules.ActivityLoginGifts;
using GameCore.ActivityLoginGiftGameCore;
using Vyr.Activities;
using Vyr.Engine;
using Vyr.Tutorial;

namespace Vyr.Hub;

// What the first login of a day brings.
public sealed partial class MainScreen
{
    private const float RewardsFadeTime = 0.25f;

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
        // Cleared before the window opens, so a window that fails is not tried again by a later
        // check.
        Character.FirstLoginToday = false;
        var clock = WindowHost.Open<ContinueLoginWnd>();
        if (clock == null || !clock.Init())
        {
            clock?.Close();
            next();
            yield break;
        }

        clock.ClickBlockAction = _ => FadeOver(clock.Object, next);
        LoadingCanvas.SetLoad(100, 100);
        // The reward's animation waits until loading is over, so that it does not play unseen.
        yield return Wait.Until(() => IsLoaded);
        Service<Network>().ConfirmSeen();
        clock.ShowAllAni(shown);
    }

    /// <summary>Lets a window fade over what follows; if it went first, the map would flash up between them.</summary>
    private static void FadeOver(SceneObject window, Action next)
    {
        // Whatever this opens may lie above the window, which is therefore raised again below,
        // unless a tutorial is there.
        next();
        if (TutorialWnd.Instance == null)
            window.SetLastSibling();
        TweenAlpha.Begin(window, RewardsFadeTime, 0).onFinished += _ => window.Destroy();
    }

    private void CheckActivityLoginGift(Action next)
    {
        var manager = Service<ActivityLoginGiftManager>();
        // Copied to an array, so that the count and the later loop use the same calendars.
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

        window.CloseAction = () => FadeOver(window.Object, next);
        foreach (var calendar in calendars)
        {
            // Each calendar is added to the one window and flagged at once, before the player has
            // seen it.
            window.CreatLoginGiftWnd(calendar);
            manager.SetFirsLoginTodayFlag(calendar.Id);
        }

        LoadingCanvas.SetLoad(100, 100);
        yield return Wait.Until(() => IsLoaded);
        window.ShowReward();
    }
}
