namespace GameCore;

/// <summary>The calendar behind purchase limits, daily quests and gifts: same spans of time, and when they refresh.</summary>
public static class Settings
{
    private static readonly TimeSpan Week = TimeSpan.FromDays(7);

    public static bool IsSameHour(DateTime timeA, DateTime timeB) => IsSameDay(timeA, timeB) && timeA.Hour == timeB.Hour;

    public static bool IsSameDay(DateTime timeA, DateTime timeB) => timeA.Date == timeB.Date;

    /// <summary>Weeks run from Sunday to Saturday and end with the year.</summary>
    public static bool IsSameWeek(DateTime timeA, DateTime timeB) =>
        timeA.Year == timeB.Year && MondayOfWeek(timeA) == MondayOfWeek(timeB);

    public static DateTime MondayOfWeek(DateTime time) => time.Date.AddDays(DayOfWeek.Monday - time.DayOfWeek);

    public static bool IsInTwoWeek(DateTime timeA, DateTime timeB) =>
        IsSameWeek(timeA, timeB)
        // A time that was never set has no week before it.
        || (timeB.Ticks >= Week.Ticks && IsSameWeek(timeA, timeB - Week));

    public static bool IsSameMonth(DateTime timeA, DateTime timeB) => timeA.Year == timeB.Year && timeA.Month == timeB.Month;

    public static bool IsInTime(DateTime timeA, DateTime timeB, long TimeInterval) =>
        Math.Abs(timeA.Ticks - timeB.Ticks) < TimeInterval;

    public static DateTime GetNextDailyRefreshTime(DateTime time, TimeSpan refresh) =>
        time.TimeOfDay < refresh ? time.Date + refresh : time.Date.AddDays(1) + refresh;

    public static DateTime GetNextWeeklyRefreshTime(DateTime time, TimeSpan refresh)
    {
        var daysSinceMonday = ((int)time.DayOfWeek + 6) % 7;
        if (daysSinceMonday == 0 && time.TimeOfDay < refresh)
            return time.Date + refresh;
        return time.Date.AddDays(7 - daysSinceMonday) + refresh;
    }

    public static DateTime GetNextMonthlyRefreshTime(DateTime time, TimeSpan refresh)
    {
        if (time.Day == 1 && time.TimeOfDay < refresh)
            return time.Date + refresh;
        return time.Date.AddDays(1 - time.Day).AddMonths(1) + refresh;
    }
}
