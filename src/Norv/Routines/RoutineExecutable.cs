/*
 * Runs one routine step by step for the scheduler. CurrentRoutine is the enumerator being
 * advanced; when it yields something to wait for, it goes onto StackFrame and the wait takes its
 * place until that ends. Step returns false at the end, after which the scheduler removes and
 * disposes of the object. Dispose releases the enumerators at once or, during a step, when the
 * step is over; after that the object can't be stepped again.
 */
using System.Collections;
using System.Diagnostics;
using System.Text;

namespace Norv.Routines;

/// <summary>One started routine with the outer enumerators that wait for the current one.</summary>
public class RoutineExecutable : IDisposable
{
    public const uint NoneId = 0;

    private readonly Stack<IEnumerator> StackFrame = new(5);
    private readonly Stopwatch? Stopwatch;
    private readonly string? Source;
    private RoutineScheduler? Manager;
    private IEnumerator? CurrentRoutine;
    private bool _stepping;

    internal RoutineExecutable(uint identity, RoutineScheduler manager, IEnumerator routine, bool timed, string? source)
    {
        Identity = identity;
        Manager = manager;
        CurrentRoutine = routine;
        Stopwatch = timed ? new Stopwatch() : null;
        Source = source;
    }

    public uint Identity { get; }

    public int FrameCount { get; private set; }

    public long LastFrameElapsedMilliseconds { get; private set; }

    public long MaxLastFrameElapsedMilliseconds { get; private set; }

    /// <summary>
    /// Runs from the first step to the end, with the time between the steps included; zero when
    /// timing is off.
    /// </summary>
    public TimeSpan Elapsed => Stopwatch?.Elapsed ?? TimeSpan.Zero;

    public bool Disposed { get; private set; }

    /// <summary>Advances the routine by one step; false when it has ended.</summary>
    internal bool Step()
    {
        FrameCount++;
        _stepping = true;
        try
        {
            var running = Advance();
            if (!running)
                Stopwatch?.Stop();
            // A routine that was disposed of during its own step counts as ended, whatever
            // MoveNext returned.
            return running && !Disposed;
        }
        finally
        {
            _stepping = false;
            if (Disposed)
                Release();
        }
    }

    /// <summary>An enumerator can't be released while it runs, so a routine that stops itself is wound up after its step.</summary>
    public virtual void Dispose()
    {
        if (Disposed)
            return;
        Disposed = true;
        if (!_stepping)
            Release();
        GC.SuppressFinalize(this);
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        if (CurrentRoutine?.Current is { } current)
            text.Append(current).AppendLine("@");
        text.Append(CurrentRoutine).AppendLine()
            .Append("Execute: ").Append(FrameCount)
            .Append(" frames/ Last: ").Append(LastFrameElapsedMilliseconds)
            .Append(" ms/ Max: ").Append(MaxLastFrameElapsedMilliseconds)
            .Append(" ms/ Total: ");
        if (Elapsed < TimeSpan.FromSeconds(10))
            text.Append(Elapsed.TotalMilliseconds).Append(" ms");
        else
            text.Append(Elapsed);
        if (StackFrame.Count > 0)
            text.Append(" depth ").Append(StackFrame.Count);
        foreach (var outer in StackFrame)
            text.AppendLine().Append("^ ").Append(outer);
        if (Source != null)
            text.AppendLine().AppendLine("Start From: ").Append(Source);
        if (Disposed)
            text.AppendLine().Append("(disposed)");
        return text.ToString();
    }

    /// <summary>
    /// One call moves one enumerator once. If A yields B, this step parks A, and B first runs in
    /// the next; when B ends, that step only brings A back, and A goes on in the step after.
    /// </summary>
    private bool Advance()
    {
        var routine = CurrentRoutine!;
        if (MoveNext(routine))
        {
            if (Manager!.GetWait(routine.Current) is { } wait)
            {
                StackFrame.Push(routine);
                CurrentRoutine = wait;
            }
            return true;
        }
        // The outermost enumerator is not disposed of here; Release does that.
        if (StackFrame.Count == 0)
            return false;
        (routine as IDisposable)?.Dispose();
        CurrentRoutine = StackFrame.Pop();
        return true;
    }

    private bool MoveNext(IEnumerator routine)
    {
        if (Stopwatch == null)
            return routine.MoveNext();
        // Start does nothing on a running watch, so a step's time is the difference of two
        // readings, in whole milliseconds: 12 before and 15 after give 3.
        Stopwatch.Start();
        var begin = Stopwatch.ElapsedMilliseconds;
        try
        {
            return routine.MoveNext();
        }
        finally
        {
            LastFrameElapsedMilliseconds = Stopwatch.ElapsedMilliseconds - begin;
            MaxLastFrameElapsedMilliseconds = Math.Max(MaxLastFrameElapsedMilliseconds, LastFrameElapsedMilliseconds);
        }
    }

    /// <summary>
    /// Disposing of an iterator runs the finally blocks it is suspended in, for the waiting ones as
    /// well as the current one.
    /// </summary>
    private void Release()
    {
        while (StackFrame.TryPop(out var outer))
            (outer as IDisposable)?.Dispose();
        (CurrentRoutine as IDisposable)?.Dispose();
        CurrentRoutine = null;
        Manager = null;
        Stopwatch?.Stop();
    }
}
