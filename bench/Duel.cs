using System.Diagnostics;

namespace Bench;

/// <summary>Times two actions in turns, so that whatever else the machine does slows both.</summary>
internal static class Duel
{
    private const int Rounds = 60;
    private static readonly TimeSpan RoundTime = TimeSpan.FromMilliseconds(5);

    /// <summary>How long ours takes for each unit of the other's time (the middle of all rounds), and what each call allocates.</summary>
    public static (double Ratio, long OurBytes, long TheirBytes) Fight(Action ours, Action theirs)
    {
        // Long enough for the compiler to settle on its best code.
        var repeats = Warm(ours);
        Warm(theirs);
        var ratios = new List<double>();
        for (var round = 0; round < Rounds; round++)
            ratios.Add(Time(ours, repeats) / Time(theirs, repeats));
        ratios.Sort();
        return (ratios[Rounds / 2], Allocated(ours), Allocated(theirs));
    }

    private static int Warm(Action action)
    {
        var watch = Stopwatch.StartNew();
        var count = 0;
        for (; watch.ElapsedMilliseconds < 700; count++)
            action();
        return Math.Max(1, (int)(count * RoundTime / watch.Elapsed));
    }

    private static double Time(Action action, int repeats)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < repeats; i++)
            action();
        return Stopwatch.GetElapsedTime(start).TotalNanoseconds;
    }

    private static long Allocated(Action action)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
