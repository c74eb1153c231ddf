/*
 * Converts attribute text by the wanted type, reading numbers in the invariant culture whatever
 * the machine's language. Read picks a branch by type, ReadMany cuts a list and hands each part to
 * Read, and Numbers does the splitting and counting for floats and vectors, also for LayoutPlace.
 * Nothing is kept between calls; colours come from the style sheet passed in. Text that doesn't
 * suit ends in a FormatException.
 */
using System.Globalization;
using System.Numerics;

namespace Vyr.Engine;

/// <summary>Turns the text of an attribute into a value. Numbers of one value are separated by blanks.</summary>
internal static class LayoutValue
{
    private const char ListMark = '|';

    /// <summary>The value; throws a <see cref="FormatException"/> that says what was expected.</summary>
    public static object? Read(Type type, string text, StyleSheet styles)
    {
        // A float? is read as a float, since no comparison below would match the nullable type.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return text.Replace("\\n", "\n", StringComparison.Ordinal);
        if (type == typeof(bool))
            return bool.TryParse(text, out var flag) ? flag : throw Expected(text, "true or false");
        if (type == typeof(int))
            return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole) ? whole : throw Expected(text, "a whole number");
        if (type == typeof(uint))
            return uint.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? id : throw Expected(text, "a number, such as an id");
        if (type == typeof(float))
            return Numbers(text, 1)[0];
        if (type == typeof(double))
            return (double)Numbers(text, 1)[0];
        // The var pattern matches anything and only names the array; a wrong count has already
        // thrown in Numbers, so null is not returned.
        if (type == typeof(Vector2))
            return Numbers(text, 2) is var two ? new Vector2(two[0], two[1]) : null;
        if (type == typeof(Vector3))
            return Numbers(text, 3) is var three ? new Vector3(three[0], three[1], three[2]) : null;
        if (type == typeof(Vector4))
            return Numbers(text, 4) is var four ? new Vector4(four[0], four[1], four[2], four[3]) : null;
        if (type == typeof(Color))
            return styles.ColorOf(text);
        if (type == typeof(TextGradient))
            return Gradient(text, styles);
        if (type.IsEnum)
        {
            // Enum.TryParse wants commas between flags, so "Left Top" goes in as "Left,Top" and
            // comes out as one combined value. A leading digit is refused below, because TryParse
            // would accept a number too.
            var names = string.Join(',', text.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            // Written with a comma, the words of a list would become one other word.
            return !char.IsDigit(text.FirstOrDefault()) && !text.Contains(',') && Enum.TryParse(type, names, ignoreCase: true, out var member)
                ? member
                : throw Expected(text, string.Join(", ", Enum.GetNames(type)));
        }

        throw new FormatException($"a layout can't hold a {type.Name}");
    }

    /// <summary>As many numbers as asked for; a single one stands for all.</summary>
    public static float[] Numbers(string text, int count)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // With a count of 4, "8" becomes 8 8 8 8, but "8 4" throws, as does empty text. The result
        // has exactly count entries, so callers index it without a check.
        if (parts.Length == 1 && count > 1)
            parts = [.. Enumerable.Repeat(parts[0], count)];
        var expected = count == 1 ? "a number" : $"{count} numbers";
        if (parts.Length != count)
            throw Expected(text, expected);
        return [.. parts.Select(part => float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Expected(text, expected))];
    }

    /// <summary>Several values; texts are separated by bars, since they may hold blanks.</summary>
    public static Array ReadMany(Type type, string text, StyleSheet styles)
    {
        // "a b|c" gives two strings, "1 2 3" three ints. Empty parts are dropped, so empty text
        // makes an empty array.
        var parts = text.Split(type == typeof(string) ? ListMark : ' ', StringSplitOptions.RemoveEmptyEntries);
        var list = Array.CreateInstance(type, parts.Length);
        for (var i = 0; i < parts.Length; i++)
            list.SetValue(Read(type, parts[i], styles), i);
        return list;
    }

    private static TextGradient Gradient(string text, StyleSheet styles)
    {
        var colors = text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(styles.ColorOf).ToArray();
        return colors.Length switch
        {
            2 => new TextGradient(colors[0], colors[1]),
            3 => new TextGradient(colors[0], colors[1], colors[2]),
            _ => throw Expected(text, "two or three colours"),
        };
    }

    private static FormatException Expected(string text, string what) => new($"'{text}' is not {what}");
}
