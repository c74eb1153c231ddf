namespace Vyr.Runtime;

public static class DateTimeUtility
{
    public static readonly DateTime UnixEpoch = DateTime.UnixEpoch;
    public static readonly long UnixEpochTicks = UnixEpoch.Ticks;

    private const int TicksPerStep = 1_000_000;

    /// <summary>Tenths of a second since 1970. Put behind a downloaded address, it passes every cache.</summary>
    public static long Timestamp => (DateTime.UtcNow.Ticks - UnixEpochTicks) / TicksPerStep;
}
