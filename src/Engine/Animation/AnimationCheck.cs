namespace Vyr.Engine;

/// <summary>Names what animations say in vain: methods that no component has, states that nobody comes to, and what comes too late or twice.</summary>
public static class AnimationCheck
{
    /// <summary>Seconds for which a state may stand still at its end: whoever waits for that thinks that the game has stopped.</summary>
    private const float LongestRest = 3;

    /// <summary>The same for a state that leads on: eyes that blink now and then, or a hint that stays for a while.</summary>
    private const float LongestPause = 15;

    /// <summary>Pictures a second of films, with some room.</summary>
    private const float HighestRate = 60;

    /// <summary>How far a way may lead beyond the state's end, so that it doesn't slow down before.</summary>
    private const float Overshoot = 1.5f;

    /// <param name="isAsked">Whether the game, or one of its layouts, asks for a state of this name.</param>
    public static IEnumerable<string> Run(AssetSource source, Func<string, bool> isAsked) => source.Files
        .Where(file => file.Extension == AssetExtension.Animation).AsParallel()
        .SelectMany(file => file.Load(typeof(AnimatorController)) is AnimatorController controller ? FindLost(file, controller, isAsked) : []);

    /// <summary>The line of a state, or the first of its lines that has all these words.</summary>
    internal static int LineOf(AssetFile file, string state, params string[] words)
    {
        var lines = file.ReadText().Split('\n');
        var start = Math.Max(0, Array.FindIndex(lines, line => Has(line, ["state", state])));
        return 1 + Math.Max(start, Array.FindIndex(lines, start, line => Has(line, words)));

        static bool Has(string line, string[] words) => !words.Except(line.Split((char[]?)null)).Any();
    }

    private static string PlaceOf(AssetFile file, string state, params string[] words) => file.PlaceOf(LineOf(file, state, words));

    private static IEnumerable<string> FindLost(AssetFile file, AnimatorController controller, Func<string, bool> isAsked)
    {
        var states = controller.Clips.Select(clip => controller.Find(clip.Name)!).ToArray();
        var next = states.SelectMany(state => state.Changes).Select(change => change.Next).ToHashSet();
        return
        [
            .. KeyCheck.Run(file),
            .. states is [{ Clip: { Tracks.Count: 0, Events.Count: 0 } }] ? (string[])[$"{file.PlaceOf(1)}: nothing ever happens in its only state."] : [],
            .. from state in states
            from call in state.Clip.Events
            where !ComponentTypes.All.Any(type => Animator.FindMethod(type, call.Method) != null)
            select $"{PlaceOf(file, state.Name, call.Method)}: nothing in the game hears {call.Method}.",
            .. from state in states.Skip(1)
            where !next.Contains(state.Name) && !isAsked(state.Name)
            select $"{PlaceOf(file, state.Name)}: nothing plays the state {state.Name}.",
            .. from state in states
            let sure = state.Changes.FindIndex(change => change is { WaitsForEnd: true, Conditions: [] })
            where sure >= 0
            from lost in state.Changes.Skip(sure + 1).Where(change => change.WaitsForEnd && change.Next != state.Changes[sure].Next)
            select $"{PlaceOf(file, state.Name)}: in the state {state.Name}, \"then {lost.Next}\" never counts, for \"then {state.Changes[sure].Next}\" comes before it and always holds.",
            .. states.SelectMany(state => FindMistimed(file, state)),
        ];
    }

    private static IEnumerable<string> FindMistimed(AssetFile file, AnimatorState state)
    {
        var clip = state.Clip;
        foreach (var (time, method) in clip.Events.Where(call => call.Time > clip.Length))
            yield return $"{PlaceOf(file, clip.Name, "at", method)}: {method} comes at {time}, and the state {clip.Name} ends at {clip.Length}.";
        foreach (var track in clip.Tracks.Where(track => track.Length > clip.Length * Overshoot))
            yield return $"{PlaceOf(file, clip.Name, track.Target, track.Kind)}: the last key comes at {track.Length}, and the state {clip.Name} ends at {clip.Length}.";
        foreach (var twice in clip.Tracks.GroupBy(track => (track.Target, track.Kind)).Where(same => same.Skip(1).Any()))
            yield return $"{PlaceOf(file, clip.Name, twice.Key.Target, twice.Key.Kind)}: the state {clip.Name} has two lines for {twice.Key.Target} {twice.Key.Kind}, and only the last counts. Is a \"state\" missing between them?";
        foreach (var track in clip.Tracks.OfType<FramesTrack>().Where(track => track.Rate > HighestRate))
            yield return $"{PlaceOf(file, clip.Name, track.Target, track.Kind)}: nobody can see {track.Rate} pictures a second. Is a point missing?";
        var end = clip.Tracks.Select(track => track.Length).Concat(clip.Events.Select(call => call.Time)).DefaultIfEmpty(0).Max();
        // A state in which nothing ever happens is a pause on purpose.
        if (!clip.Loops && end > 0 && clip.Length - end > (state.Changes.Count > 0 ? LongestPause : LongestRest))
            yield return $"{PlaceOf(file, clip.Name)}: the state {clip.Name} lasts {clip.Length} seconds, and nothing happens after {end}.";
    }
}
