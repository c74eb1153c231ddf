/*
 * Turns the text of one track into notes timed in beats. ReadOptions sets the defaults, ReadNotes
 * takes the text line by line, and Finish must come last, as it sets the track's length. Each line
 * has its parts filled in and is split into tokens, which wait until every repeat is closed; then
 * Play walks them and PlayToken sends each on as bar check, strength, strokes or pitches. All of
 * these share _time, the beat where the next note starts.
 */
using System.Text.RegularExpressions;

namespace Vyr.Engine;

/// <summary>Reads the notes of one track.</summary>
internal sealed partial class TrackReader(Instrument instrument, Dictionary<string, string> parts, float meter)
{
    // A slip such as "(c4)*99999999" must not ask for all memory.
    private const int MostNotes = 100_000;

    /// <summary>
    /// Tokens not yet played; more than one line's worth only while a repeat is open.
    /// </summary>
    private readonly List<string> _tokens = [];
    private readonly Stack<int> _linesOfOpenRepeats = [];
    private float _step = 1;
    /// <summary>
    /// Goes by reference into the reading of each note, so notes must be read in the order they are
    /// written. Chords have their own octave, which only the option changes.
    /// </summary>
    private int _octave = 4;
    private int _chordOctave = 3;
    private float _transpose;
    private float _strength = 1;
    private float _time;
    /// <summary>
    /// If set, chords are played note by note: the beats between notes, and digits that pick them.
    /// </summary>
    private (float Step, string Order)? _broken;

    public Track Track { get; } = new(instrument);

    public void ReadOptions(ReadOnlySpan<string> words)
    {
        for (var i = 0; i < words.Length; i += 2)
        {
            switch (words[i])
            {
                case "volume":
                    Track.Volume = ScoreReader.Number(words, i + 1);
                    break;
                case "pan":
                    Track.Pan = ScoreReader.Number(words, i + 1);
                    break;
                case "room":
                    Track.Reverb = ScoreReader.Number(words, i + 1);
                    break;
                case "echo":
                    Track.Echo = ScoreReader.Number(words, i + 1);
                    break;
                case "step":
                    _step = ScoreReader.Number(words, i + 1);
                    break;
                case "octave":
                    _octave = _chordOctave = (int)ScoreReader.Number(words, i + 1);
                    break;
                case "transpose":
                    _transpose = ScoreReader.Number(words, i + 1);
                    break;
                case "broken":
                    _broken = (ScoreReader.Number(words, i + 1), ScoreReader.Word(words, i + 2));
                    // This option takes two values, so it moves one word further than the others.
                    i++;
                    break;
                default:
                    throw new FormatException($"Tracks have no '{words[i]}'.");
            }
        }

        // A broken step of 0 would keep PlayChord in its loop for ever, since time would not move.
        if (_step <= 0 || _broken is { Step: <= 0 })
            throw new FormatException("A step must be longer than 0.");
    }

    public void ReadNotes(string text, int line)
    {
        foreach (Match token in TokenPattern().Matches(Expand(text, 0)))
        {
            _tokens.Add(token.Value);
            if (token.Value == "(")
                _linesOfOpenRepeats.Push(line);
            else if (token.Value[0] == ')')
                _linesOfOpenRepeats.TryPop(out _);
        }

        // A repeat may reach over several lines.
        if (_linesOfOpenRepeats.Count > 0)
            return;
        var place = 0;
        Play(ref place, 1);
        _tokens.Clear();
    }

    public void Finish()
    {
        if (_linesOfOpenRepeats.TryPeek(out var line))
            throw new LineMistakeException(line, "A '(' is never closed.");
        Track.Beats = _time;
    }

    /// <summary>
    /// Parts may name other parts, so each is expanded in turn. The depth limit is what ends a part
    /// that holds itself.
    /// </summary>
    private string Expand(string text, int depth) => PartPattern().Replace(text, match =>
    {
        if (depth > 8 || !parts.TryGetValue(match.Groups[1].Value, out var part))
            throw new FormatException($"There is no part '{match.Groups[1].Value}', or it holds itself.");
        return Expand(part, depth + 1);
    });

    /// <summary>
    /// Plays from place up to the ')' that closes this level, or to the end of the tokens. Once a
    /// round has run, place rests on that ')', and the caller's own place++ steps over it. "c (d
    /// e)*2" gives c d e d e.
    /// </summary>
    private void Play(ref int place, int times)
    {
        var start = place;
        for (var round = 0; round < times; round++)
        {
            for (place = start; place < _tokens.Count && _tokens[place][0] != ')'; place++)
            {
                if (_tokens[place] != "(")
                {
                    PlayToken(_tokens[place]);
                    continue;
                }

                place++;
                // The number of rounds stands behind the ')', so the end is looked up before
                // anything is played. In ")*3" it starts at the third character; a bare ")" means
                // once.
                var end = EndOfRepeat(place);
                Play(ref place, _tokens[end].Length > 2 ? int.Parse(_tokens[end].AsSpan(2)) : 1);
            }
        }
    }

    private int EndOfRepeat(int place)
    {
        for (var depth = 0; place < _tokens.Count; place++)
        {
            if (_tokens[place] == "(")
                depth++;
            else if (_tokens[place][0] == ')' && depth-- == 0)
                return place;
        }

        throw new FormatException("A '(' is never closed.");
    }

