/*
 * Checks weighted picks, ranges, chances and shuffling against scripted random values. Rolls hands
 * out its list in turn, so each test decides what is drawn and can see how often. Only the shuffle
 * uses a real generator, and it checks just what holds for any order.
 */
using Norv.Utilities;

namespace Norv.Tests.Utilities;

public class ProbabilityTests
{
    /// <summary>
    /// The weights add up to 100: rolls 0 to 29 take the first and 30 to 99 the third. The middle
    /// one has an empty stretch that no roll can hit.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(29, 0)]
    [InlineData(30, 2)]
    [InlineData(99, 2)]
    public void Weighted_pick_skips_elements_without_weight(int roll, int index) =>
        Assert.Equal(index, Probability.CumulativeDistribution(new Rolls(roll), [30, 0, 70]));

    /// <summary>
    /// The weights cover 0 to 9 and 10 to 29 of 100. The rest, 30 to 99, gives 2, the number of
    /// weights, so a caller must not use that index unchecked.
    /// </summary>
    [Theory]
    [InlineData(9, 0)]
    [InlineData(10, 1)]
    [InlineData(30, 2)]
    [InlineData(99, 2)]
    public void Weighted_pick_reports_the_dividers_remainder(int roll, int index) =>
        Assert.Equal(index, Probability.CumulativeDistribution(new Rolls(roll), [10, 20], 100));

    [Fact]
    public void Weighted_pick_of_an_item()
    {
        // The weights are 30, 10 and 10, so 35 falls into the second stretch, 30 to 39.
        Assert.True(Probability.CumulativeDistribution(new Rolls(35), ["a", "bb", "cc"], s => s == "a" ? 30 : 10, out var index, out var target));
        Assert.Equal((1, "bb"), (index, target));
        // Rolls has no values here and would throw if asked, which proves that a total of zero
        // draws nothing.
        Assert.False(Probability.CumulativeDistribution(new Rolls(), ["a"], _ => 0, out index, out target));
        Assert.Equal((-1, null), (index, target));
    }

    [Fact]
    public void Ranges_take_both_ends_in_either_order()
    {
        Assert.Equal(3, Probability.GetRandomInt(new Rolls(0), 7, 3));
        Assert.Equal(7, Probability.GetRandomInt(new Rolls(4), 7, 3));
        // A single negative bound becomes the lower end, with 0 as the other. Rolls ignores upper
        // bounds, so -3 + 5 gives 2.
        Assert.Equal(2, Probability.GetRandomInt(new Rolls(5), -3));
    }

    /// <summary>
    /// The draw must happen even for 0 or a full chance, so that a changed chance doesn't shift the
    /// later random values. The scripted rolls are the extremes: 0 isn't below 0, and 999 is below
    /// 1000.
    /// </summary>
    [Fact]
    public void Chances_draw_once_even_when_they_are_certain()
    {
        var random = new Rolls(0, 999, 0, 99);
        Assert.False(Probability.Prob1000(random, 0));
        Assert.True(Probability.Prob1000(random, 1000));
        Assert.False(Probability.Prob100(random, 0));
        Assert.True(Probability.Prob100(random, 100));
        Assert.Equal(0, random.Left);
    }

    [Fact]
    public void Shuffle_keeps_the_elements_outside_its_stretch()
    {
        int[] list = [0, 1, 2, 3, 4, 5, 6, 7];
        // The start is included and the end isn't, so only the positions 3 to 6 may change.
        list.Shuffle(3, 7, new MersenneTwister(1));
        Assert.Equal([0, 1, 2], list[..3]);
        Assert.Equal(7, list[7]);
        Assert.Equal([3, 4, 5, 6], list[3..7].Order());
    }

    /// <summary>Gives the listed values in turn.</summary>
    private sealed class Rolls(params int[] values) : RandomSource
    {
        private int _next;

        public int Left => values.Length - _next;

        /// <summary>
        /// Drawing more often than scripted runs past the array and fails the test.
        /// </summary>
        public override int Next() => values[_next++];

        /// <summary>
        /// The bounds aren't enforced, so a test has to script values that fit, counted from
        /// minValue.
        /// </summary>
        public override int Next(int minValue, int maxValue) => minValue + Next();

        public override int Next(int maxValue) => Next();

        public override double NextDouble() => throw new NotSupportedException();

        public override void NextBytes(byte[] buffer) => throw new NotSupportedException();
    }
}
