/*
 * Checks when routines run, wait, stop and fail. Most use Run, which logs its name before each
 * wait, "done" after the last and "end" from its finally block, so a routine that was stopped
 * shows "end" without "done". Log returns and empties this list, which is separate from the
 * probes' log behind TakeLog.
 */
using System.Collections;
using Vyr.Engine;

namespace Engine.Tests;

public class RoutineTests : EngineTest
{
    private readonly List<string> _log = [];
    private readonly Probe _owner;

    public RoutineTests()
    {
        _owner = new SceneObject("Owner").Add<Probe>();
    }

    /// <summary>
    /// A single null wait has to be passed as (object?)null, since a bare null would become the
    /// array itself and break the loop.
    /// </summary>
    private IEnumerator Run(string name, params object?[] waits)
    {
        try
        {
            foreach (var wait in waits)
            {
                _log.Add(name);
                yield return wait;
            }

            _log.Add($"{name} done");
        }
        finally
        {
            _log.Add($"{name} end");
        }
    }

    private string Log()
    {
        var log = string.Join(", ", _log);
        _log.Clear();
        return log;
    }

    [Fact]
    public void Runs_at_once_to_its_first_wait_and_through_nested_ones()
    {
        var routine = _owner.StartRoutine(Run("outer", Run("inner", (object?)null)));
        Assert.Equal("outer, inner", Log());
        Step();
        // The inner routine ends and the outer goes on within the same step, without losing a
        // frame.
        Assert.Equal("inner done, inner end, outer done, outer end", Log());
        Assert.False(routine.IsRunning);
    }

    [Fact]
    public void Goes_on_between_two_frames_only_with_what_others_have_finished()
    {
        var load = new AssetRequest<string>();
        _owner.StartRoutine(Run("outer", _owner.StartRoutine(Run("load", load))));
        _owner.StartRoutine(Run("frame", (object?)null));
        _owner.StartRoutine(Run("condition", Wait.Until(() => load.IsDone)));
        Log();
        // Nothing is finished yet, so taking answers must not move any routine.
        Loop.TakeAnswers();
        Assert.Equal("", Log());

        MainThread.Post(() => load.Finish("asset"));
        Loop.TakeAnswers();
        // The finished request wakes its routine and the one waiting for that. The condition is
        // true by now as well, but it is only looked at in a step, like the wait for a frame.
        Assert.Equal("load done, load end, outer done, outer end", Log());
        Step();
        Assert.Equal("frame done, frame end, condition done, condition end", Log());
    }

    [Fact]
    public void Switching_the_object_off_ends_routines_and_their_finally_blocks()
    {
        _owner.StartRoutine(Run("outer", Run("inner", Wait.Seconds(9))));
        Log();
        _owner.Object.Active = false;
        // Both finally blocks run at once, the inner one first, and neither routine gets to
        // "done".
        Assert.Equal("inner end, outer end", Log());
        // A routine on an inactive object is refused before its first line, so not even its
        // finally block logs anything.
        Assert.False(_owner.StartRoutine(Run("refused", (object?)null)).IsRunning);
        Assert.Equal("", Log());
    }

    [Fact]
    public void They_live_on_when_their_component_is_switched_off_but_not_its_object()
    {
        _owner.StartRoutine(Run("kept", null, null));
        _owner.Enabled = false;
        Step();
        // The first entry is from the start and the second from the step, which ran although the
        // component was off.
        Assert.Equal("kept, kept", Log());
        _owner.Object.Active = false;
        Assert.Equal("kept end", Log());
    }

    [Fact]
    public void What_is_made_in_a_frame_has_started_when_the_frame_ends()
    {
        IEnumerator Open()
        {
            yield return null;
            new SceneObject("Made").Add<Probe>();
            // Drops the created and enabled steps, so that only what follows in this frame is
            // compared.
            TakeLog();
            yield return Wait.EndOfFrame;
            _log.Add(TakeLog());
        }

        _owner.StartRoutine(Open());
        Step();
        // Start has run by the end of the frame, while the first update is left to a later one.
        Assert.Equal("Made start", Log());
    }

    [Fact]
    public void Stopping_all_from_inside_lets_the_step_finish()
    {
        IEnumerator StopAll()
        {
            // This stops the running routine too, but its code goes on to the next yield. The
            // routine started afterwards is not affected and ends normally.
            _owner.StopRoutines();
            _owner.StartRoutine(Run("later", (object?)null));
            _log.Add("finished step");
            yield return null;
            _log.Add("never");
        }

        _owner.StartRoutine(StopAll());
        Step(3);
        Assert.Equal("later, finished step, later done, later end", Log());
    }

    [Fact]
    public void Seconds_count_from_the_planned_moment()
    {
        var letters = 0;
        IEnumerator Print()
        {
            for (; letters < 40; letters++)
                yield return Wait.Seconds(0.05f);
        }

        var routine = _owner.StartRoutine(Print());
        // Forty waits of 0.05 seconds make 2 seconds, which must end between step 59 and step 61.
        // If each wait were rounded up to whole frames, the delays would add up and the routine
        // would end much later.
        Step(59);
        Assert.True(routine.IsRunning);
        Step(2);
        Assert.Equal(40, letters);
        Assert.False(routine.IsRunning);
    }

    [Fact]
    public void An_error_is_logged_and_ends_only_its_routine()
    {
        IEnumerator Fail()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }

        var failing = _owner.StartRoutine(Fail());
        _owner.StartRoutine(Run("waiting", failing));
        Step(2);
        // Waiting for a routine that fails ends like any other wait, so the error does not spread
        // to the one that waits.
        Assert.Equal("waiting, waiting done, waiting end", Log());
        Assert.Single(Errors);
        Errors.Clear();
    }
}
