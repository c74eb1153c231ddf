/*
 * Builds a Score from text, line by line. Read starts with the common instruments, which this
 * class reads once from an embedded resource; ReadLine then acts on each line's first word, and
 * what is no setting goes to the current track as notes. Order matters: a track takes its
 * instrument and meter as they stand at its line. Mistakes arise as FormatException and leave
 * ReadLines with a line number.
 */
using System.Globalization;
using System.Reflection;

namespace Vyr.Engine;

/// <summary>Reads the text form of scores; <c>docs/sound.md</c> describes it.</summary>
internal sealed class ScoreReader
{
    /// <summary>
    /// Read on first use and then shared by all scores. ReadCommon must start from an empty
    /// dictionary, as asking for this value there would make it wait for itself.
    /// </summary>
    private static readonly Lazy<Dictionary<string, Instrument>> Common = new(ReadCommon);

    private readonly Dictionary<string, Instrument> _instruments;
    private readonly Dictionary<string, string> _parts = [];
    private readonly Score _score = new();
    private float _meter = 4;
    private TrackReader? _track;
    private int _line;

    private ScoreReader(Dictionary<string, Instrument> instruments) => _instruments = instruments;

    public static Score Read(string text)
    {
        // The copied dictionary lets a score add or replace instruments for itself alone. The
        // instruments in it are still the shared ones, which is why they are copied by "with"
        // before anything changes them.
        var reader = new ScoreReader(new Dictionary<string, Instrument>(Common.Value));
        reader.ReadLines(text);
        return reader._score;
    }

    private static Dictionary<string, Instrument> ReadCommon()
    {
        using var file = Assembly.GetExecutingAssembly().GetManifestResourceStream("instruments.score")!;
        var reader = new ScoreReader([]);
        reader.ReadLines(new StreamReader(file).ReadToEnd());
        return reader._instruments;
    }

    private void ReadLines(string text)
    {
        try
        {
            foreach (var line in text.Split('\n'))
            {
                // Counted before the line is read, so that a mistake in it gets the right number,
                // starting from 1.
                _line++;
                var words = WithoutComment(line).Split((char[])[' ', '\t', '\r'], StringSplitOptions.RemoveEmptyEntries);
                if (words.Length > 0)
                    ReadLine(words);
            }

            // The other tracks are finished by the "track" line after them; the last has none. A
            // mistake that shows only here is reported at the last line.
            _track?.Finish();
        }
        catch (FormatException error) when (error is not LineMistakeException)
        {
            throw new LineMistakeException(_line, error.Message);
        }
    }

    /// <summary>
    /// Only a whole line can be a comment; "//" behind other words stays part of the line.
    /// </summary>
    private static string WithoutComment(string line) => line.TrimStart().StartsWith("//", StringComparison.Ordinal) ? "" : line;

    private void ReadLine(string[] words)
    {
        switch (words[0])
        {
            case "tempo":
                _score.Tempo = Number(words, 1);
                break;
            case "meter":
                _meter = Number(words, 1);
                break;
            case "volume":
                _score.Volume = Number(words, 1);
                break;
            case "room":
                _score.ReverbTime = Number(words, 1);
                break;
            case "echo":
                _score.EchoBeats = Number(words, 1);
                break;
            case "loop":
                _score.Loops = true;
                break;
            case "instrument":
                ReadInstrument(words);
                break;
            // Word runs first, so a line without a name ends in a FormatException before words[1]
            // is touched.
            case "part":
                // Long parts go on in further lines of the same name.
                _parts[Word(words, 1)] = $"{_parts.GetValueOrDefault(words[1])} {string.Join(' ', words[2..])}";
                break;
            case "track":
                _track?.Finish();
                // The track gets its own copy of the instrument, so changes to it don't reach
                // other tracks of that name.
                _track = new TrackReader(Instrument(Word(words, 1)) with { }, _parts, _meter);
                _track.ReadOptions(words.AsSpan(2));
                _score.Tracks.Add(_track.Track);
                break;
            default:
                if (_track == null)
                    throw new FormatException($"'{words[0]}' is no setting, and notes need a track.");
                _track.ReadNotes(string.Join(' ', words), _line);
                break;
        }
    }

    /// <summary>"instrument name (wave or other instrument) property value ..."</summary>
    private void ReadInstrument(string[] words)
    {
        // The name of a wave goes before that of an instrument. "instrument a saw" starts from the
        // defaults, "instrument b a" from a copy of a. Asking for the third word also proves that
        // the second is there.
        var instrument = Enum.TryParse<Wave>(Word(words, 2), ignoreCase: true, out var wave)
            ? new Instrument { Wave = wave }
            : Instrument(words[2]) with { };
        for (var i = 3; i < words.Length; i += 2)
        {
            // Set anew for each property: "pitch c" is 60 and "pitch c3" is 48. "pitch 48" is no
            // note and goes on to Set as a number.
            var octave = 4;
            if (words[i] == "vowels")
                instrument.Vowels = Word(words, i + 1);
            else if (words[i] == "pitch" && Pitches.TryRead(Word(words, i + 1), ref octave, out var pitch))
                instrument.Pitch = pitch;
            else
                Set(instrument, words[i], Number(words, i + 1));
        }

        // Stored only when the whole line has been read, so an instrument may build on an earlier
        // one of its own name.
        _instruments[words[1]] = instrument;
    }

    private static void Set(Instrument instrument, string property, float value)
    {
        // Hyphens and case don't count, so "bend-time" finds BendTime. A new float property of
        // Instrument can thus be set from scores without a change here; other types are refused
        // like unknown names.
        var place = typeof(Instrument).GetProperty(property.Replace("-", ""), BindingFlags.IgnoreCase | BindingFlags.Public | BindingFlags.Instance);
        if (place?.PropertyType != typeof(float))
            throw new FormatException($"Instruments have no '{property}'.");
        place.SetValue(instrument, value);
    }

    private Instrument Instrument(string name) =>
        _instruments.TryGetValue(name, out var instrument) ? instrument : throw new FormatException($"There is no instrument '{name}'.");

    /// <summary>
    /// The message names the line's last word, so the span must hold at least one.
    /// </summary>
    internal static string Word(ReadOnlySpan<string> words, int place) =>
        place < words.Length ? words[place] : throw new FormatException($"Something is missing after '{words[^1]}'.");

    internal static float Number(ReadOnlySpan<string> words, int place) => Number(Word(words, place));

    /// <summary>
    /// Reads the point as the decimal sign whatever the machine's language, and refuses infinity
    /// and NaN, which would spread through the samples.
    /// </summary>
    internal static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value)
            ? value
            : throw new FormatException($"'{text}' is no number.");
}
