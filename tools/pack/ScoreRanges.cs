using System.Globalization;
using System.Text.RegularExpressions;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>Names numbers of scores that lie far beyond what they are good for: mostly they have lost their point.</summary>
internal static partial class ScoreRanges
{
    private const float LongestNote = 16;

    private static readonly Dictionary<string, (float From, float To)> Pieces = new()
    {
        ["tempo"] = (30, 400), ["meter"] = (1, 16), ["volume"] = (0, 2), ["room"] = (0, 10), ["echo"] = (0, 16),
    };

    private static readonly Dictionary<string, (float From, float To)> Tracks = new()
    {
        ["volume"] = (0, 2), ["pan"] = (-1, 1), ["room"] = (0, 1), ["echo"] = (0, 1), ["step"] = (0, 16), ["broken"] = (0, 16),
        ["octave"] = (0, 8), ["transpose"] = (-48, 48),
    };

    private static readonly Dictionary<string, (float From, float To)> Instruments = new()
    {
        ["attack"] = (0, 10), ["decay"] = (0, 10), ["sustain"] = (0, 1), ["release"] = (0, 10), ["detune"] = (0, 7),
        ["lowpass"] = (0, 20000), ["highpass"] = (0, 20000), ["sweep"] = (-8, 8), ["vibrato-rate"] = (0, 30), ["vibrato-depth"] = (0, 12),
        ["bend"] = (-60, 60), ["bend-time"] = (0, 5), ["ratio"] = (0, 20), ["depth"] = (0, 10), ["drive"] = (0, 5), ["gain"] = (0, 5),
    };

    /// <summary>The beats of a note or a chord; silence may be longer.</summary>
    [GeneratedRegex(@"(?<=^[^.].*:)[\d.]+$")]
    private static partial Regex Beats { get; }

    public static void Check(AssetFile file)
    {
        foreach (var (place, line) in file.ReadText().Split('\n').Index())
        {
            string[] words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith("//", StringComparison.Ordinal))
                continue;
            string[] doubts = [.. FindOddSettings(words), .. FindOddNotes(words)];
            foreach (var doubt in doubts.Length > 0 ? doubts : FindLostPoints(words))
                EngineLog.Warning($"{file.PlaceOf(place + 1)}: {doubt}");
        }
    }

    private static IEnumerable<string> FindOddSettings(string[] words)
    {
        // Tracks and instruments have several in a line.
        var (ranges, settings) = words[0] switch { "track" => (Tracks, words), "instrument" => (Instruments, words), _ => (Pieces, words[..Math.Min(2, words.Length)]) };
        return
            from setting in settings.Zip(settings.Skip(1))
            where ranges.ContainsKey(setting.First)
            let range = ranges[setting.First]
            let value = Read(setting.Second)
            where value < range.From || value > range.To
            select FormattableString.Invariant($"{setting.First} {setting.Second} should be from {range.From} to {range.To}.");
    }

    private static IEnumerable<string> FindOddNotes(string[] words) =>
        from word in words
        let beats = Read(Beats.Match(word).Value)
        // A drone may last for many bars. What has lost its point was a half or a quarter: 25, 75, 125.
        where beats > LongestNote && beats % 10 == 5
        select FormattableString.Invariant($"{word} lasts {beats} beats. Is a point missing?");

    private static IEnumerable<string> FindLostPoints(string[] words) =>
        from word in words.Index()
        // The order of a broken chord may begin with a rest: broken 0.5 0123.
        where LostPoint.IsIn(word.Item.Split(':')[^1]) && words.ElementAtOrDefault(word.Index - 2) != "broken"
        select $"{word.Item} begins with 0. Is a point missing?";

    private static float? Read(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : null;
}
