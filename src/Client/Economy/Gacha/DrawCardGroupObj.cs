/*
 * Fills one tab in the list of draws with its banner, its time left and its selection mark.
 * SetData binds the cell to a draw and to the window, whose UpdateTabSelect event then moves the
 * mark, while OnUpdate keeps the countdown running.
 */
using GameCore;
using GameCore.DrawCardGameCore;
using Vyr.Engine;

namespace DrawCardSpace;

/// <summary>One draw in the list of draws.</summary>
public sealed class DrawCardGroupObj : GameComponent
{
    private const uint DaysLeftString = 2021;
    private const uint TimeLeftString = 2022;

    [Wired] private Image DrawCardBannerPic = null!;
    [Wired(".")] private Button DrawCardDataSetBtn = null!;
    [Wired] private SceneObject OnSelect = null!;
    [Wired] private SceneObject ShowTimeArea = null!;
    [Wired] private Text ShowTimeValue = null!;

    private DrawCardWnd? _window;

    public DrawCardData DrawCardObjData { get; private set; } = null!;

    public void SetData(DrawCardData draw, DrawCardWnd window)
    {
        // SetData may run again on the same cell, so it subscribes only the first time; this check
        // must come before _window is set.
        if (_window == null)
            window.UpdateTabSelect += UpdateSetlect;
        _window = window;
        DrawCardObjData = draw;
        DrawCardDataSetBtn.Clicked = () => window.ClickDrawCardTab(draw);
        // The server's picture may have any number of pixels.
        Service<LoadTextureManager>().SetImage(DrawCardBannerPic, LoadTextureManager.BANNER_WND_PATH, draw.SmallBanner, () => DrawCardBannerPic.Object.Box!.Fill());
        ShowTimeLeft(Service<ServerTimeManager>().ServerTime);
        // The event is raised only on a click, so a newly filled cell has to ask for the current
        // choice itself.
        UpdateSetlect(window.TargetDrawData);
    }

    public void UpdateSetlect(DrawCardData? nowSelect) => OnSelect.Active = nowSelect == DrawCardObjData;

    protected override void OnUpdate()
    {
        // Once the time has run out the area is hidden, and the countdown rests until the next
        // SetData.
        if (ShowTimeArea.Active)
            ShowTimeLeft(Service<ServerTimeManager>().ServerTime);
    }

    protected override void OnDestroyed()
    {
        if (_window != null)
            _window.UpdateTabSelect -= UpdateSetlect;
    }

    private void ShowTimeLeft(DateTime now)
    {
        var left = DrawCardObjData.EndTime - now;
        ShowTimeArea.Active = left > TimeSpan.Zero && !DrawCardWnd.IsLasting(DrawCardObjData, now);
        // 1 day and 12 hours left is told as 1 day; 23 hours and 5 minutes as 23:05:00.
        ShowTimeValue.Content = left.Days < 1
            ? Settings.Format(TimeLeftString, left.ToString(@"hh\:mm\:ss"))
            : Settings.Strings.Format(DaysLeftString, left.Days);
    }
}
