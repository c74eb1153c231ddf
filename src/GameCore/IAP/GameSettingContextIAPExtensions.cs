/*
 * Works out how much of a stored purchase amount still counts, by comparing now with the refresh
 * that follows the last purchase. The stored counter is not changed; an outdated amount merely
 * reads as 0.
 */
namespace GameCore.IAPGameCore;

public static class GameSettingContextIAPExtensions
{
    /// <summary>How much of the amount taken at the last purchase still counts in the limit window of now.</summary>
    public static uint GetBuyAmount(
        this GameSettingContext settings, uint amount, DateTime lastBuyLocalTime, LimitTimeType limitTime, DateTime nowLocalTime)
    {
        // None and Forever have no window that ends, so their amount is returned as it is.
        if (limitTime is not (LimitTimeType.Daily or LimitTimeType.Weekly or LimitTimeType.Monthly))
            return amount;
        // No purchase time is recorded, so there is no window to work out and nothing counts.
        if (lastBuyLocalTime == DateTime.MinValue)
            return 0;
        var refresh = limitTime switch
        {
            LimitTimeType.Daily => Settings.GetNextDailyRefreshTime(lastBuyLocalTime, settings.DefaultRefreshTime),
            LimitTimeType.Weekly => Settings.GetNextWeeklyRefreshTime(lastBuyLocalTime, settings.DefaultRefreshTime),
            _ => Settings.GetNextMonthlyRefreshTime(lastBuyLocalTime, settings.DefaultRefreshTime),
        };
        // The refresh moment itself belongs to the new window: with 3 taken and a refresh at
        // 05:00, 04:59 gives 3 and 05:00 gives 0.
        return nowLocalTime >= refresh ? 0 : amount;
    }
}
