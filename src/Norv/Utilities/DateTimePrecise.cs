using System.Diagnostics;

namespace Norv.Utilities;

/// <summary>A wall clock finer than the system's: a stopwatch that is set to the system time again and again.</summary>
public class DateTimePrecise
{
    public const long TicksInOneSecond = TimeSpan.TicksPerSecond;

    private readonly TimeSpan _sync;
    private readonly TimeSpan _divergent;
    private readonly Stopwatch _stopwatch = new();
    private DateTimeOffset _baseTime;

    public DateTimePrecise(int syncSeconds, int divergentSeconds)
    {
        _sync = TimeSpan.FromSeconds(syncSeconds);
        _divergent = TimeSpan.FromSeconds(divergentSeconds);
        Syncronize();
    }

    public static DateTimePrecise Instance { get; } = new(1, 1);

    public static DateTime UtcNow => UtcNowOffset.UtcDateTime;

    public static DateTimeOffset UtcNowOffset => Instance.GetUtcNow();

    public static DateTime Now => UtcNowOffset.LocalDateTime;

    public static DateTimeOffset NowOffset => UtcNowOffset.ToLocalTime();

    public void Syncronize()
    {
        lock (_stopwatch)
        {
            _baseTime = DateTimeOffset.UtcNow;
            _stopwatch.Restart();
        }
    }

    public DateTimeOffset GetUtcNow()
    {
        var system = DateTimeOffset.UtcNow;
        var elapsed = _stopwatch.Elapsed;
        if (elapsed > _sync)
        {
            Syncronize();
            elapsed = _stopwatch.Elapsed;
        }
        if (elapsed < TimeSpan.Zero)
            return system;
        // A reader that races a resynchronisation can add a new elapsed time to the old base; the system time is right then.
        var candidate = _baseTime + elapsed;
        return (candidate - system).Duration() > _divergent ? system : candidate;
    }
}
