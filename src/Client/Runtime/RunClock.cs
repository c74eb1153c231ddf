using System.Diagnostics;

namespace Vyr.Runtime;

/// <summary>Real seconds since the program started; goes on while the game is paused.</summary>
[AutoInject]
public class RunClock
{
    private static readonly long Start = Stopwatch.GetTimestamp();

    public virtual float Seconds => (float)Stopwatch.GetElapsedTime(Start).TotalSeconds;
}
