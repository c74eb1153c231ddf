/*
 * Integer and float arithmetic for shares, limits and blends; the blends don't limit t, so values
 * outside its range extrapolate.
 */
namespace Norv.Utilities;

public static partial class Utility
{
    /// <summary>The per-mille share of a value, truncated toward zero.</summary>
    public static int Rate(this int value, int rate) => unchecked((int)((long)value * rate / 1000));

    /// <summary>
    /// The lower limit is tested first and wins if the limits are swapped: 5 between 10 and 0 gives
    /// 10.
    /// </summary>
    public static int Clamp(this int x, int min, int max) => x < min ? min : x > max ? max : x;

    public static float Clamp(this float x, float min, float max) => x < min ? min : x > max ? max : x;

    public static long ClampLong(this long x, long min, long max) => x < min ? min : x > max ? max : x;

    /// <summary>Narrows all three to 16 bits first.</summary>
    public static short ClampShort(this int x, int min, int max) =>
        unchecked((short)Clamp((short)x, (short)min, (short)max));

    /// <summary>
    /// Computed in long so that the product doesn't overflow int: from 10 to 20 at 250 is 10 + 2500
    /// / 1000 = 12.
    /// </summary>
    public static int Lerp1000(int a, int b, int t) => unchecked((int)Lerp1000((long)a, b, t));

    public static long Lerp1000(long a, long b, long t) => unchecked(a + ((b - a) * t / 1000));

    public static float Lerp(float a, float b, float t) => ((b - a) * t) + a;
}
