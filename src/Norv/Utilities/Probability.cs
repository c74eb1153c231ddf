namespace Norv.Utilities;

/// <summary>
/// Every roll of the game. Rolls that a server repeats from a seed name their generator; the forms without one
/// use a shared, unseeded generator. The number of draws of each operation is part of its contract.
/// </summary>
public static class Probability
{
    private static readonly RandomSource Shared = new ClockRandom();

    public static int GetRandomInt() => GetRandomInt(Shared);

    public static int GetRandomInt(RandomSource random) => random.Next();

    public static int GetRandomInt(int n) => GetRandomInt(Shared, n);

    public static int GetRandomInt(RandomSource random, int n) => n == 0 ? 0 : random.Next() % n;

    public static int GetRandomInt(int lower, int upper) => GetRandomInt(Shared, lower, upper);

    /// <summary>Both ends included, in either order.</summary>
    public static int GetRandomInt(RandomSource random, int lower, int upper) =>
        lower == upper ? lower : Math.Min(lower, upper) + GetRandomInt(random, Math.Abs(upper - lower) + 1);

    public static bool Prob1000(int prob) => Prob1000(Shared, prob);

    public static bool Prob1000(RandomSource random, int prob) => random.Next() % 1000 < prob;

    public static bool Prob100(int prob) => Prob100(Shared, prob);

    public static bool Prob100(RandomSource random, int prob) => random.Next() % 100 < prob;

    public static float GetRandomFloat() => GetRandomFloat(Shared);

    public static float GetRandomFloat(RandomSource random) => (float)random.NextDouble();

    public static float GetRandomFloat(float a, float b) => GetRandomFloat(Shared, a, b);

    public static float GetRandomFloat(RandomSource random, float a, float b) => (b - a) * (float)random.NextDouble() + a;

    public static float GetNormalDistribution(float k, float K) => GetNormalDistribution(Shared, k, K);

    /// <summary>0 to 1, gathered where sinh is flattest over [k, K].</summary>
    public static float GetNormalDistribution(RandomSource random, float k, float K)
    {
        var x = GetRandomFloat(random, k, K);
        return (float)(Math.Sinh(x) - Math.Sinh(k)) / (float)(Math.Sinh(K) - Math.Sinh(k));
    }

    public static float GetNormalDistribution(float k, float K, float a, float b) => GetNormalDistribution(Shared, k, K, a, b);

    public static float GetNormalDistribution(RandomSource random, float k, float K, float a, float b) =>
        (b - a) * GetNormalDistribution(random, k, K) + a;

    public static int CumulativeDistribution(IReadOnlyList<int>? probs, int divider = 0, Cumulativeter? cumulativeter = null) =>
        CumulativeDistribution(Shared, probs, divider, cumulativeter);

    /// <summary>
    /// Index of a weighted pick, or -1. With a divider above the weights' sum, an index equal to the number of weights
    /// says that the roll fell into the remainder.
    /// </summary>
    public static int CumulativeDistribution(
        RandomSource random, IReadOnlyList<int>? probs, int divider = 0, Cumulativeter? cumulativeter = null)
    {
        if (probs == null || probs.Count == 0)
            return -1;
        cumulativeter ??= DefaultCumulativeter;
        var cumulatives = new List<int>(probs.Count + 1);
        var total = 0;
        for (var i = 0; i < probs.Count; i++)
            cumulatives.Add(total = cumulativeter(total, i, probs[i]));
        if (total <= 0)
            return -1;
        if (divider > total)
            cumulatives.Add(total = divider);
        var roll = random.Next() % total;
        // A cumulativeter of the caller's may let the values fall again, so several ranges can hold the roll: the last counts.
        for (var i = cumulatives.Count - 1; i >= 0; i--)
            if (roll < cumulatives[i] && (i == 0 || roll >= cumulatives[i - 1]))
                return i;
        return -1;
    }

    /// <summary>Weighted pick of an item.</summary>
    public static bool CumulativeDistribution<T>(
        RandomSource random, IEnumerable<T>? targets, Func<T, int> getProb, out int index, out T? target)
    {
        index = -1;
        target = default;
        var items = targets?.ToArray() ?? [];
        var cumulatives = new int[items.Length];
        var total = 0;
        for (var i = 0; i < items.Length; i++)
            cumulatives[i] = total += getProb(items[i]);
        if (total == 0)
            return false;
        var roll = random.Next(0, total);
        index = Array.FindIndex(cumulatives, c => c > roll);
        if (index < 0)
            index = items.Length - 1;
        target = items[index];
        return true;
    }

    public static int DefaultCumulativeter(int cumulative, int index, int prob) => cumulative + prob;
}
