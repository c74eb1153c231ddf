namespace Bench;

/// <summary>
/// Times two actions in turns, so that whatever else the machine does slows both. Times are those of the processor: waiting
/// for a busy machine is no cost of ours.
/// </summary>
internal static class Duel
{
    private const int Rounds = 21;

    /// <summary>A round holds several collections of garbage, or it would be luck who pays for them.</summary>
    private const double RoundSeconds = 0.05;

    private const double WarmSeconds = 1.5;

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

    /// <summary>The processor's seconds.</summary>
    public static double Time(Action action, int repeats = 1)
    {
        var start = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < repeats; i++)
            action();
        return (Environment.CpuUsage.TotalTime - start).TotalSeconds;
    }

    private static int Warm(Action action)
    {
        var repeats = 1;
        for (var spent = 0.0; spent < WarmSeconds;)
        {
            var time = Time(action, repeats);
            spent += time;
            if (time < RoundSeconds)
                repeats *= 2;
        }
        return repeats;
    }

    private static long Allocated(Action action)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
