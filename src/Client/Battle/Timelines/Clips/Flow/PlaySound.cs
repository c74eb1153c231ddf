using Vyr.Engine;
using Vyr.Sound;

namespace Assets.Modules.Battle;

/// <summary>Plays a sound or a voice once, with the clip's speed as its pitch.</summary>
public sealed class PlaySound : SkillClip
{
    public SoundClip? Clip;

    /// <summary>A loop ends with the clip; any other sound plays out.</summary>
    public bool Loop;

    public TimeLineSound m_Type;

    private bool Started;
    private SoundPlayer? Source;

    protected override void Record() => Started = false;

    protected override void Begin()
    {
        if (!Started && Clip != null && Director.SoundManager is { } sounds)
            Source = m_Type == TimeLineSound.HeroVoice ? sounds.PlayVoice(Clip, Loop, main: true, Speed) : sounds.PlaySound(Clip, Loop, Speed);
        Started = true;
    }

    protected override void Finish()
    {
        // The channel for voices is shared, and may be another's by now.
        if (Loop && Source?.SoundSource?.Clip == Clip)
            Source?.Stop();
        Source = null;
    }
}
