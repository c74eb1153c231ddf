/*
 * Turns names into pitches in semitones by 12 * (octave + 1) plus the step of the letter, so "c4"
 * is 60 and "a4" is 69. Case tells the two kinds apart: notes begin with a small letter, chords
 * with a capital. Text that doesn't fit gives false instead of an exception.
 */
using System.Text.RegularExpressions;

namespace Vyr.Engine;

/// <summary>Names of notes ("f#4", "bb3") and chords ("Am7", "Gsus4").</summary>
internal static partial class Pitches
{
    /// <summary>
    /// Semitones above the root, by what follows the root's name; 14 is the second an octave up.
    /// </summary>
    private static readonly Dictionary<string, int[]> Chords = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["add9"] = [0, 4, 7, 14],
        ["madd9"] = [0, 3, 7, 14],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["dim"] = [0, 3, 6],
        ["aug"] = [0, 4, 8],
    };

    /// <summary>Reads a note; one without an octave stands in the given one, which changes with each note that names its own.</summary>
    public static bool TryRead(string text, ref int octave, out float pitch)
    {
        pitch = 0;
        var match = NotePattern().Match(text);
        if (!match.Success)
            return false;
        // The caller's octave changes only here: after "f#4", which is 66, a plain "g" is read in
        // octave 4 as 67.
        if (match.Groups[3].Length > 0)
            octave = match.Groups[3].Value[0] - '0';
        pitch = 12 * (octave + 1) + Step(match.Groups[1].Value[0], match.Groups[2].Value);
        return true;
    }

    /// <summary>Reads a chord, its root in the given octave.</summary>
    public static bool TryReadChord(string text, int octave, out float[] pitches)
    {
        pitches = [];
        var match = ChordPattern().Match(text);
        if (!match.Success || !Chords.TryGetValue(match.Groups[3].Value, out var steps))
            return false;
        // "Am7" in octave 3 has its root at 48 + 9 = 57 and gives 57, 60, 64 and 67.
        var root = 12 * (octave + 1) + Step(char.ToLowerInvariant(match.Groups[1].Value[0]), match.Groups[2].Value);
        pitches = [.. steps.Select(step => (float)(root + step))];
        return true;
    }

    /// <summary>
    /// The patterns let only a to g through, so the last case is b. Accidentals may cross the
    /// octave: "cb4" is 59.
    /// </summary>
    private static int Step(char letter, string accidental) =>
        letter switch { 'c' => 0, 'd' => 2, 'e' => 4, 'f' => 5, 'g' => 7, 'a' => 9, _ => 11 }
        + accidental switch { "#" => 1, "b" => -1, _ => 0 };

    [GeneratedRegex("^([a-g])([#b]?)([0-9]?)$")]
    private static partial Regex NotePattern();

    [GeneratedRegex("^([A-G])([#b]?)(.*)$")]
    private static partial Regex ChordPattern();
}
