/*
 * Plays the music on one channel, m_BgmPlayer, shared by all methods here. Music asked for by name
 * is loaded in a routine, while a ready clip starts at once; both leave their request in
 * LoadArguments, against which the next request by name is checked.
 */
using Vyr.Engine;

namespace Vyr.Sound;

public sealed partial class SoundManager
{
    public void PlayBgm(string name) => PlayBgm(name, DefaultExtension, DefaultBgmPath);

    /// <summary>Plays music in a loop. What was asked for last goes on undisturbed.</summary>
    public void PlayBgm(string name, string extension, string path, bool cancelWhenPlaying = true)
    {
        if (Refuses("PlayBgm", name, path))
            return;
        if (m_BgmPlayer == null)
        {
            EngineLog.Warning("PlayBgm break with 'm_BgmPlayer' field is null.");
            return;
        }

        // Only name and path are compared, not the extension, and with the last request rather
        // than with what is heard: paused music counts too. Pass false to begin the same piece
        // again.
        if (cancelWhenPlaying && m_BgmPlayer.LoadArguments is { } last && last.Name == name && last.Path == path)
        {
            EngineLog.Info($"PlayBgm break with sound in play: {new { path, name }}");
            return;
        }

        StartRoutine(m_BgmPlayer.LoadAndPlay(new SoundLoadArguments(name, extension, path, IsLoop: true)));
    }

    public void PlayBgm(SoundClip clip, bool loop = true)
    {
        if (m_BgmPlayer == null)
            return;
        // Recorded so that a later request by name is compared with this clip and not with the
        // piece before it.
        m_BgmPlayer.LoadArguments = new SoundLoadArguments(clip.Name, DefaultExtension, "", loop);
        m_BgmPlayer.DestroySource();
        m_BgmPlayer.Play(clip, loop, 1);
    }

    public void PauseBgm() => m_BgmPlayer?.Pause();

    public void UnPauseBgm() => m_BgmPlayer?.UnPause();

    public string GetPlayingBgmName() => m_BgmPlayer?.SoundSource?.Clip?.Name ?? "";

    /// <summary>Ends the music, so that the same piece can begin anew.</summary>
    public void DestroyBGM() => m_BgmPlayer?.Stop();

    /// <summary>
    /// True tells the caller to stop. The name is tested first, so if both are missing, only the
    /// name is reported.
    /// </summary>
    private static bool Refuses(string operation, string name, string path)
    {
        var missing = string.IsNullOrEmpty(name) ? "name" : string.IsNullOrEmpty(path) ? "path" : null;
        if (missing != null)
            EngineLog.Warning($"{operation} break with '{missing}' parameter is empty.");
        return missing != null;
    }
}
