/*
 * Walks two names side by side, comparing runs of digits as numbers and other characters by their
 * code, so upper case comes before lower case.
 */
namespace Vyr.Engine;

/// <summary>Orders names by their letters, and numbers in them by value: "wf-2" comes before "wf-10".</summary>
public sealed class NameOrder : IComparer<string>
{
    public static readonly NameOrder Instance = new();

    public int Compare(string? x, string? y)
    {
        // Null comes before any text.
        if (x == null || y == null)
            return string.CompareOrdinal(x, y);
        int i = 0, j = 0;
        while (i < x.Length && j < y.Length)
        {
            if (char.IsAsciiDigit(x[i]) && char.IsAsciiDigit(y[j]))
            {
                var left = TakeNumber(x, ref i);
                var right = TakeNumber(y, ref j);
                // Without leading zeros the longer number is the larger, so nothing is parsed and
                // no length overflows: "2" against "10" gives 1 - 2 = -1.
                var order = left.Length != right.Length ? left.Length - right.Length : left.CompareTo(right, StringComparison.Ordinal);
                if (order != 0)
                    return order;
            }
            else if (x[i] != y[j])
            {
                return x[i] - y[j];
            }
            else
            {
                i++;
                j++;
            }
        }

        var rest = (x.Length - i) - (y.Length - j);
        // The name with more left comes later. "a01" and "a1" tie up to here, and the plain
        // comparison puts "a01" first, so only equal names give 0.
        return rest != 0 ? rest : string.CompareOrdinal(x, y);
    }

    private static ReadOnlySpan<char> TakeNumber(string text, ref int place)
    {
        var start = place;
        while (place < text.Length && char.IsAsciiDigit(text[place]))
            place++;
        // Zero becomes an empty span, shorter than any other number.
        return text.AsSpan(start, place - start).TrimStart('0');
    }
}
