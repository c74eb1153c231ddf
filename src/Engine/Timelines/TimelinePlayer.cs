namespace Vyr.Engine;

/// <summary>
/// Plays the tracks below its object. They are served from top to bottom and their clips by start, so the later one has the
/// last word in a frame. No clip hears anything before the first evaluation: until then, tracks can be muted and clips changed.
/// </summary>
public sealed class TimelinePlayer : Component
{
    // The clips and mixers of the run that is under way.
    private TimelineClip[]? _clips;
    private TimelineMixer[] _mixers = [];
    private bool _isEvaluating;

    public TimelineState State { get; private set; }

    /// <summary>Seconds from the beginning. What is set shows at the next evaluation.</summary>
    public double Time { get; set; }

    /// <summary>Whether its owner moves <see cref="Time"/> and calls <see cref="Evaluate"/>, instead of the frames.</summary>
    public bool IsMovedByHand { get; set; }

    public IEnumerable<TimelineTrack> RootTracks => TimelineTrack.Below(Object);

    /// <summary>All tracks, each before those that it holds.</summary>
    public IEnumerable<TimelineTrack> Tracks => RootTracks.SelectMany(track => track.WithAllBelow);

    /// <summary>The end of the last clip that is not muted.</summary>
    public float Duration
    {
        get
        {
            var end = 0f;
            foreach (var clip in _clips ?? HeardClips())
                end = Math.Max(end, clip.EndTime);
            return end;
        }
    }

    private IEnumerable<TimelineTrack> HeardTracks => Tracks.Where(track => track.IsHeard);

    /// <summary>Begins, or goes on after a pause; the clips under way then begin again.</summary>
    public void Play() => State = TimelineState.Playing;

    /// <summary>The clips under way are ended.</summary>
    public void Pause()
    {
        if (State != TimelineState.Playing)
            return;
        State = TimelineState.Paused;
        Settle();
    }

    public void Resume()
    {
        if (State == TimelineState.Paused)
            Play();
    }

    public void Stop()
    {
        State = TimelineState.Stopped;
        Settle();
    }

    /// <summary>Shows the present <see cref="Time"/>. Clips that were passed over begin and end at once.</summary>
    public void Evaluate()
    {
        if (_isEvaluating)
            return;
        var state = State;
        _isEvaluating = true;
        foreach (var clip in _clips ?? BeginRun())
        {
            if (State != state)
                break;
            clip.Evaluate(Time);
        }

        foreach (var mixer in _mixers)
            Guard.Run(mixer, mixer.Evaluate);
        _isEvaluating = false;
        if (State != state)
            Settle();
        else if (State == TimelineState.Playing && Time >= Duration)
            Stop();
    }

    protected override void OnUpdate()
    {
        if (State != TimelineState.Playing || IsMovedByHand)
            return;
        if (_clips != null)
            Time += Clock.Delta;
        Evaluate();
    }

    protected override void OnDisabled() => Stop();

    private TimelineClip[] HeardClips() => [.. HeardTracks.SelectMany(track => track.Clips)];

    private TimelineClip[] BeginRun()
    {
        _clips = HeardClips();
        _mixers = [.. HeardTracks.SelectMany(track => track.Object.Components.OfType<TimelineMixer>())];
        foreach (var clip in _clips)
            clip.BeginRun(this);
        return _clips;
    }

    // A clip may pause or stop its own player; the others hear of it when that clip has finished its step.
    private void Settle()
    {
        if (_isEvaluating || State == TimelineState.Playing)
            return;
        var clips = _clips ?? [];
        var isOver = State == TimelineState.Stopped;
        if (isOver)
            (_clips, _mixers, Time) = (null, [], 0);
        foreach (var clip in clips)
            clip.Leave();
        if (!isOver)
            return;
        foreach (var clip in clips)
            clip.EndRun();
    }
}
