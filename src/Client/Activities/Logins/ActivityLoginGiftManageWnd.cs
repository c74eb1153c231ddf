using Assets.Modules.ActivityLoginGifts;
using GameCore.ActivityLoginGiftGameCore;
using Vyr.Engine;

namespace Vyr.Activities;

/// <summary>Shows the gift calendars that are due, one after the other.</summary>
[Window("GUI/ContinueLogin/ActivityLoginGiftManageWnd")]
public sealed class ActivityLoginGiftManageWnd : Window
{
    private readonly Queue<ActivityLoginGiftWnd> ActivityLoginGiftWnds = [];

    [Wired] private Template ActivityLoginGiftWndPrefab = null!;

    /// <summary>Hides the map while one calendar goes and the next fades in.</summary>
    [Wired] private SceneObject Backdrop = null!;

    /// <summary>Runs when the last calendar is closed.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>Prepares the calendar of an event, unless there is nothing new in it.</summary>
    public void CreatLoginGiftWnd(ActivityLoginGiftSetting calendar)
    {
        if (!Service<ActivityLoginGiftManager>().TryGet(calendar.Id, out var record))
            return;
        var isCollectedToday = GameCore.Settings.IsSameDay(record.LoginDate, Service<ServerTimeManager>().ServerTime);
        if (calendar.Days == 0)
            EngineLog.Warning($"Unknow ActivityLoginGiftType. ActivityLoginGiftType = {calendar.ActivityLoginGiftType}");
        if (calendar.Days == 0 || (!isCollectedToday && record.Count >= calendar.Days))
            return;
        var window = ActivityLoginGiftWndPrefab.Copy<ActivityLoginGiftWnd>(Object);
        window.Initialize(calendar, record, isCollectedToday);
        window.CloseAction = ShowReward;
        window.Object.Active = false;
        ActivityLoginGiftWnds.Enqueue(window);
        Backdrop.Active = true;
    }

    /// <summary>Shows the next calendar, or ends.</summary>
    public void ShowReward()
    {
        if (ActivityLoginGiftWnds.TryDequeue(out var next))
            next.Object.Active = true;
        else
            CloseAction?.Invoke();
    }
}
