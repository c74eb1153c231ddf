using System.Globalization;

namespace GameCore;

public partial class GameSettingContext
{
    /// <summary>Reads a date of the game data; an empty text means the default date, which stands for no bound.</summary>
    public static bool TryGetParseDateTime(string? text, out DateTime time)
    {
        time = default;
        return string.IsNullOrEmpty(text) || DateTime.TryParse(text, CultureInfo.InvariantCulture, out time);
    }

    /// <summary>Reads a span or a time of day of the game data; an empty text means zero.</summary>
    public static bool TryGetParseTimeSpan(string? text, out TimeSpan span)
    {
        span = default;
        return string.IsNullOrEmpty(text) || TimeSpan.TryParse(text, CultureInfo.InvariantCulture, out span);
    }

    /// <summary>The next moment, in ticks, at which a weekday reaches a time of day.</summary>
#pragma warning disable RS0030 // For callers without a clock; the others hand theirs in.
    public static long GetNextWeekTime(TimeSpan CalcTime, DayOfWeek dayOfWeek) => GetNextWeekTime(CalcTime, dayOfWeek, DateTime.Now);
#pragma warning restore RS0030

    public static long GetNextWeekTime(TimeSpan CalcTime, DayOfWeek dayOfWeek, DateTime now)
    {
        var today = (now.Date + CalcTime).Ticks;
        if (!Enum.IsDefined(dayOfWeek))
            return today;
        var days = (dayOfWeek - now.DayOfWeek + 7) % 7;
        if (days == 0 && now.Ticks >= today)
            days = 7;
        return today + days * TimeSpan.TicksPerDay;
    }
}
