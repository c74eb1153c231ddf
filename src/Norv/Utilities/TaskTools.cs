using System.Collections;
using System.Diagnostics;

namespace Norv.Utilities;

/// <summary>Counters of the shared worker pool. This platform does not let its queue be looked into.</summary>
public static class TaskTools
{
    public static bool GetWorkItemSupported => false;

    public static int EnqueuedTaskCount => throw QueueNotSupported();

    public static int EnqueuedWorkCount => throw QueueNotSupported();

    /// <summary>Busy workers.</summary>
    public static int GetThreadPoolThreadCount()
    {
        ThreadPool.GetMaxThreads(out var max, out _);
        ThreadPool.GetAvailableThreads(out var available, out _);
        return max - available;
    }

    public static double GetTaskExecutionRate() => GetThreadPoolThreadCount() is var busy and > 0 ? (double)EnqueuedTaskCount / busy : 0;

    public static double GetWorkExecutionRate() => GetThreadPoolThreadCount() is var busy and > 0 ? (double)EnqueuedWorkCount / busy : 0;

    public static int GetProcessThreadCount()
    {
        using var process = Process.GetCurrentProcess();
        return process.Threads.Count;
    }

    public static int CountTask(IEnumerable items) => items.OfType<Task>().Count();

    public static int CountWorkItem(IEnumerable items) => items.OfType<object>().Count();

    private static NotSupportedException QueueNotSupported() => new("The worker pool's queue can't be inspected.");
}
