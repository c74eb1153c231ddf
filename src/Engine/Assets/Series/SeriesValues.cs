using System.Globalization;
using System.Text;

namespace Vyr.Engine;

/// <summary>
/// Puts values in the place of their names in braces. Of a colour, <c>{cloth:dark}</c>, <c>{cloth:deep}</c> and
/// <c>{cloth:light}</c> are its shades; to a number, <c>{hit+0.2}</c> adds.
/// </summary>
internal static class SeriesValues
{
    // Shadows lean towards violet and lights towards the sun, which keeps colours alive where grey would kill them.
    private static readonly Dictionary<string, (Color Tint, float Share)> Shades = new()
    {
        ["light"] = (Color.Parse("#FFF3D0"), 0.42f),
        ["dark"] = (Color.Parse("#3A1F55"), 0.26f),
        ["deep"] = (Color.Parse("#2B1740"), 0.5f),
    };

    public static string Fill(string text, IReadOnlyDictionary<string, string> values)
    {
        var start = text.IndexOf('{');
        if (start < 0)
            return text;
        var filled = new StringBuilder();
        var done = 0;
        for (; start >= 0; start = text.IndexOf('{', done))
        {
            var end = text.IndexOf('}', start);
            if (end < 0)
                throw new FormatException($"'{text}' lacks a closing brace.");
            var value = Value(text[(start + 1)..end], values);
            filled.Append(text, done, start - done).Append(value);
            done = end + 1;
            // With the digits of its transparency, a wrong colour would be complained of as one that nobody has written.
            if (value.StartsWith('#') && done < text.Length && char.IsAsciiHexDigit(text[done]))
                _ = Color.Parse(value);
        }

        return filled.Append(text, done, text.Length - done).ToString();
    }

    private static string Value(string name, IReadOnlyDictionary<string, string> values)
    {
        if (!values.ContainsKey(name) && name.LastIndexOfAny(['+', '-']) is > 0 and var sign)
            return (Number(Value(name[..sign], values), name) + Number(name[sign..], name)).ToString(CultureInfo.InvariantCulture);
        var mark = name.IndexOf(':');
        if (!values.TryGetValue(mark < 0 ? name : name[..mark], out var value))
            throw new FormatException($"No row says what {{{name}}} is.");
        if (mark < 0)
            return value;
        if (!Shades.TryGetValue(name[(mark + 1)..], out var shade))
            throw new FormatException($"{{{name}}} should end in {string.Join(", ", Shades.Keys)}.");
        return Color.Mix(Color.Parse(value), shade.Tint, shade.Share).ToCode();
    }

    private static decimal Number(string text, string name) =>
        decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"'{text}' in {{{name}}} is no number.");
}
