/*
 * Checks that the timer ticks no earlier than its interval allows, can be stopped from its own
 * handler and refuses impossible intervals. The handler records the ticks and sets the event that
 * the test waits for before it reads the lists.
 */
using System.Diagnostics;
using Norv.Utilities;

namespace Norv.Tests.Utilities;

public class HighResolutionTimerTests
{
    [Fact]
    public void Ticks_are_never_early_and_stop_when_told()
    {
        var ticks = new List<double>();
        var delays = new List<double>();
        using var done = new ManualResetEventSlim();
        var timer = new HighResolutionTimer(10);
        var clock = new Stopwatch();
        timer.Elapsed += late =>
        {
            ticks.Add(clock.Elapsed.TotalMilliseconds);
            delays.Add(late);
            if (ticks.Count == 3)
            {
                // Stopping comes before the signal, so a fourth tick would show up in the count
                // below.
                timer.Stop();
                done.Set();
            }
        };
        // The clock starts before the timer, so measured times can only come out longer, and a
        // tick below its bound is really early.
        clock.Start();
        timer.Start();
        Assert.True(done.Wait(10_000));
        timer.Stop();
        Assert.Equal(3, ticks.Count);
        Assert.All(delays, late => Assert.True(late >= 0));
        // Each tick is held against the start, not the one before: at least 10, 20 and 30 ms.
        for (var i = 0; i < ticks.Count; i++)
            Assert.True(ticks[i] >= 10 * (i + 1), $"tick {i + 1} came after {ticks[i]} ms");
    }

    /// <summary>
    /// NaN needs its own case because every ordering comparison with it is false, so a plain check
    /// for less than zero lets it through.
    /// </summary>
    [Theory]
    [InlineData(-1f)]
    [InlineData(float.NaN)]
    public void Impossible_intervals_are_refused(float interval) =>
        Assert.Throws<ArgumentOutOfRangeException>(() => new HighResolutionTimer(interval));
}
