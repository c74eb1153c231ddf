using System.Globalization;

namespace GameCore;

/// <summary>Reads the numbers that game data write as text. A comma is never part of one: elsewhere it parts thousands, and "0,5" would be 5.</summary>
public static class NumberText
{
    public static bool TryParse<T>(ReadOnlySpan<char> text, out T value)
        where T : struct, ISpanParsable<T>
    {
        value = default;
        return !text.Contains(',') && T.TryParse(text, CultureInfo.InvariantCulture, out value);
    }
}
