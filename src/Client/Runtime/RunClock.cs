using System.Diagnostics;

namespace Vyr.Runtime;

/// <summary>The clocks that go on while the game is paused.</summary>
[AutoInject]
public class RunClock
{
    private static readonly long Start = Stopwatch.GetTimestamp();

    /// <summary>What the clock of the player's device shows; the server's time may differ.</summary>
    public virtual DateTime LocalTime => DateTime.Now;

    /// <summary>Real seconds since the program started.</summary>
    public virtual float Seconds => (float)Stopwatch.GetElapsedTime(Start).TotalSeconds;
}
