namespace Vyr.Engine;

public enum TimelineState
{
    /// <summary>Not begun, or over; the time is 0.</summary>
    Stopped,
    Playing,
    Paused,
}
