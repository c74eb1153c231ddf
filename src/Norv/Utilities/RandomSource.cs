namespace Norv.Utilities;

/// <summary>Base of every random generator that the game rolls with.</summary>
public abstract class RandomSource
{
    /// <summary>0 to 2147483646.</summary>
    public abstract int Next();

    public abstract int Next(int minValue, int maxValue);

    public abstract int Next(int maxValue);

    /// <summary>0 or more, below 1.</summary>
    public abstract double NextDouble();

    public abstract void NextBytes(byte[] buffer);
}
