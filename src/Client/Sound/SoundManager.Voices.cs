/*
 * Starts effects and voices, by name or from a ready clip. The calls by name check their input,
 * choose a channel and let Start load the sound in a routine; the calls with a clip go through
 * Play and sound at once. Effects get a new channel per call, whereas the main voice reuses
 * m_VoicePlayer. A null result means that nothing was started.
 */
using GameCore;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Sound;

public sealed partial class SoundManager
{
    /// <summary>Plays an effect beside all others. The channel is there at once, its sound when it has loaded.</summary>
    public SoundPlayer? PlaySound(string name, bool loop = false) => PlaySound(name, DefaultExtension, DefaultSoundPath, loop);

    /// <summary>
    /// Mind the order of the strings: the second is the path here, but the extension in the
    /// overload with four arguments.
    /// </summary>
    public SoundPlayer? PlaySound(string name, string path, bool loop) => PlaySound(name, DefaultExtension, path, loop);

    public SoundPlayer? PlaySound(string name, string extension, string path, bool loop)
    {
        if (Refuses("PlaySound", name, path))
            return null;
        return Start(AddPlayer(SoundPlayerType.SOUND, Object), new SoundLoadArguments(name, extension, path, loop));
    }

    public SoundPlayer? PlaySound(SoundClip? clip, bool loop, float pitch) => Play(clip, SoundPlayerType.SOUND, null, loop, pitch);

    /// <summary>Plays a voice: the main one, which the next replaces, or one beside it.</summary>
    public SoundPlayer? PlayVoice(string name, bool main = true) => PlayVoice(name, DefaultVoicePath, main);

    public SoundPlayer? PlayVoice(string name, string path, bool main = true) => PlayVoice(name, DefaultExtension, path, main);

    public SoundPlayer? PlayVoice(string name, string extension, string path, bool main)
    {
        if (Refuses("PlayVoice", name, path))
            return null;
        // If there is no main channel yet, even a main voice gets an added one.
        var player = main && m_VoicePlayer != null ? m_VoicePlayer : AddPlayer(SoundPlayerType.VOICE, Object);
        return Start(player, new SoundLoadArguments(name, extension, path, IsLoop: false));
    }

    public SoundPlayer? PlayVoice(SoundClip? clip, bool loop, bool main, float pitch) =>
        Play(clip, SoundPlayerType.VOICE, main ? m_VoicePlayer : null, loop, pitch);

    /// <summary>Says a line of a hero beside the main voice; hero 0 stands for any.</summary>
    public void PlayRandomHeroVoice(string suffix, uint heroId)
    {
        if (heroId == 0)
        {
            // Heroes with sort number 0 are left out of the draw. The upper bound is the last
            // index: three heroes give 0 to 2. An empty list has to return first, as its bound
            // would be -1.
            var heroes = GData.Instance.GetRequiredService<GameSettingContext>().Heros.Where(hero => hero.SortNum != 0).ToList();
            if (heroes.Count == 0)
                return;
            heroId = heroes[LookChance.Between(0, heroes.Count - 1)].Id;
        }

        // Each hero has a folder of its own: hero 12 with the suffix "_a" gives "12_a" in the
        // folder "12/" under the voice path.
        PlayVoice($"{heroId}{suffix}", $"{DefaultVoicePath}{heroId}/", main: false);
    }

    public SoundSource? GetSoundSource() => m_VoicePlayer?.SoundSource;

    /// <summary>
    /// False as well while there is no main channel or it has no source.
    /// </summary>
    public bool IsMainVoicePlaying => m_VoicePlayer?.SoundSource is { IsPlaying: true };

    public void DestroyVoice() => m_VoicePlayer?.Stop();

    /// <summary>Ends all effects and the voices beside the main one.</summary>
    public void DestroyVoices()
    {
        // Stopped before the list is cleared, as the list is what reaches these channels here. The
        // main voice is ended by DestroyVoice.
        SoundPlayerList.ForEach(player => player.Stop());
        SoundPlayerList.Clear();
    }

    private static SoundPlayer? Play(SoundClip? clip, SoundPlayerType type, SoundPlayer? player, bool loop, float pitch)
    {
        if (clip == null)
            return null;
        // The clip is checked before this, so a null clip adds no channel. A given channel is
        // reused, and its sound gives way to the new clip.
        player ??= AddPlayer(type, null);
        player.Play(clip, loop, pitch);
        return player;
    }

    private SoundPlayer Start(SoundPlayer player, SoundLoadArguments arguments)
    {
        // The channel is returned while its sound may still be loading, so a caller can't count on
        // a source yet.
        StartRoutine(player.LoadAndPlay(arguments));
        return player;
    }
}
