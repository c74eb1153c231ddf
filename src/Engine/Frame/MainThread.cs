using System.Collections.Concurrent;

namespace Vyr.Engine;

/// <summary>Brings work of other threads to the thread of the frames.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Posted = new();
    private static readonly AutoResetEvent HasWork = new(false);

    /// <summary>Runs the action soon, at the beginning of a frame or between two. Callable from any thread.</summary>
    public static void Post(Action action)
    {
        Posted.Enqueue(action);
        HasWork.Set();
    }

    /// <summary>Sleeps until there is something to run, at most so long.</summary>
    internal static bool WaitForWork(TimeSpan longest) => HasWork.WaitOne((int)Math.Ceiling(longest.TotalMilliseconds));

    /// <returns>Whether there was any.</returns>
    internal static bool RunPosted()
    {
        var all = Posted.Count;
        for (var count = all; count > 0 && Posted.TryDequeue(out var action); count--)
            Guard.Run("Posted work", action);
        return all > 0;
    }

    internal static void Clear() => Posted.Clear();
}
