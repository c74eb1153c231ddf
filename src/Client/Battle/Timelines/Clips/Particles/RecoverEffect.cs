/*
 * Copies its particles under itself on start, in its own layer, and on enabling starts a routine
 * that plays the sound after the delay. Without a source or a clip no routine starts.
 */
using System.Collections;
using Vyr.Engine;
using Vyr.Sound;

namespace Assets.Modules.Battle;

/// <summary>An effect that brings its own particles, and its own sound a little later.</summary>
public sealed class RecoverEffect : Component
{
    [Wired(".")] public SoundSource? SoundPlayer;

    public Template? Particle;
    public float SoundDelayTime;

    protected override void OnEnabled()
    {
        if (SoundPlayer is { Clip: not null } source)
            StartRoutine(Sound(source));
    }

    protected override void OnStart() => Particle?.Copy(Object).SetLayerOfAll(Object.Layer);

    /// <summary>
    /// Mute and volume are taken before the wait; changes during it are not picked up here.
    /// </summary>
    private IEnumerator Sound(SoundSource source)
    {
        (source.Muted, source.Volume, source.Loop) = (SoundManager.SoundMute, SoundManager.SoundVolume, false);
        yield return Wait.Seconds(SoundDelayTime);
        source.Play();
    }
}
