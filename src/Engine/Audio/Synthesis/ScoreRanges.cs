/*
 * Finds settings and note lengths in a score's line that lie outside the sensible ranges, and
 * yields a sentence for each. The first word of the line picks the table; FindOdd then takes each
 * word with its follower as a possible name and value. It only reports: nothing is changed, and
 * words that are no numbers are passed over.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Vyr.Engine;

/// <summary>What the settings of scores are good for. What lies far beyond has mostly lost its point.</summary>
internal static partial class ScoreRanges
{
    private const float LongestNote = 16;

    /// <summary>
    /// Both bounds still count as fine, here and in the tables below. The keys must be written as
    /// in the score, hyphens included.
    /// </summary>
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
        ["attack"] = (0, 10), ["decay"] = (0, 10), ["sustain"] = (0, 1), ["release"] = (0, 10), ["detune"] = (0, 2),
        ["lowpass"] = (0, 20000), ["highpass"] = (0, 20000), ["sweep"] = (-8, 8), ["vibrato-rate"] = (0, 30), ["vibrato-depth"] = (0, 12),
        ["bend"] = (-60, 60), ["bend-time"] = (0, 5), ["ratio"] = (0, 20), ["depth"] = (0, 10), ["drive"] = (0, 5), ["gain"] = (0, 5),
    };

    /// <summary>The beats of a note or a chord; silence may be longer.</summary>
    [GeneratedRegex(@"(?<=^[^.].*:)[\d.]+$")]
    private static partial Regex Beats { get; }

    /// <param name="words">Of one line.</param>
    public static IEnumerable<string> FindOdd(string[] words)
    {
        // Tracks and instruments have several in a line.
        var (ranges, settings) = words[0] switch { "track" => (Tracks, words), "instrument" => (Instruments, words), _ => (Pieces, words[..Math.Min(2, words.Length)]) };
        // "lowpass 30000" is reported because the pair's first word is in the table and 30000
        // exceeds 20000. "c4:20" is reported for its 20 beats, while ".:20" doesn't match the
        // pattern. The query runs only when the caller enumerates it.
        return (
            from setting in settings.Zip(settings.Skip(1))
            where ranges.ContainsKey(setting.First)
            let range = ranges[setting.First]
            let value = Read(setting.Second)
            where value < range.From || value > range.To
            select FormattableString.Invariant($"{setting.First} {setting.Second} should be from {range.From} to {range.To}.")).Concat(
            from word in words
            where Read(Beats.Match(word).Value) > LongestNote
            select FormattableString.Invariant($"{word} should last {LongestNote} beats at most."));

        // Comparing null with a bound gives false, so text that is no number is not reported.
        static float? Read(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : null;
    }
}
