/*
 * Hands each draw to a System.Random created without a seed, so its sequence can't be replayed
 * from one; MersenneTwister takes its seed here when given none.
 */
namespace Norv.Utilities;

/// <summary>An unseeded generator for whatever never has to be repeated.</summary>
internal sealed class ClockRandom : RandomSource
{
    private readonly Random _random = new();

    public override int Next() => _random.Next();

    public override int Next(int minValue, int maxValue) => _random.Next(minValue, maxValue);

    public override int Next(int maxValue) => _random.Next(maxValue);

    public override double NextDouble() => _random.NextDouble();

    public override void NextBytes(byte[] buffer) => _random.NextBytes(buffer);
}
