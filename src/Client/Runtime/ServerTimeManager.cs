/*
 * Keeps the last server time it was given beside the run clock's reading at that moment, and adds
 * the real seconds passed since then, sleep included.
 */
namespace Vyr.Runtime;

/// <summary>The server's clock, set by every login reply.</summary>
[AutoInject]
public class ServerTimeManager(RunClock clock)
{
    private DateTime _ServerTime;
    private float SyncAtLocalRealTime;

    public bool FirstSync { get; private set; }

    public DateTime ServerTime
    {
        // With 12:00:00 set at reading 100, a reading of 130 gives 12:00:30.
        get => FirstSync
            ? _ServerTime.AddSeconds(clock.Seconds - SyncAtLocalRealTime)
            : throw new InvalidCastException("Not yet synchronizing time with the server");
        set
        {
            _ServerTime = value;
            SyncAtLocalRealTime = clock.Seconds;
            FirstSync = true;
        }
    }
}
