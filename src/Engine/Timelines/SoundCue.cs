namespace Vyr.Engine;

/// <summary>Plays a sound on the source that its track is bound to, or on one of the track's own. Its speed is the pitch.</summary>
public sealed class SoundCue : TimelineClip
{
    private SoundSource? _source;

    public SoundClip? Clip { get; set; }

    /// <summary>A loop ends with the clip; any other sound plays out.</summary>
    public bool Loop { get; set; }

    protected override void OnClipStart()
    {
        _source = (Binding ?? Object).GetOrAdd<SoundSource>();
        (_source.Clip, _source.Loop, _source.Pitch) = (Clip, Loop, Speed);
        _source.Play();
    }

    protected override void OnClipEnd()
    {
        if (Loop && _source.Alive() && _source.Clip == Clip)
            _source.Stop();
    }
}
