namespace Norv.Utilities;

public static class DateTimeUtility
{
    public static readonly DateTime UnixEpoch = DateTime.UnixEpoch;
    public static readonly long UnixEpochTicks = UnixEpoch.Ticks;

    private const long TicksPerTenth = TimeSpan.TicksPerSecond / 10;

    /// <summary>Tenths of a second since 1970. Appended to addresses, it keeps caches from answering.</summary>
    public static long Timestamp => ToTimestamp(DateTime.UtcNow);

    public static long ToTimestamp(DateTime utc) => (utc.Ticks - UnixEpochTicks) / TicksPerTenth;
}
