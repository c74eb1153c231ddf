/*
 * Builds an AnimatorController from text in one pass over its lines. ReadLines splits each line
 * into words, and ReadLine chooses by the first word what they mean. Two fields carry over from
 * line to line: the sprites loaded last and the state begun last, so both must stand above the
 * lines that use them. Finish then fills in missing lengths and checks the names of following
 * states. A FormatException from a line gets its line number from ReadLines; one from Finish has
 * none.
 */
using static Vyr.Engine.AnimationText;

namespace Vyr.Engine;

/// <summary>Reads the text form of animations; <c>docs/animation.md</c> describes it.</summary>
internal sealed class AnimationFile
{
    private readonly List<AnimatorState> _states = [];
    /// <summary>
    /// Replaced, not extended, by each "sprites" line; "frames" lines look only in the latest set.
    /// </summary>
    private Sprite[] _sprites = [];

    /// <summary>The state that the lines are about.</summary>
    private AnimatorState? _state;

    public static AnimatorController Read(AssetFile file) =>
        Read(file.Name, file.ReadText(), static folder => Asset.LoadAll<Sprite>(folder));

    public static AnimatorController Read(string name, string text, Func<string, Sprite[]> loadSprites)
    {
        var reader = new AnimationFile();
        ReadLines(text, words => reader.ReadLine(words, loadSprites));
        return reader.Finish(name);
    }

    private AnimatorController Finish(string name)
    {
        // A length of 0 counts as not given, and the state then lasts until its latest track end
        // or event: a track to 0.5 and a call at 0.8 make 0.8. With neither it stays 0.
        foreach (var state in _states.Where(state => state.Clip.Length == 0))
        {
            var ends = state.Clip.Tracks.Select(track => track.Length).Concat(state.Clip.Events.Select(call => call.Time));
            state.Clip.Length = ends.DefaultIfEmpty(0).Max();
        }

        var controller = new AnimatorController(name, _states);
        // Checked only now, because a change may name a state that is written further down.
        var lost = _states.SelectMany(state => state.Changes).FirstOrDefault(change => controller.Find(change.Next) == null);
        return lost == null ? controller : throw new FormatException($"There is no state '{lost.Next}' to go on to.");
    }

    private void ReadLine(string[] words, Func<string, Sprite[]> loadSprites)
    {
        // Keywords are tried before tracks, so an object called "at" or "then" can't begin a track
        // line. For "when Ready !Busy then Run", the last word is the next state, the one before
        // it is passed over, and the rest are the conditions.
        if (words[0] == "sprites")
            _sprites = loadSprites(Word(words, 1));
        else if (words[0] == "state")
            ReadState(words);
        else if (_state == null)
            throw new FormatException($"'{words[0]}' needs a state above it.");
        else if (words[0] == "at")
            _state.Clip.Events.Add((Number(Word(words, 1)), Word(words, 2)));
        else if (words[0] == "then")
            _state.Changes.Add(new AnimatorChange(Word(words, 1), WaitsForEnd: true, ReadConditions(words, 2, "if")));
        else if (words[0] == "when")
            _state.Changes.Add(new AnimatorChange(words[^1], WaitsForEnd: false, ReadConditions(words[..^2], 0, "when")));
        else
            _state.Clip.Tracks.Add(ReadTrack(words));
    }

    /// <summary>"state name [seconds] [loop] [speed factor]"</summary>
    private void ReadState(string[] words)
    {
        _states.Add(_state = new AnimatorState(Word(words, 1)));
        // Options may come in any order. "speed" also takes the word after it, hence the ++i; a
        // bare number is the length, and the last one wins.
        for (var i = 2; i < words.Length; i++)
        {
            if (words[i] == "loop")
                _state.Clip.Loops = true;
            else if (words[i] == "speed")
                _state.Speed = Number(Word(words, ++i));
            else
                _state.Clip.Length = Number(words[i]);
        }

        // A length of 0 passes, since Finish replaces it.
        if (_state.Speed <= 0 || _state.Clip.Length < 0)
            throw new FormatException("Speed and length must be above 0.");
    }

    /// <summary>"if Ready !Busy": switches, off with a "!".</summary>
    private static (string Switch, bool IsOn)[] ReadConditions(string[] words, int start, string mark)
    {
        // No words from here on means no conditions, as in a plain "then Idle".
        if (words.Length <= start)
            return [];
        if (words[start] != mark)
            throw new FormatException($"'{words[start]}' should be '{mark}'.");
        // "if Ready !Busy" becomes (Ready, true) and (Busy, false). Looking at word[0] is possible
        // because ReadLines drops empty words.
        return [.. words[(start + 1)..].Select(word => (word.TrimStart('!'), word[0] != '!'))];
    }

    /// <summary>"object property [ease] time:value ..."</summary>
    private AnimationTrack ReadTrack(string[] words)
    {
        var (target, kind) = (words[0], Word(words, 1));
        // Handled apart from the other kinds, since a rate and sprite names follow here instead of
        // time:value keys. The sprites play in the order written.
        if (kind == "frames")
            return new FramesTrack(target, Rate(Word(words, 2)), [.. words[3..].SelectMany(FindSprites)]);
        return MakeTrack(target, kind, ReadKeys(words));
    }

    private static AnimationTrack MakeTrack(string target, string kind, AnimationKeys keys) => kind switch
    {
        "move" => new MoveTrack(target, keys),
        "scale" => new ScaleTrack(target, keys),
        "turn" => new TurnTrack(target, keys),
        "alpha" => new AlphaTrack(target, keys),
        "color" => new ColorTrack(target, keys),
        "fill" => new FillTrack(target, keys),
        "shown" => new ShownTrack(target, keys),
        _ => throw new FormatException($"'{kind}' is none of move, scale, turn, alpha, color, fill, shown and frames."),
    };

    /// <summary>The sprite of the name, or all that are numbered after it: "wf" stands for "wf-1", "wf-2" and so on.</summary>
    private IEnumerable<Sprite> FindSprites(string name)
    {
        // An exact name wins over numbered ones. Otherwise "wf" takes "wf-1" and "wf-2" but not
        // "wf-run-1", as "run-1" is no number; they keep the order of _sprites and are not sorted
        // here.
        var found = _sprites.Where(sprite => sprite.Name == name).Take(1).ToArray();
        if (found.Length == 0)
            found = [.. _sprites.Where(sprite => sprite.Name.StartsWith(name + "-", StringComparison.Ordinal) && int.TryParse(sprite.Name.AsSpan(name.Length + 1), out _))];
        return found.Length > 0 ? found : throw new FormatException($"There is no sprite '{name}'.");
    }

    private static float Rate(string text) => Number(text) is var rate and > 0 ? rate : throw new FormatException("A rate must be above 0.");
}
