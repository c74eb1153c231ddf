/*
 * Checks that a clock goes on through a sleep, when the date moves but the steady counter doesn't,
 * and that it never runs backwards. The fake machine lets the test move the date alone or both
 * together.
 */
using Vyr.Runtime;

namespace Client.Tests.Runtime;

public sealed class RunClockTests
{
    /// <summary>Hours by which the date jumps while the steady counter stands still, one after the other, and how far the seconds come.</summary>
    [Theory]
    [InlineData("9", 9)]
    [InlineData("8 7", 15)]
    [InlineData("-9", 0)]
    [InlineData("-1 9", 8)]
    public void TheSecondsGoOnInASleepAndNeverBack(string jumps, int hours)
    {
        var machine = new Machine();
        var clock = new RunClock(machine);
        var last = 0f;
        foreach (var jump in jumps.Split(' '))
        {
            machine.Date += TimeSpan.FromHours(int.Parse(jump));
            Assert.True(clock.Seconds >= last);
            // Ten seconds of normal running, in which date and counter advance alike. The clock
            // must gain at least these even after the date was set back.
            machine.Pass(10);
            Assert.True(clock.Seconds >= last + 10);
            last = clock.Seconds;
        }

        // For "-1 9" the date is 8 hours ahead in the end, so 8 * 3600 + 2 * 10 = 28820. For "-9"
        // only the 10 seconds remain.
        Assert.Equal((hours * 3600) + (10 * jumps.Split(' ').Length), last);
    }

    private sealed class Machine : TimeProvider
    {
        private long _ticks;

        public DateTimeOffset Date { get; set; } = new(2027, 3, 1, 22, 0, 0, default);

        /// <summary>
        /// Has to match the unit in which Pass raises the counter, or elapsed times come out wrong.
        /// </summary>
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override long GetTimestamp() => _ticks;

        public override DateTimeOffset GetUtcNow() => Date;

        public void Pass(int seconds)
        {
            Date += TimeSpan.FromSeconds(seconds);
            _ticks += seconds * TimeSpan.TicksPerSecond;
        }
    }
}
