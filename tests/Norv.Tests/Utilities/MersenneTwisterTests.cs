/*
 * Pins the exact numbers of the random generator, since replays depend on them. Besides the values
 * themselves, the count of draws matters: a helper that draws once more or less shifts every later
 * result. The tests therefore also hold which calls must leave the sequence untouched.
 */
using Norv.Utilities;

namespace Norv.Tests.Utilities;

public class MersenneTwisterTests
{
    [Fact]
    public void Matches_the_published_sequences()
    {
        Assert.Equal(3499211612u, new MersenneTwister(5489).NextUInt32());
        // Seeding from an array takes its own path and needs its own known value.
        Assert.Equal(1067595299u, new MersenneTwister([0x123, 0x234, 0x345, 0x456]).NextUInt32());

        // The 10,000th word of the default seed, as the C++ standard library states it: covers several blocks.
        var random = new MersenneTwister(5489);
        // The loop starts at 1 and draws 9,999 words, so the one compared is the 10,000th.
        for (var i = 1; i < 10000; i++)
            random.NextUInt32();
        Assert.Equal(4123659995u, random.NextUInt32());
    }

    /// <summary>
    /// A change to how Next turns a word into an int breaks old replays, even if the new values are
    /// just as random.
    /// </summary>
    [Fact]
    public void Next_gives_the_values_that_battles_are_replayed_with()
    {
        var random = new MersenneTwister(12345);
        Assert.Equal([1996335357, 679411329, 394962640], [random.Next(), random.Next(), random.Next()]);
    }

    [Fact]
    public void Operations_with_one_possible_result_draw_nothing()
    {
        var random = new MersenneTwister(12345);
        Assert.Equal(0, random.Next(1));
        Assert.Equal(0, random.Next(0));
        Assert.Equal(7, random.Next(7, 8));
        Assert.Equal(4, Probability.GetRandomInt(random, 4, 4));
        Assert.Equal(0, Probability.GetRandomInt(random, 0));
        Assert.Equal(-1, Probability.CumulativeDistribution(random, [0, 0]));
        // This is the first value of seed 12345, so none of the calls above has drawn.
        Assert.Equal(1996335357, random.Next());
    }

    /// <summary>
    /// An upper bound of 0 alone gives 0, as the test above shows, but a pair of equal bounds is
    /// refused.
    /// </summary>
    [Fact]
    public void Empty_ranges_are_refused()
    {
        var random = new MersenneTwister(1);
        Assert.Throws<ArgumentOutOfRangeException>(() => random.Next(-1));
        Assert.Throws<ArgumentOutOfRangeException>(() => random.Next(5, 5));
        Assert.Throws<ArgumentOutOfRangeException>(() => random.Next(6, 5));
        Assert.Throws<ArgumentOutOfRangeException>(() => random.NextUInt32(5, 5));
    }
}
