using System.Globalization;

namespace Vyr.Engine;

/// <summary>A smooth curve through keys. Before the first and after the last key it keeps their values.</summary>
public sealed class Curve(params Curve.Key[] keys)
{
    /// <summary>The straight line from (0, 0) to (1, 1).</summary>
    public static Curve Straight { get; } = new(new Key(0, 0, 0, 1), new Key(1, 1, 1, 0));

    public IReadOnlyList<Key> Keys => keys;

    public float At(float time)
    {
        if (keys.Length == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            if (time < keys[i].Time)
                return Between(keys[i - 1], keys[i], time);
        }

        return keys[^1].Value;
    }

    /// <summary>Reads keys such as "0 0 0 1 | 1 1 1 0": time, value and the slopes before and after, which may be left out.</summary>
    public static Curve Parse(string text) => new([.. text.Split('|').Select(ParseKey)]);

    private static Key ParseKey(string text)
    {
        var numbers = text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(part => float.Parse(part, CultureInfo.InvariantCulture)).ToArray();
        return numbers.Length switch
        {
            2 => new Key(numbers[0], numbers[1]),
            4 => new Key(numbers[0], numbers[1], numbers[2], numbers[3]),
            _ => throw new FormatException($"'{text}' is not a key of two or four numbers"),
        };
    }

    private static float Between(Key from, Key to, float time)
    {
        var length = to.Time - from.Time;
        var t = (time - from.Time) / length;
        var (t2, t3) = (t * t, t * t * t);
        return ((2 * t3) - (3 * t2) + 1) * from.Value
            + (t3 - (2 * t2) + t) * length * from.SlopeAfter
            + ((3 * t2) - (2 * t3)) * to.Value
            + (t3 - t2) * length * to.SlopeBefore;
    }

    public readonly record struct Key(float Time, float Value, float SlopeBefore = 0, float SlopeAfter = 0);
}
