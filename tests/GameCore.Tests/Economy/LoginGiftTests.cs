/*
 * Counts one login a day for ten days and checks that a seven-day event pays the numbers 0 to 6
 * and nothing after.
 */
using GameCore.ActivityLoginGiftGameCore;

namespace GameCore.Tests.Economy;

public class LoginGiftTests
{
    [Fact]
    public void EachDayPaysOnceUntilTheEventIsComplete()
    {
        var gifts = new ActivityLoginGiftManageBase();
        var setting = new ActivityLoginGiftSetting { Id = 1, Show = Solution.YES, ActivityLoginGiftType = ActivityLoginGiftType.Day_7 };
        var firstDay = new DateTime(2024, 3, 6, 23, 0, 0);

        // Select is lazy: the logins happen while the next assertion reads paid, so the stored
        // count must be checked after it.
        var paid = Enumerable.Range(0, 10).Select(day => gifts.CountLogin(setting, Guid.Empty, firstDay.AddDays(day)));

        Assert.Equal([0, 1, 2, 3, 4, 5, 6], paid.OfType<int>());
        Assert.True(gifts.TryGet(1, out var data));
        Assert.Equal((7u, false), (data.Count, data.FirsLoginTodayFlag));
    }
}
