namespace Norv.Routines;

public class RoutineSchedulerOptions
{
    /// <summary>Routines expected at once; more are held too.</summary>
    public int Capacity { get; set; } = 500;

    public ushort PerFrameWarnThresholdMs { get; set; } = 100;

    public ushort PerCycleWarnThresholdMs { get; set; } = 300;

    /// <summary>Measure steps and cycles, and warn of those over the thresholds.</summary>
    public bool WarnSlow { get; set; }

    /// <summary>Measure every step of every routine for its description.</summary>
    public bool DetailRoutineTime { get; set; }

    /// <summary>Keep the stack text of the code that started each routine.</summary>
    public bool StartRoutineStackTrace { get; set; }

    /// <summary>Log a failing step and drop its routine, instead of failing the cycle.</summary>
    public bool CatchAndRemoveFrameFailed { get; set; }

    public bool DisableThreadSafeCheck { get; set; }

    [Obsolete("這個屬性單字拼寫錯，請改用 'PerFrameWarnThresholdMs' 屬性替代。")]
    public ushort PreFrameWarnThresholdMs
    {
        get => PerFrameWarnThresholdMs;
        set => PerFrameWarnThresholdMs = value;
    }

    [Obsolete("這個屬性單字拼寫錯，請改用 'PerCycleWarnThresholdMs' 屬性替代。")]
    public ushort PreCycleWarnThresholdMs
    {
        get => PerCycleWarnThresholdMs;
        set => PerCycleWarnThresholdMs = value;
    }
}
