using System.Collections.Concurrent;

namespace Vyr.Engine;

/// <summary>Brings work of other threads to the thread of the frames.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Posted = new();

    /// <summary>Runs the action at the beginning of the next frame. Callable from any thread.</summary>
    public static void Post(Action action) => Posted.Enqueue(action);

    internal static void RunPosted()
    {
        for (var count = Posted.Count; count > 0 && Posted.TryDequeue(out var action); count--)
            Guard.Run("Posted work", action);
    }

    internal static void Clear() => Posted.Clear();
}
