/*
 * Pins down, cycle by cycle, a scheduler that steps IEnumerator routines whenever Execute is
 * called and returns whether it still holds any. The routines write to _log as they run, so a test
 * can compare the order of steps across routines and cycles. A scheduler works only on the thread
 * that created it, which here is the thread that builds the test class.
 */
using System.Collections;
using Norv.Routines;

namespace Norv.Tests.Routines;

public class RoutineSchedulerTests
{
    private readonly RoutineScheduler _scheduler = new();
    private readonly List<string> _log = [];
    private int _cycle;

    [Fact]
    public void A_routine_is_held_until_the_cycle_that_finds_it_finished()
    {
        _scheduler.StartRoutine(Steps("a", 3));
        // Three yields take three cycles; only the fourth step runs off the end of the routine, so
        // only the fourth result is false.
        Assert.Equal([true, true, true, false], Enumerable.Range(0, 4).Select(_ => _scheduler.Execute()));
    }

    /// <summary>
    /// The number is the cycle in which the code behind the yield runs, counting the one that
    /// reaches the yield as the first. A plain null resumes in cycle 2. The waits from "until" on
    /// are already over when they are yielded, and still resume in cycle 3.
    /// </summary>
    public static TheoryData<string, int> Waits => new()
    {
        { "nothing", 2 },
        { "nested", 5 },
        { "until", 3 },
        { "handle", 3 },
        { "task", 3 },
        { "span", 3 },
        { "past", 3 },
    };

    [Theory]
    [MemberData(nameof(Waits))]
    public void A_wait_ends_in_the_expected_cycle(string wait, int cycle)
    {
        // This routine yields nothing, so the single cycle below finishes it without touching
        // _log, and "handle" then waits for a routine that has ended.
        var gone = _scheduler.StartRoutine(Steps("gone", 0));
        _scheduler.Execute();
        object? yielded = wait switch
        {
            "nested" => Steps("nested", 2),
            "until" => new WaitUntil(() => true),
            "handle" => gone,
            "task" => Task.CompletedTask,
            "span" => new WaitForSeconds(0),
            "past" => new WaitToTime(DateTime.Now),
            _ => null,
        };
        _scheduler.StartRoutine(Outer(yielded));
        while (_log.Count == 0 || _log[^1] != "resumed")
        {
            _cycle++;
            _scheduler.Execute();
        }
        Assert.Equal(cycle, _cycle);
    }

    [Fact]
    public void Stopping_inside_a_cycle_neither_skips_nor_repeats_a_routine()
    {
        var first = _scheduler.StartRoutine(Steps("a", 9));
        _scheduler.StartRoutine(Stopper(first));
        _scheduler.StartRoutine(Steps("c", 9));
        _scheduler.Execute();
        _scheduler.Execute();
        // The first cycle logs everything up to the first c; the second logs only another c, as
        // both stopped routines are gone.
        Assert.Equal(["a", "stop", "wound up", "c", "c"], _log);
        Assert.Equal(1, _scheduler.RoutineCount);

        _scheduler.StopAllRoutines();
        Assert.False(_scheduler.Execute());
    }

    [Fact]
    public void A_failing_step_ends_the_cycle_or_only_its_routine()
    {
        _scheduler.StartRoutine(Failing());
        Assert.Throws<FormatException>(() => _scheduler.Execute());

        var tolerant = new RoutineScheduler(new() { CatchAndRemoveFrameFailed = true });
        tolerant.StartRoutine(Failing());
        tolerant.StartRoutine(Steps("b", 1));
        // The failed routine is dropped and b still runs in the same cycle. The result is true
        // because b is found finished only in the next one.
        Assert.True(tolerant.Execute());
        Assert.Equal(["b"], _log);
    }

    [Fact]
    public void Misuse_is_refused()
    {
        // The default handle is an error, whereas a handle that matches no routine is ignored.
        Assert.Throws<ArgumentException>(() => _scheduler.StopRoutine(default));
        _scheduler.StopRoutine(new(uint.MaxValue));
        Assert.Throws<ArgumentException>(() => new WaitToTime(new DateTime(2024, 1, 1)));
        Exception? error = null;
        // The exception is recorded inside the thread, because one that escaped there would end
        // the process; Join guarantees that error is set before it is read.
        var thread = new Thread(() => error = Record.Exception(() => _scheduler.Execute()));
        thread.Start();
        thread.Join();
        Assert.Equal("This method call only for create thread.", error?.Message);
    }

    private IEnumerator Steps(string name, int count)
    {
        for (var i = 0; i < count; i++)
        {
            _log.Add(name);
            yield return null;
        }
    }

    private IEnumerator Outer(object? yielded)
    {
        yield return yielded;
        _log.Add("resumed");
    }

    private IEnumerator Stopper(RoutineHandle other)
    {
        try
        {
            _scheduler.StopRoutine(other);
            // Stopping itself does not cut the routine short: it still logs "stop" and reaches the
            // yield. Then it is disposed, which runs the finally block but never the line after
            // the yield.
            _scheduler.StopCurrentRoutine();
            _log.Add("stop");
            yield return null;
            _log.Add("never");
        }
        finally
        {
            _log.Add("wound up");
        }
    }

    private static IEnumerator Failing()
    {
        // An iterator's body does not run until it is stepped, so this throws inside Execute and
        // not in StartRoutine.
        yield return int.Parse("x");
    }
}
