/*
 * Checks that the counts of waiting pool work still find something, by filling the thread pool
 * with blocked tasks.
 */
using Norv.Utilities;

namespace Norv.Tests.Utilities;

public class TaskToolsTests
{
    [Fact]
    public void TheRuntimeStillShowsWhatWaitsForAWorker()
    {
        using var gate = new ManualResetEventSlim();
        ThreadPool.GetMinThreads(out var workers, out _);
        // There are 200 tasks more than workers, so many must queue. The pool may add threads
        // meanwhile, which is why only 100 are asked for below.
        var tasks = Enumerable.Range(0, Math.Max(workers, ThreadPool.ThreadCount) + 200).Select(_ => Task.Run(gate.Wait)).ToArray();
        // The counts have to be read while the gate is shut; once it opens, the queue drains.
        var (queuedTasks, queuedWork) = (TaskTools.EnqueuedTaskCount, TaskTools.EnqueuedWorkCount);
        gate.Set();
        AwaitAll(tasks);

        Assert.True(queuedTasks >= 100 && queuedWork >= 100, $"{queuedTasks} tasks, {queuedWork} items");
    }

    private static void AwaitAll(Task[] tasks) => Task.WaitAll(tasks);
}
