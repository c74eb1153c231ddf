namespace Vyr.Engine;

/// <summary>
/// What routines wait for. A wait holds no state of its own, so one object can serve many routines at once.
/// Waiting for another routine, an enumerator or an <see cref="IWaitable"/> needs no wait object: yield it itself;
/// yield <c>null</c> for the next frame.
/// </summary>
public abstract class Wait
{
    /// <summary>The end of this frame, when everything is laid out.</summary>
    public static readonly Wait EndOfFrame = new PhaseWait(RoutinePhase.EndOfFrame);

    /// <summary>The next fixed step.</summary>
    public static readonly Wait FixedStep = new PhaseWait(RoutinePhase.FixedStep);

    /// <summary>Scaled seconds, counted from the moment the wait before was planned to end; 0 or less ends next frame.</summary>
    public static Wait Seconds(float seconds) => new TimeWait(seconds, Scaled: true);

    /// <summary>Seconds that the time scale does not touch.</summary>
    public static Wait UnscaledSeconds(float seconds) => new TimeWait(seconds, Scaled: false);

    /// <summary>Until the condition, tested once a frame, holds.</summary>
    public static IWaitable Until(Func<bool> condition) => new Condition(condition, true);

    /// <summary>While the condition, tested once a frame, holds.</summary>
    public static IWaitable While(Func<bool> condition) => new Condition(condition, false);

    internal sealed class PhaseWait(RoutinePhase phase) : Wait
    {
        public RoutinePhase Phase { get; } = phase;
    }

    internal sealed class TimeWait(float seconds, bool Scaled) : Wait
    {
        public float Length { get; } = seconds;
        public bool IsScaled { get; } = Scaled;
    }

    internal sealed class Condition(Func<bool> condition, bool end) : IWaitable
    {
        public bool IsDone => condition() == end;
    }
}
