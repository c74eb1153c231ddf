/*
 * Hands its clip to the music, effect or voice channel of SoundManager once its object starts, and
 * logs a warning if the manager or the clip is missing.
 */
using Vyr.Engine;

namespace Vyr.Sound;

/// <summary>Plays a sound of its own when its object appears.</summary>
public sealed class PlayAudio : Component
{
    /// <summary>
    /// Left unset, this is 0 and means music.
    /// </summary>
    public AudioKind Kind;

    [Wired]
    public SoundClip? AudioClip;

    public bool Loop;

    protected override void OnStart()
    {
        // Any kind other than music or effect ends as the main voice and so takes over its
        // channel.
        if (GData.Instance.GetService<SoundManager>() is not { } sounds)
            EngineLog.Warning("soundManager null");
        else if (AudioClip == null)
            EngineLog.Warning($"{this} has no sound to play.");
        else if (Kind == AudioKind.BGM)
            sounds.PlayBgm(AudioClip, Loop);
        else if (Kind == AudioKind.Sound)
            sounds.PlaySound(AudioClip, Loop, pitch: 1);
        else
            sounds.PlayVoice(AudioClip, Loop, main: true, pitch: 1);
    }

    public enum AudioKind
    {
        BGM = 0,
        Sound = 1,
        Voice = 2,
    }
}
