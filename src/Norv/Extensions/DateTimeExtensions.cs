namespace Norv.Extensions;

/// <summary>Rounds date-times to a grid of the given width.</summary>
public static class DateTimeExtensions
{
    public static DateTime Floor(this DateTime time, TimeSpan span) => time.AddTicks(-(time.Ticks % span.Ticks));

    /// <summary>A time halfway between two marks goes up.</summary>
    public static DateTime Round(this DateTime time, TimeSpan span)
    {
        var half = (span.Ticks + 1) >> 1;
        return time.AddTicks(half - (time.Ticks + half) % span.Ticks);
    }

    public static DateTime Ceiling(this DateTime time, TimeSpan span) =>
        time.Ticks % span.Ticks is var over and > 0 ? time.AddTicks(span.Ticks - over) : time;
}
