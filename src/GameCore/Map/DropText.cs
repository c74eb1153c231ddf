using System.Globalization;

namespace GameCore.MapGameCore;

/// <summary>Reads drop columns: entries of a number and its chance joined by "#", separated by "/".</summary>
internal static class DropText
{
    public static bool CanRead(string entry) => Parse(entry, static (_, _) => true).Length > 0;

    /// <summary>An entry without a chance gets 0; a malformed one is left out.</summary>
    public static T[] Parse<T>(ReadOnlySpan<char> text, Func<uint, float, T> make)
    {
        if (text.IsEmpty)
            return [];
        var entries = new T[text.Count('/') + 1];
        var count = 0;
        foreach (var range in text.Split('/'))
        {
            var entry = text[range];
            var (mark, prob) = (entry.IndexOf('#'), 0f);
            if (uint.TryParse(mark < 0 ? entry : entry[..mark], CultureInfo.InvariantCulture, out var value)
                && (mark < 0 || (NumberText.TryParse(entry[(mark + 1)..], out prob) && prob > 0)))
                entries[count++] = make(value, prob);
        }
        Array.Resize(ref entries, count);
        return entries;
    }
}
