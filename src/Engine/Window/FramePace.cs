using System.Diagnostics;

namespace Vyr.Engine;

/// <summary>Says when frames are due. On a slow machine several are due at once, so that game time keeps up.</summary>
internal sealed class FramePace
{
    private const double Length = 1.0 / Clock.TargetRate;

    /// <summary>After a halt of the machine the game goes on, not after what it missed.</summary>
    private const int MostAtOnce = 3;

    private readonly Stopwatch _watch = Stopwatch.StartNew();
    private double _next;

    /// <summary>Until the next frame; nothing if it is due.</summary>
    public TimeSpan Rest => TimeSpan.FromSeconds(Math.Max(0, _next - _watch.Elapsed.TotalSeconds));

    /// <returns>How many frames are due.</returns>
    public int Take()
    {
        var late = _watch.Elapsed.TotalSeconds - _next;
        if (late < 0)
            return 0;
        var missed = (int)(late / Length);
        _next += (missed + 1) * Length;
        return Math.Min(missed + 1, MostAtOnce);
    }
}
