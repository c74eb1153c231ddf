/*
 * Turns what a routine yields into an enumerator that is stepped in its place; conditions are
 * polled once per step, and null or an unknown value means no wait.
 */
using System.Collections;
using System.Diagnostics;

namespace Norv.Routines;

public partial class RoutineScheduler
{
    /// <summary>The enumerator that a routine waits for after it yielded the value, or none.</summary>
    internal IEnumerator? GetWait(object? yielded) => yielded switch
    {
        IEnumerator routine => routine,
        IAsyncResult operation => YieldWhile(() => !operation.IsCompleted),
        CustomYieldInstruction instruction => YieldWhile(() => instruction.KeepWaiting),
        WaitForTimeSpan wait => YieldUntilTimeout(wait.TimeSpan),
        RoutineHandle handle => YieldWhile(() => HaveRoutine(handle)),
        _ => null,
    };

    private static IEnumerator YieldWhile(Func<bool> keepWaiting)
    {
        while (keepWaiting())
            yield return null;
    }

    private static IEnumerator YieldUntilTimeout(TimeSpan timeSpan)
    {
        // An iterator's body begins to run in its first step, so the time counts from the step
        // after the yield.
        var begin = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(begin) < timeSpan)
            yield return null;
    }
}
