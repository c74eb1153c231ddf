/*
 * Measures how loaded the shared worker pool is, by calling a non-public method of the runtime
 * through a delegate that reflection binds once. The queue counters walk the queue anew at each
 * call, and the rates divide their result by the number of busy workers. Thread counts need no
 * such access and work even where the queue can't be inspected.
 */
using System.Collections;
using System.Diagnostics;
using System.Reflection;

namespace Norv.Utilities;

/// <summary>Counters of the shared worker pool.</summary>
public static class TaskTools
{
    // The runtime shows its queue to debuggers only, and another version may not.
    private static readonly Func<IEnumerable<object>>? GetQueue = typeof(ThreadPool)
        .GetMethod("GetQueuedWorkItems", BindingFlags.Static | BindingFlags.NonPublic, Type.EmptyTypes) is { } method
        ? Delegate.CreateDelegate(typeof(Func<IEnumerable<object>>), method, throwOnBindFailure: false) as Func<IEnumerable<object>>
        : null;

    /// <summary>Whether the queue can be looked into; if not, its counters fail.</summary>
    public static bool GetWorkItemSupported => GetQueue != null;

    public static int EnqueuedTaskCount => CountTask(Queue);

    public static int EnqueuedWorkCount => CountWorkItem(Queue);

    private static IEnumerable Queue => GetQueue?.Invoke() ?? throw new NotSupportedException("The worker pool's queue can't be inspected.");

    /// <summary>Busy workers.</summary>
    public static int GetThreadPoolThreadCount()
    {
        ThreadPool.GetMaxThreads(out var max, out _);
        ThreadPool.GetAvailableThreads(out var available, out _);
        // With a maximum of 100 and 92 available, 8 are busy; the discarded values are those of
        // the I/O threads.
        return max - available;
    }

    /// <summary>
    /// 12 queued tasks on 8 busy workers give 1.5. With none busy the result is 0 and the queue
    /// isn't touched, so nothing is thrown then even without queue support.
    /// </summary>
    public static double GetTaskExecutionRate() => GetThreadPoolThreadCount() is var busy and > 0 ? (double)EnqueuedTaskCount / busy : 0;

    public static double GetWorkExecutionRate() => GetThreadPoolThreadCount() is var busy and > 0 ? (double)EnqueuedWorkCount / busy : 0;

    public static int GetProcessThreadCount()
    {
        using var process = Process.GetCurrentProcess();
        return process.Threads.Count;
    }

    /// <summary>
    /// Queued items that are no Task are left out here, while CountWorkItem takes them all except
    /// nulls.
    /// </summary>
    public static int CountTask(IEnumerable items) => items.OfType<Task>().Count();

    public static int CountWorkItem(IEnumerable items) => items.OfType<object>().Count();
}
