using System.Globalization;
using System.Numerics;

namespace Vyr.Engine;

/// <summary>What the files of animations and of skeletons have in common: lines of words, numbers and keys.</summary>
internal static class AnimationText
{
    /// <summary>Hands over the words of each line that says something; a mistake is told with its line's number.</summary>
    public static void ReadLines(string text, Action<string[]> read)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Split((char[])[' ', '\t', '\r'], StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith("//", StringComparison.Ordinal))
                continue;
            try
            {
                read(words);
            }
            catch (FormatException error)
            {
                throw new LineMistakeException(number, error.Message);
            }
        }
    }

    /// <summary>The keys of a line "target property [ease] time:value ...".</summary>
    public static AnimationKeys ReadKeys(string[] words)
    {
        var hasEase = Enum.TryParse<Ease>(Word(words, 2), ignoreCase: true, out var ease) && char.IsLetter(words[2][0]);
        var keys = words[(hasEase ? 3 : 2)..].Select(word => ReadKey(word, words[1])).ToArray();
        if (keys.Length == 0)
            throw new FormatException("There are no keys, such as 0:1 0.5:0.");
        if (keys.Zip(keys.Skip(1)).Any(pair => pair.First.Time >= pair.Second.Time))
            throw new FormatException("Each key must come later than the one before.");
        return new AnimationKeys(keys, ease);
    }

    public static string Word(string[] words, int place) =>
        place < words.Length ? words[place] : throw new FormatException($"Something is missing after '{words[^1]}'.");

    public static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value)
            ? value
            : throw new FormatException($"'{text}' is no number.");

    private static (float Time, Vector4 Value) ReadKey(string word, string kind)
    {
        if (word.Split(':') is not [var time, var value])
            throw new FormatException($"'{word}' is no key, such as 0.5:1.");
        if (kind == "color")
        {
            var color = Color.Parse(value);
            return (Number(time), new Vector4(color.R, color.G, color.B, color.A));
        }

        var parts = value.Split(',').Select(Number).ToArray();
        // One number scales all sides alike, but moves to the right alone.
        var rest = kind == "scale" ? (parts.Length == 1 ? parts[0] : 1) : 0;
        return (Number(time), new Vector4(parts[0], parts.Length > 1 ? parts[1] : rest, parts.Length > 2 ? parts[2] : rest, 0));
    }
}
