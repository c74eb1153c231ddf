using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace Vyr.Engine;

/// <summary>
/// Works on many things at once. The caller works too, and waits only for what others have begun.
/// </summary>
/// <remarks>
/// Parallel queries wait for threads of the pool instead. When several loads do that at once, none is left to help them, and
/// a busy machine makes no new ones for many seconds.
/// </remarks>
internal static class SideBySide
{
    /// <summary>The results, in the order of the things.</summary>
    public static TResult[] Select<T, TResult>(IEnumerable<T> things, Func<T, TResult> work)
    {
        T[] all = [.. things];
        var results = new TResult[all.Length];
        Run(all.Length, i => results[i] = work(all[i]));
        return results;
    }

    private static void Run(int count, Action<int> work)
    {
        var next = -1;
        var unfinished = new CountdownEvent(count);
        var errors = new ConcurrentQueue<Exception>();
        for (var helpers = Math.Min(count, Environment.ProcessorCount) - 1; helpers > 0; helpers--)
            ThreadPool.UnsafeQueueUserWorkItem(_ => Work(), null);
        Work();
        unfinished.Wait();
        if (errors.TryPeek(out var error))
            ExceptionDispatchInfo.Throw(error);

        void Work()
        {
            for (int i; (i = Interlocked.Increment(ref next)) < count;)
            {
                try
                {
                    work(i);
                }
                catch (Exception failure)
                {
                    errors.Enqueue(failure);
                }
                finally
                {
                    unfinished.Signal();
                }
            }
        }
    }
}
