using System.Globalization;

namespace Vyr.Engine;

/// <summary>Names numbers of animations that can be read, and that their property can't have. Mostly a point has become a comma, or is lost.</summary>
internal static class KeyCheck
{
    /// <summary>What a key of a property has: so many numbers, and how large they are.</summary>
    private static readonly Dictionary<string, (int Count, float Most, string Text)> Known = new()
    {
        ["alpha"] = (1, 1, "a number from 0 to 1"), ["fill"] = (1, 1, "a number from 0 to 1"), ["shown"] = (1, 1, "1 or 0"),
        ["turn"] = (1, float.MaxValue, "a number"), ["move"] = (3, float.MaxValue, "x,y or x,y,z"), ["scale"] = (3, 50, "a factor, or x,y"),
    };

    public static IEnumerable<string> Run(AssetFile file) =>
        from line in file.ReadText().Split('\n').Index()
        let words = line.Item.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
        where words.Length > 1 && !words[0].StartsWith("//", StringComparison.Ordinal)
        from mistake in Find(words)
        select $"{file.PlaceOf(line.Index + 1)}: {mistake}";

    private static IEnumerable<string> Find(string[] words)
    {
        if (words[0] is "state" or "at")
            return words.Skip(words[0] == "at" ? 1 : 2).Where(LostPoint.IsIn).Select(word => $"{word} begins with 0. Is a point missing?");
        return !Known.TryGetValue(words[1], out var known) ? [] :
            from key in words.Skip(2)
            where key.Contains(':')
            let value = key.Split(':')[1]
            let numbers = value.Split(',')
            where numbers.Length > known.Count || Array.Exists(numbers, number => LostPoint.IsIn(number) || IsBeyond(number))
            select $"{words[1]} takes {known.Text}, and not {value}. Is there a comma for a point, or none?";

        bool IsBeyond(string number) => float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var size)
            && (MathF.Abs(size) > known.Most || (size < 0 && known.Most == 1));
    }
}
