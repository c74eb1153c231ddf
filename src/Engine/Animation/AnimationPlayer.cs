namespace Vyr.Engine;

/// <summary>Runs through a clip: poses the objects and calls the events that lie on the way.</summary>
internal sealed class AnimationPlayer(Animator animator)
{
    private readonly Dictionary<(SceneObject Target, Type Kind), RestPose> _rests = [];
    private readonly List<(AnimationTrack Track, SceneObject Target, RestPose Standing)> _bound = [];
    private AnimationClip? _clip;
    private float _called;
    private int _runs;

    /// <summary>Seconds since the clip began, whole rounds included.</summary>
    public float Time { get; private set; }

    public void Begin(AnimationClip clip, float time)
    {
        _runs++;
        _clip = clip;
        Time = time;
        // What lies exactly at the beginning is still to be called.
        _called = time - 1e-5f;
        _bound.Clear();
        foreach (var track in clip.Tracks)
        {
            if (Find(track.Target) is { } target)
                _bound.Add((track, target, RestOf(target, track)));
            else
                EngineLog.Warning($"{animator}: '{clip}' moves '{track.Target}', which is not there.");
        }

        Pose(clip);
    }

    /// <summary>
    /// Goes on by some seconds; true if the clip has played to its end, for one that loops in the frames that pass it.
    /// </summary>
    public bool Advance(float seconds)
    {
        if (_clip is not { } clip)
            return false;
        var (run, before) = (_runs, Time);
        Time += seconds;
        Pose(clip);
        CallEvents(clip);
        // An event may have begun another clip.
        if (run != _runs)
            return false;
        return clip.Loops ? RoundOf(clip, before) < RoundOf(clip, Time) : Time >= clip.Length;
    }

    private static int RoundOf(AnimationClip clip, float time) => clip.Loops && clip.Length > 0 ? (int)(Math.Max(0, time) / clip.Length) : 0;

    private void Pose(AnimationClip clip)
    {
        var time = clip.Loops ? Time - RoundOf(clip, Time) * clip.Length : Math.Min(Time, clip.Length);
        foreach (var (track, target, rest) in _bound)
        {
            if (target.Alive())
                track.Apply(target, time, rest);
        }
    }

    private void CallEvents(AnimationClip clip)
    {
        var (run, from, to) = (_runs, _called, Time);
        _called = to;
        for (var round = RoundOf(clip, from); clip.Events.Count > 0 && round <= RoundOf(clip, to); round++)
        {
            foreach (var (time, method) in clip.Events)
            {
                var at = round * clip.Length + time;
                if (at > from && at <= to)
                    animator.Call(method);
                if (run != _runs || !animator.Alive())
                    return;
            }
        }
    }

    private RestPose RestOf(SceneObject target, AnimationTrack track)
    {
        if (!_rests.TryGetValue((target, track.GetType()), out var rest))
            _rests.Add((target, track.GetType()), rest = new RestPose());
        return rest;
    }

    /// <summary>"." is the animator's own object, "A/B" the first B below the first A.</summary>
    private SceneObject? Find(string path)
    {
        var found = animator.Object;
        if (path != ".")
        {
            foreach (var name in path.Split('/'))
                found = found?.Find(name);
        }

        return found;
    }
}
