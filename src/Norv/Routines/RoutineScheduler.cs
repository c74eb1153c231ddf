/*
 * Holds started routines and steps them, by default only on the thread that created the scheduler.
 * StartRoutine only adds a routine; Execute walks the list, and ExecuteFrame steps one routine and
 * removes it when it has ended or its failure was caught. Stopping goes through Remove too, which
 * keeps _position right, so routines may start and stop others during a cycle. CurrentExecutable
 * names the routine in its step, and Step records the phase while slow warnings are on.
 */
using System.Collections;
using System.Diagnostics;
using Norv.Loggers;

namespace Norv.Routines;

/// <summary>
/// Runs resumable routines without the engine: each call of <see cref="Execute"/> advances every held routine by one
/// step, in the order in which they were started. A routine yields what it waits for.
/// </summary>
public partial class RoutineScheduler
{
    private static uint HandleCounter;

    private readonly SortedList<uint, RoutineExecutable> Id2Executables;
    private readonly RoutineSchedulerOptions _options;
    private readonly int TargetThreadId = CurrentThreadId;

    // Position of the routine being stepped. Removals before it move it, so that none is skipped or stepped twice.
    private int _position;

    public RoutineScheduler()
        : this(new RoutineSchedulerOptions())
    {
    }

    public RoutineScheduler(RoutineSchedulerOptions options)
    {
        ArgumentNullException.ThrowIfNull(options);
        _options = options;
        Id2Executables = new(options.Capacity);
    }

    public static int CurrentThreadId => Environment.CurrentManagedThreadId;

    public int RoutineCount => Id2Executables.Count;

    public RoutineHandle CurrentHandle => new(CurrentExecutable?.Identity ?? RoutineExecutable.NoneId);

    /// <summary>Heading of the dumps, instead of the class's name.</summary>
    public string? DumpLabel { get; set; }

    public StepDebugFlag Step { get; private set; }

    private RoutineExecutable? CurrentExecutable { get; set; }

    /// <summary>Runs one cycle; true while routines remain.</summary>
    public bool Execute()
    {
        CheckThread();
        var cycleBegin = Stopwatch.GetTimestamp();
        var countAtBegin = RoutineCount;
        Reach(StepDebugFlag.None);
        try
        {
            // Count is read again before each step, so a routine started during the cycle, which
            // goes to the end of the list, gets its first step in the same cycle.
            for (_position = 0; _position < Id2Executables.Count; _position++)
                ExecuteFrame(Id2Executables.GetValueAtIndex(_position));
        }
        finally
        {
            CurrentExecutable = null;
        }
        var elapsed = Stopwatch.GetElapsedTime(cycleBegin).TotalMilliseconds;
        if (_options.WarnSlow && elapsed > _options.PerCycleWarnThresholdMs)
            Logger.Instance.Warning("A cycle of {0} routines took {1:F0} ms.", countAtBegin, elapsed);
        Reach(StepDebugFlag.Execute_End);
        return Id2Executables.Count > 0;
    }

    public RoutineHandle StartRoutine(IEnumerator routine)
    {
        ArgumentNullException.ThrowIfNull(routine);
        CheckThread();
        // Zero names no routine and is skipped, at the first start as well as after the counter
        // wraps.
        if (HandleCounter == RoutineExecutable.NoneId)
            HandleCounter++;
        var source = _options.StartRoutineStackTrace ? Environment.StackTrace : null;
        var executable = new RoutineExecutable(HandleCounter++, this, routine, _options.DetailRoutineTime, source);
        Id2Executables.Add(executable.Identity, executable);
        return new(executable.Identity);
    }

    public void StopRoutine(RoutineHandle handle)
    {
        CheckThread();
        CheckHandle(handle);
        if (Id2Executables.TryGetValue(handle.Identity, out var executable))
            Remove(executable);
    }

    public void StopCurrentRoutine()
    {
        CheckThread();
        if (CurrentExecutable == null)
            return;
        // Called from within a step, Remove only marks the routine as disposed; its Step then
        // returns false, and the second Remove in ExecuteFrame finds nothing.
        Remove(CurrentExecutable);
        CurrentExecutable = null;
    }

    public void StopAllRoutines()
    {
        CheckThread();
        // Remove changes the list, so the loop goes over a copy.
        foreach (var executable in Id2Executables.Values.ToArray())
            Remove(executable);
    }

    public bool HaveRoutine(RoutineHandle handle)
    {
        CheckThread();
        CheckHandle(handle);
        return Id2Executables.ContainsKey(handle.Identity);
    }

    public void DumpRoutines()
    {
        try
        {
            DumpRoutines(Id2Executables.Values.ToList());
        }
        catch (Exception error)
        {
            Logger.Instance.Error(error.ToString());
        }
    }

    public void DumpRoutines(IReadOnlyCollection<RoutineExecutable> routines) =>
        Logger.Instance.Debug(string.Join(
            Environment.NewLine,
            routines.Select(routine => routine.ToString())
                .Prepend($"{DumpLabel ?? GetType().FullName} contain {routines.Count} routines")));

    private void ExecuteFrame(RoutineExecutable executable)
    {
        var begin = Stopwatch.GetTimestamp();
        CurrentExecutable = executable;
        Reach(StepDebugFlag.Frame_Begin);
        var running = StepRoutine(executable);
        var elapsed = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        // The warning comes before the removal, since disposal drops the enumerators that the text
        // shows.
        if (_options.WarnSlow && elapsed > _options.PerFrameWarnThresholdMs)
            Logger.Instance.Warning("A step took {0:F0} ms:{1}{2}", elapsed, Environment.NewLine, executable);
        if (!running)
        {
            Reach(StepDebugFlag.Frame_Remove);
            Remove(executable);
        }
        Reach(StepDebugFlag.Frame_End);
    }

    /// <summary>
    /// With the option off, the filter lets the exception pass: it ends the cycle and leaves
    /// Execute, and the routine stays in the list.
    /// </summary>
    private bool StepRoutine(RoutineExecutable executable)
    {
        try
        {
            return executable.Step();
        }
        catch (Exception error) when (_options.CatchAndRemoveFrameFailed)
        {
            Logger.Instance.Error("A routine's step failed; the routine is removed.");
            Logger.Instance.Error(error);
            return false;
        }
    }

    /// <summary>
    /// With A, B and C at 0, 1 and 2 and B in its step, _position is 1. Stopping A moves B to 0 and
    /// _position to 0, so the loop goes on with C at 1. Stopping C leaves _position alone.
    /// </summary>
    private void Remove(RoutineExecutable executable)
    {
        var index = Id2Executables.IndexOfKey(executable.Identity);
        if (index < 0)
            return;
        Id2Executables.RemoveAt(index);
        if (index <= _position)
            _position--;
        executable.Dispose();
    }

    private void Reach(StepDebugFlag step)
    {
        if (!_options.WarnSlow)
            return;
        Interlocked.MemoryBarrier();
        Step = step;
    }

    private void CheckThread()
    {
        if (!_options.DisableThreadSafeCheck && CurrentThreadId != TargetThreadId)
            throw new InvalidOperationException("This method call only for create thread.");
    }

    /// <summary>
    /// The default handle is an error; the handle of a routine that has ended is not, and
    /// StopRoutine then does nothing.
    /// </summary>
    private static void CheckHandle(RoutineHandle handle)
    {
        if (!handle.IsValid)
            throw new ArgumentException("The handle names no routine.", nameof(handle));
    }
}
