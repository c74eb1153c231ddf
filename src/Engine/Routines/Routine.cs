using System.Collections;

namespace Vyr.Engine;

/// <summary>A running method that can wait. Also the handle to stop it or to wait for its end.</summary>
public sealed class Routine : IWaitable
{
    private readonly Component? _owner;
    private readonly Stack<IEnumerator> _levels = new();
    private IWaitable? _condition;
    private double _due;
    private bool _dueIsScaled;
    private bool _isTimed;
    private bool _isStepping;
    private bool _stopAsked;

    private Routine(Component? owner, IEnumerator routine)
    {
        _owner = owner;
        _levels.Push(routine);
    }

    public bool IsRunning { get; private set; } = true;

    public bool IsDone => !IsRunning;

    internal RoutinePhase Phase { get; private set; }

    /// <summary>The frame in which the routine may go on at the earliest.</summary>
    private long NotBefore { get; set; }

    internal static Routine Start(Component owner, IEnumerator routine)
    {
        var started = new Routine(owner, routine);
        if (!owner.Alive() || !owner.Object.IsActiveInScene)
        {
            EngineLog.Warning($"{owner} is not active and can't run a routine.");
            started.Finish();
            return started;
        }

        (owner.Routines ??= []).Add(started);
        RoutineRunner.Run(started);
        return started;
    }

    /// <summary>Starts a routine that belongs to no object, for what must outlive the window that asks for it.</summary>
    public static Routine StartFree(IEnumerator routine)
    {
        var started = new Routine(null, routine);
        RoutineRunner.Run(started);
        return started;
    }

    /// <summary>Ends the routine and those it waits for inside it. From within, the running step still finishes.</summary>
    public void Stop()
    {
        _stopAsked = true;
        if (!_isStepping)
            Finish();
    }

    internal bool IsDue()
    {
        if (Phase == RoutinePhase.Frame && Clock.Frame < NotBefore)
            return false;
        if (_isTimed)
            return (_dueIsScaled ? Clock.Time : Clock.UnscaledTime) >= _due - 1e-6;
        return _condition == null || _condition.IsDone;
    }

    /// <summary>What it waited for has ended by itself. All other waits belong to a frame.</summary>
    internal bool IsAnswered() => _condition is not (null or Wait.Condition) && _condition.IsDone;

    /// <summary>Runs on to the next wait, or to the end.</summary>
    internal void Advance()
    {
        _isStepping = true;
        try
        {
            while (IsRunning && !_stopAsked && !MoveToWait())
            {
            }
        }
        catch (Exception error)
        {
            Guard.Report(_owner is { } owner ? owner : "Routine", error);
            _stopAsked = true;
        }

        _isStepping = false;
        if (_stopAsked || _levels.Count == 0)
            Finish();
    }

    /// <summary>Makes one move; false if the routine can go on at once.</summary>
    private bool MoveToWait()
    {
        if (!_levels.TryPeek(out var level))
            return true;
        if (!level.MoveNext())
        {
            _levels.Pop();
            (level as IDisposable)?.Dispose();
            return _levels.Count == 0;
        }

        var planned = _isTimed ? _due : (double?)null;
        var plannedIsScaled = _dueIsScaled;
        (_isTimed, _condition, Phase, NotBefore) = (false, null, RoutinePhase.Frame, Clock.Frame + 1);
        switch (level.Current)
        {
            case Routine other:
                _condition = other;
                return other.IsRunning;
            case IEnumerator inner:
                _levels.Push(inner);
                return false;
            case IWaitable condition:
                _condition = condition;
                return !condition.IsDone;
            case Wait.PhaseWait phase:
                Phase = phase.Phase;
                return true;
            case Wait.TimeWait { Length: > 0 } time:
                _isTimed = true;
                _dueIsScaled = time.IsScaled;
                var now = time.IsScaled ? Clock.Time : Clock.UnscaledTime;
                _due = (planned is { } end && plannedIsScaled == time.IsScaled ? end : now) + time.Length;
                NotBefore = 0;
                return _due > now + 1e-6;
            default:
                return true;
        }
    }

    private void Finish()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        _owner?.Routines?.Remove(this);
        while (_levels.TryPop(out var level))
            Guard.Run("Routine's end", () => (level as IDisposable)?.Dispose());
    }
}
