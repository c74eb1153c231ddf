using Norv.Utilities;

namespace Vyr.Runtime;

/// <summary>Chance for what is only seen or heard. Rules must come out the same again, so they never ask it.</summary>
public static class LookChance
{
    private static readonly RandomSource Source = new MersenneTwister();

    public static int Below(int count) => Probability.GetRandomInt(Source, count);

    /// <summary>Both ends can come.</summary>
    public static int Between(int lower, int upper) => Probability.GetRandomInt(Source, lower, upper);

    public static float Between(float lower, float upper) => Probability.GetRandomFloat(Source, lower, upper);
}
