namespace Client.Tests;

/// <summary>A run-time clock that a test sets.</summary>
public class SetClock : Vyr.Runtime.RunClock
{
    public float Now;

    public override float Seconds => Now;
}