    private void PlayToken(string token)
    {
        // Checked before each token, not each note, so a single token may still go past the limit.
        if (Track.Notes.Count > MostNotes)
            throw new FormatException("The track is too long.");
        if (token == "|")
        {
            // Sums of floats may fall just short of a bar or just past it, so both sides are
            // allowed 0.01. With a meter of 4, beat 7.5 gives 3.5 over and 0.5 lacking, and fails.
            var over = _time % meter;
            if (MathF.Min(over, meter - over) > 0.01f)
                throw new FormatException($"The bar before beat {_time} holds {over} beats too many, or lacks {meter - over}.");
        }
        else if (token[0] == '%')
        {
            _strength = ScoreReader.Number(token[1..]) / 100;
        }
        else if (StrokesPattern().IsMatch(token))
        {
            foreach (var stroke in token)
                PlayStroke(stroke);
        }
        else
        {
            PlayPitches(token);
        }
    }

    private void PlayStroke(char stroke)
    {
        if (stroke == '-' && Track.Notes.Count > 0)
        {
            // Lengthens only the notes that still sound up to now, such as all notes of a chord.
            // In "x.-" the note ended a step ago, so the '-' is just a rest.
            var last = Track.Notes.FindLastIndex(note => note.Start + note.Length < _time - 0.001f) + 1;
            for (var i = last; i < Track.Notes.Count; i++)
                Track.Notes[i] = Track.Notes[i] with { Length = Track.Notes[i].Length + _step };
        }
        else if (stroke != '.' && stroke != '-')
        {
            Add(_step, Track.Instrument.Pitch, null, stroke switch { 'X' => 1.3f, 'o' => 0.55f, _ => 1 });
        }

        _time += _step;
    }

    private void PlayPitches(string token)
    {
        var match = NotesPattern().Match(token);
        var name = match.Groups[1].Value;
        var length = match.Groups[3].Length > 0 ? ScoreReader.Number(match.Groups[3].Value) : _step;
        var strength = match.Groups[2].Value switch { "!" => 1.3f, "?" => 0.6f, _ => 1 };
        // A bare "." was already taken as a stroke; rests with a length, such as ".:2", arrive
        // here.
        if (name != ".")
        {
            // Chord names are tried first, then brackets, then a glide such as "c4>e4", and single
            // notes last.
            if (Pitches.TryReadChord(name, _chordOctave, out var chord))
                PlayChord(chord, length, strength);
            else if (name[0] == '[')
                PlayChord([.. name.Trim('[', ']').Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Pitch)], length, strength);
            else if (name.Split('>') is [var from, var to])
                Add(length, Pitch(from), Pitch(to), strength);
            else
                Add(length, Pitch(name), null, strength);
        }

        _time += length;
    }

    private void PlayChord(float[] pitches, float length, float strength)
    {
        if (_broken is not { } broken)
        {
            foreach (var pitch in pitches)
                Add(length, pitch, null, strength);
            return;
        }

        // Add places notes at _time, so it moves along with the broken chord and is put back
        // afterwards: PlayPitches adds the whole length itself.
        var start = _time;
        for (var i = 0; _time < start + length - 0.001f; i++, _time += broken.Step)
        {
            // The order starts over when it runs out. Digits beyond the chord go up by octaves:
            // with three pitches, '4' is the first one 12 higher. Anything but 1 to 9 leaves a
            // gap.
            var choice = broken.Order[i % broken.Order.Length] - '1';
            if (choice is >= 0 and < 9)
                Add(broken.Step, pitches[choice % pitches.Length] + 12 * (choice / pitches.Length), null, i == 0 ? strength : strength * 0.85f);
        }

        _time = start;
    }

    private float Pitch(string name) =>
        Pitches.TryRead(name, ref _octave, out var pitch) ? pitch : throw new FormatException($"'{name}' is neither note nor chord.");

    /// <summary>
    /// Leaves _time alone, so that the notes of a chord can start together. Without an end, the
    /// pitch stays level.
    /// </summary>
    private void Add(float length, float pitch, float? end, float strength) =>
        Track.Notes.Add(new Note(_time, length, pitch + _transpose, (end ?? pitch) + _transpose, strength * _strength));

    /// <summary>
    /// Brackets stay one token despite their spaces: "(c4 [c e]:2)*3 |" gives "(", "c4", "[c e]:2",
    /// ")*3" and "|".
    /// </summary>
    [GeneratedRegex(@"\[[^\]]*\][^\s()|]*|\(|\)(\*\d{1,3})?|\||[^\s()|\[\]]+")]
    private static partial Regex TokenPattern();

    [GeneratedRegex(@"\$(\w+)")]
    private static partial Regex PartPattern();

    [GeneratedRegex("^[xXo.-]+$")]
    private static partial Regex StrokesPattern();

    /// <summary>
    /// Name, accent and length: "c4!:2" gives "c4", "!" and "2".
    /// </summary>
    [GeneratedRegex(@"^(\[.*\]|[^:!?]*)([!?]?)(?::(.+))?$")]
    private static partial Regex NotesPattern();
}
