/*
 * Attaches a continuation that reports a task's exception to the console or a logger, flattened so
 * that nested aggregates become one.
 */
using System.Runtime.CompilerServices;
using Norv.Loggers;

namespace Norv.Extensions;

/// <summary>Reports the failure of tasks that nobody waits for.</summary>
public static class TaskExtensions
{
    public static ConfiguredTaskAwaitable FaultedToConsole(this Task task) =>
        OnFaulted(task, Console.WriteLine);

    public static ConfiguredTaskAwaitable FaultedToLogger(this Task task, Logger logger, LogLevel level) =>
        OnFaulted(task, error => logger.Log(level, error.ToString()));

    /// <summary>
    /// The result stands for the report, not the task: if the task does not fault, the continuation
    /// is cancelled, and awaiting it throws TaskCanceledException.
    /// </summary>
    private static ConfiguredTaskAwaitable OnFaulted(Task task, Action<AggregateException> report) =>
        task.ContinueWith(
                faulted => report(faulted.Exception!.Flatten()),
                CancellationToken.None, TaskContinuationOptions.OnlyOnFaulted, TaskScheduler.Default)
            .ConfigureAwait(false);
}
