namespace Vyr.Engine;

/// <summary>
/// Plays one clip at a time. Its time runs with the frames, so that it ends alike with and without a sound device;
/// the time scale does not touch it. It stops when its object is switched off.
/// </summary>
public sealed class SoundSource : Component
{
    private readonly SourceState _state = new();
    private SoundClip? _clip;
    private ISoundVoice? _voice;
    private double _time;

    /// <summary>A new clip stops the old one.</summary>
    public SoundClip? Clip
    {
        get => _clip;
        set
        {
            if (_clip == value)
                return;
            Stop();
            _clip = value;
        }
    }

    public bool Loop
    {
        get => _state.Loop;
        set => _state.Loop = value;
    }

    /// <summary>Speed and pitch together; 1 as recorded, 2 an octave higher.</summary>
    public float Pitch
    {
        get => _state.Pitch;
        set => _state.Pitch = Math.Clamp(value, 0.5f, 2);
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => _state.Volume;
        set => _state.Volume = Math.Clamp(value, 0, 1);
    }

    /// <summary>A muted source plays on unheard.</summary>
    public bool Muted
    {
        get => _state.Muted;
        set => _state.Muted = value;
    }

    /// <summary>From <see cref="Play"/> until the clip's end or <see cref="Stop"/>; true while it is paused too.</summary>
    public bool IsPlaying { get; private set; }

    public bool IsPaused => _state.Paused;

    /// <summary>The place in the clip in seconds.</summary>
    public float Time => (float)_time;

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (_clip == null || !IsRunning)
            return;
        IsPlaying = true;
        _voice = SoundDevice.Play(_clip, _state);
    }

    public void Stop()
    {
        _voice?.Stop();
        _voice = null;
        _time = 0;
        _state.Paused = false;
        IsPlaying = false;
    }

    public void Pause() => _state.Paused = IsPlaying;

    public void Resume() => _state.Paused = false;

    protected override void OnUpdate()
    {
        if (!IsPlaying)
            return;
        if (!_state.Paused)
            _time += Clock.UnscaledDelta * (double)Pitch;
        _voice?.Update();
        if (_time < _clip!.Length)
            return;
        if (Loop)
            _time %= Math.Max(0.001f, _clip.Length);
        else if (_voice is not { IsDone: false })
            Stop();
    }

    protected override void OnDisabled() => Stop();
}
