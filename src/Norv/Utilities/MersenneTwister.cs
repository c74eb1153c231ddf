/*
 * Produces a repeatable sequence from a state of 624 words that a seed or a key array fills
 * through Init. GenerateUInt32 hands out one tempered word after another and calls Regenerate when
 * the state is used up. The doubles are built from two words each in Compute53BitRandom, and the
 * Next methods and NextBytes rest on NextDouble. NextUInt32 takes a single word, so swapping one
 * kind of call for another shifts everything drawn later.
 */
namespace Norv.Utilities;

/// <summary>
/// MT19937. The same seed must give the same battle, so the sequence and the number of draws
/// that each operation takes must never change.
/// </summary>
public class MersenneTwister : RandomSource
{
    private const int N = 624;
    private const int M = 397;
    private const uint MatrixA = 0x9908B0DF;
    private const uint UpperMask = 0x80000000;
    private const uint LowerMask = 0x7FFFFFFF;
    private const uint TemperingMaskB = 0x9D2C5680;
    private const uint TemperingMaskC = 0xEFC60000;
    private const double FiftyThreeBitsOf1s = 9007199254740991.0;
    private const double Inverse53BitsOf1s = 1.0 / FiftyThreeBitsOf1s;
    private const double OnePlus53BitsOf1s = 9007199254740992.0;
    private const double InverseOnePlus53BitsOf1s = 1.0 / OnePlus53BitsOf1s;

    private static readonly uint[] _mag01 = [0, MatrixA];

    private readonly uint[] _mt = new uint[N];
    private short _mti;

    public MersenneTwister(int seed) => Init((uint)seed);

    public MersenneTwister()
        : this(new ClockRandom().Next())
    {
    }

    /// <summary>
    /// The key needs at least one word, since mixing starts by reading key[0].
    /// </summary>
    public MersenneTwister(int[] initKey)
    {
        ArgumentNullException.ThrowIfNull(initKey);
        Init(Array.ConvertAll(initKey, word => (uint)word));
    }

    /// <summary>How many 32-bit words were taken since the seed: the place in the sequence.</summary>
    public long Draws { get; private set; }

    public virtual uint NextUInt32() => GenerateUInt32();

    public virtual uint NextUInt32(uint maxValue) => (uint)(GenerateUInt32() / ((double)uint.MaxValue / maxValue));

    public virtual uint NextUInt32(uint minValue, uint maxValue)
    {
        if (maxValue <= minValue)
            throw new ArgumentOutOfRangeException();
        return (uint)(GenerateUInt32() / ((double)uint.MaxValue / (maxValue - minValue)) + minValue);
    }

    public override int Next() => Next(int.MaxValue);

    public override int Next(int maxValue)
    {
        // Takes two words, but a maxValue of 0 or 1 returns 0 without drawing, which leaves Draws
        // as it was.
        if (maxValue > 1)
            return (int)(NextDouble() * maxValue);
        if (maxValue < 0)
            throw new ArgumentOutOfRangeException();
        return 0;
    }

    public override int Next(int minValue, int maxValue)
    {
        // A span beyond int.MaxValue can wrap below zero and be refused: -2000000000 to 2000000000
        // gives -294967296. Equal bounds are refused too.
        var range = unchecked(maxValue - minValue);
        if (range <= 0)
            throw new ArgumentOutOfRangeException();
        return Next(range) + minValue;
    }

    public override void NextBytes(byte[] buffer)
    {
        ArgumentNullException.ThrowIfNull(buffer);
        // Each byte costs two words, so 10 bytes move Draws on by 20.
        for (var i = 0; i < buffer.Length; i++)
            buffer[i] = (byte)Next(256);
    }

    /// <summary>
    /// Dividing by 2^53 keeps the result below 1, as the largest numerator is 2^53 - 1;
    /// NextDouble(true) divides by that numerator and can reach 1.
    /// </summary>
    public override double NextDouble() => Compute53BitRandom(0, InverseOnePlus53BitsOf1s);

    public double NextDouble(bool includeOne) => includeOne ? Compute53BitRandom(0, Inverse53BitsOf1s) : NextDouble();

    /// <summary>
    /// The added half keeps the result above 0 even when both words are 0.
    /// </summary>
    public double NextDoublePositive() => Compute53BitRandom(0.5, Inverse53BitsOf1s);

    public float NextSingle() => (float)NextDouble();

    public float NextSingle(bool includeOne) => (float)NextDouble(includeOne);

    public float NextSinglePositive() => (float)NextDoublePositive();

    private double Compute53BitRandom(double translate, double scale)
    {
        // The first word gives the upper 27 bits and the second the lower 26; 67108864 is 2^26.
        // Swapping the two draws would change the sequence.
        var a = GenerateUInt32() >> 5;
        var b = GenerateUInt32() >> 6;
        return (a * 67108864.0 + b + translate) * scale;
    }

    private uint GenerateUInt32()
    {
        if (_mti >= N)
            Regenerate();
        Draws++;
        var y = _mt[_mti++];
        y ^= y >> 11;
        y ^= (y << 7) & TemperingMaskB;
        y ^= (y << 15) & TemperingMaskC;
        return y ^ (y >> 18);
    }

    private void Regenerate()
    {
        // Works in place and upwards: from k = 227 on, the word M places ahead is one already
        // renewed, so the order affects the result.
        for (var k = 0; k < N; k++)
        {
            var y = (_mt[k] & UpperMask) | (_mt[(k + 1) % N] & LowerMask);
            _mt[k] = _mt[(k + M) % N] ^ (y >> 1) ^ _mag01[y & 1];
        }
        _mti = 0;
    }

    private void Init(uint seed)
    {
        _mt[0] = seed;
        for (var i = 1; i < N; i++)
            _mt[i] = 1812433253 * (_mt[i - 1] ^ (_mt[i - 1] >> 30)) + (uint)i;
        // Marks the state as used up, so the first draw regenerates it.
        _mti = N;
    }

    private void Init(uint[] key)
    {
        Init(19650218);
        int i = 1, j = 0;
        // The longer of the two lengths makes sure that each key word is used and the whole state
        // is mixed.
        for (var k = Math.Max(N, key.Length); k > 0; k--)
        {
            _mt[i] = (_mt[i] ^ ((_mt[i - 1] ^ (_mt[i - 1] >> 30)) * 1664525)) + key[j] + (uint)j;
            Advance(ref i);
            if (++j >= key.Length)
                j = 0;
        }
        for (var k = N - 1; k > 0; k--)
        {
            _mt[i] = (_mt[i] ^ ((_mt[i - 1] ^ (_mt[i - 1] >> 30)) * 1566083941)) - (uint)i;
            Advance(ref i);
        }
        // A set top bit rules out an all-zero state, which would yield nothing but zeros.
        _mt[0] = 0x80000000;
    }

    private void Advance(ref int i)
    {
        if (++i < N)
            return;
        // Each mixing step reads the word before its own, so the last word is copied to index 0
        // for the step at 1 to read.
        _mt[0] = _mt[N - 1];
        i = 1;
    }
}
