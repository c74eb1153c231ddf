namespace Norv.Routines;

/// <summary>Waits for a time, counted from the cycle after the one that yields it.</summary>
public class WaitForTimeSpan(TimeSpan timeSpan)
{
    public readonly TimeSpan TimeSpan = timeSpan;
}
