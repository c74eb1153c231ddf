namespace Vyr.Runtime;

/// <summary>The clocks that go on while the game is paused.</summary>
[AutoInject]
public class RunClock
{
    private readonly TimeProvider _time;
    private readonly DateTimeOffset _startDate;
    private readonly long _start;
    private TimeSpan _asleep;

    /// <param name="time">The machine's clocks, unless others are given.</param>
    public RunClock(TimeProvider? time = null)
    {
        _time = time ?? TimeProvider.System;
        (_startDate, _start) = (_time.GetUtcNow(), _time.GetTimestamp());
    }

    /// <summary>What the clock of the player's device shows; the server's time may differ.</summary>
#pragma warning disable RS0030 // This is the clock that the others ask.
    public virtual DateTime LocalTime => DateTime.Now;
#pragma warning restore RS0030

    /// <summary>Real seconds since the program started, those included for which the computer has slept.</summary>
    public virtual float Seconds
    {
        get
        {
            // On most systems the steady counter stands still in a sleep, and only the date tells how long it was. A date that is put back takes nothing away.
            // It is read first, so that a wait between the two never counts as sleep.
            var (date, awake) = (_time.GetUtcNow(), _time.GetElapsedTime(_start));
            var missed = date - _startDate - awake;
            if (missed > _asleep)
                _asleep = missed;
            return (float)(awake + _asleep).TotalSeconds;
        }
    }
}
