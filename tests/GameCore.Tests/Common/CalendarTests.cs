/*
 * Checks the calendar helpers of Settings: whether two dates share a week or lie in neighbouring
 * ones, and when the next daily, weekly and monthly refresh comes.
 */
using static GameCore.Settings;

namespace GameCore.Tests.Common;

public class CalendarTests
{
    private static readonly TimeSpan Five = TimeSpan.FromHours(5);

    /// <summary>
    /// Here a week begins on Sunday, so the 4th and the 5th belong together. A new year also parts
    /// two days of one week.
    /// </summary>
    [Theory]
    // 2026-01-03 is a Saturday.
    [InlineData("2026-01-03", "2026-01-04", false)]
    [InlineData("2026-01-04", "2026-01-05", true)]
    [InlineData("2025-12-30", "2026-01-01", false)]
    public void SameWeek(string a, string b, bool same) => Assert.Equal(same, IsSameWeek(DateTime.Parse(a), DateTime.Parse(b)));

    [Fact]
    public void TwoWeeks()
    {
        // Nine days later is in the next week, nineteen days later is beyond it.
        var wednesday = new DateTime(2026, 1, 7);
        Assert.True(IsInTwoWeek(wednesday, wednesday.AddDays(9)));
        Assert.False(IsInTwoWeek(wednesday, wednesday.AddDays(19)));
        Assert.False(IsInTwoWeek(wednesday, default));
    }

    /// <summary>
    /// At exactly 05:00 the refresh counts as done and the next one is named. The weekly refresh
    /// falls on Monday, unlike the week above, and the monthly one on the 1st.
    /// </summary>
    [Theory]
    [InlineData("2026-01-05 04:59", "2026-01-05", "2026-01-05", "2026-02-01")]
    [InlineData("2026-01-05 05:00", "2026-01-06", "2026-01-12", "2026-02-01")]
    [InlineData("2026-02-01 04:00", "2026-02-01", "2026-02-02", "2026-02-01")]
    [InlineData("2026-01-31 23:59", "2026-02-01", "2026-02-02", "2026-02-01")]
    public void NextRefresh(string time, string day, string week, string month)
    {
        var now = DateTime.Parse(time);
        Assert.Equal(DateTime.Parse(day) + Five, GetNextDailyRefreshTime(now, Five));
        Assert.Equal(DateTime.Parse(week) + Five, GetNextWeeklyRefreshTime(now, Five));
        Assert.Equal(DateTime.Parse(month) + Five, GetNextMonthlyRefreshTime(now, Five));
    }
}
