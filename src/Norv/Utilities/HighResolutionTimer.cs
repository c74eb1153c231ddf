using System.Diagnostics;

namespace Norv.Utilities;

/// <summary>
/// A periodic timer on a thread of its own. Ticks are planned from the start, not from the tick before, so that delays
/// do not add up.
/// </summary>
public class HighResolutionTimer
{
    public static readonly double TickLength = 1000.0 / Stopwatch.Frequency;
    public static readonly long Frequency = Stopwatch.Frequency;
    public static readonly bool IsHighResolution = Stopwatch.IsHighResolution;

    private static readonly TimeSpan RestartAfter = TimeSpan.FromHours(1);

    private volatile float _interval = 1;
    private volatile bool _isRunning;
    private Thread? _thread;

    public HighResolutionTimer()
    {
    }

    public HighResolutionTimer(float interval) => Interval = interval;

    /// <summary>Raised on the timer's thread with the milliseconds by which the tick is late.</summary>
    public event Action<double>? Elapsed;

    /// <summary>Milliseconds between two ticks.</summary>
    public float Interval
    {
        get => _interval;
        set
        {
            if (!(value >= 0))
                throw new ArgumentOutOfRangeException(nameof(value));
            _interval = value;
        }
    }

    public bool IsRunning => _isRunning;

    /// <summary>Counts when the timer is started.</summary>
    public bool UseHighPriorityThread { get; set; }

    public static double ElapsedHiRes(Stopwatch stopwatch) => stopwatch.ElapsedTicks * TickLength;

    public void Start()
    {
        if (_isRunning)
            return;
        _isRunning = true;
        _thread = new Thread(ExecuteTimer) { IsBackground = true };
        if (UseHighPriorityThread)
            _thread.Priority = ThreadPriority.Highest;
        _thread.Start();
    }

    public void Stop(bool joinThread = true)
    {
        _isRunning = false;
        if (joinThread && _thread != Thread.CurrentThread)
            _thread?.Join();
    }

    private void ExecuteTimer()
    {
        var next = 0f;
        var stopwatch = Stopwatch.StartNew();
        while (_isRunning)
        {
            next += _interval;
            if (!WaitUntil(stopwatch, next))
                return;
            Elapsed?.Invoke(ElapsedHiRes(stopwatch) - next);

            // Single precision can't count many hours in fractions of a millisecond.
            if (stopwatch.Elapsed >= RestartAfter)
            {
                stopwatch.Restart();
                next = 0;
            }
        }
    }

    private bool WaitUntil(Stopwatch stopwatch, float next)
    {
        while (next - ElapsedHiRes(stopwatch) is var left and > 0)
        {
            switch (left)
            {
                case < 1:
                    Thread.SpinWait(10);
                    break;
                case < 5:
                    Thread.SpinWait(100);
                    break;
                case < 15:
                    Thread.Sleep(1);
                    break;
                default:
                    Thread.Sleep(10);
                    break;
            }
            if (!_isRunning)
                return false;
        }
        return true;
    }
}
