using System.Diagnostics;

namespace Vyr.Runtime;

/// <summary>The clocks that go on while the game is paused.</summary>
[AutoInject]
public class RunClock
{
    private static readonly long Start = Stopwatch.GetTimestamp();

    /// <summary>What the clock of the player's device shows; the server's time may differ.</summary>
#pragma warning disable RS0030 // This is the clock that the others ask.
    public virtual DateTime LocalTime => DateTime.Now;
#pragma warning restore RS0030

    /// <summary>Real seconds since the program started.</summary>
    public virtual float Seconds => (float)Stopwatch.GetElapsedTime(Start).TotalSeconds;
}
