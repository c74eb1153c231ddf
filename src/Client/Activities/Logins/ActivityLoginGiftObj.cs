/*
 * Fills one cell of a gift calendar with the calendar's look, the day's caption, its gift and at
 * most one of two marks. ActivityLoginGiftWnd calls SetData for each gift.
 */
using GameCore;
using GameCore.ActivityLoginGiftGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Activities;

/// <summary>One day of a gift calendar.</summary>
public sealed class ActivityLoginGiftObj : GameComponent
{
    [Wired] private Image WindowBgPic = null!;
    [Wired] private Text DayText = null!;
    [Wired] private ItemObj ItemObj = null!;
    [Wired] private SceneObject GetPic = null!;
    [Wired] private SceneObject Geted = null!;

    /// <param name="today">The day whose gift came today; 0 for none.</param>
    public void SetData(ActivityLoginGiftSetting calendar, SpecialValueGroup gift, int day, int count, int today, Atlas pictures)
    {
        WindowBgPic.SetImage(pictures[calendar.CreateObjectBgPic], isResize: false);
        DayText.Content = FilledText.Fill("activity_login_gift.xml", calendar.Id, calendar.CreateObjectText, day);
        DayText.SetHexColor(calendar.CreateObjectTextColorCode);
        ItemObj.SetData(gift);
        // With count 3 and today 3, day 3 gets GetPic, days 1 and 2 get Geted and day 4 neither.
        // With today 0, days 1 to 3 all get Geted.
        GetPic.Active = day == today;
        Geted.Active = day <= count && day != today;
    }
}
