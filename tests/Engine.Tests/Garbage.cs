namespace Engine.Tests;

/// <summary>Measures what a step leaves to collect.</summary>
internal static class Garbage
{
    private const int Looks = 5;

    /// <summary>
    /// The least bytes that one of several runs allocates on this thread. What a step needs each time shows in all of
    /// them; what comes once, such as code that the runtime compiles anew, does not.
    /// </summary>
    public static long Of(Action step)
    {
        var least = long.MaxValue;
        for (var look = 0; look < Looks && least > 0; look++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            step();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
