using Microsoft.Xna.Framework.Audio;

namespace Vyr.Engine;

/// <summary>
/// The machine's loudspeaker. Closed until the program opens it, as tests never do; sources then play in silence, with
/// the same lengths.
/// </summary>
public static class SoundDevice
{
    public static bool IsOpen { get; private set; }

    /// <summary>Opens the device. Without one the game stays silent, which is logged once.</summary>
    public static void Open()
    {
        if (IsOpen)
            return;
        AlsaErrors.Hide();
        try
        {
            SoundEffect.MasterVolume = 1;
            using var probe = new DynamicSoundEffectInstance(44100, AudioChannels.Mono);
            IsOpen = true;
        }
        catch (Exception error) when (error is NoAudioHardwareException or DllNotFoundException or TypeInitializationException)
        {
            EngineLog.Warning("There is no sound device; the game plays silently.");
        }
    }

    internal static ISoundVoice? Play(SoundClip clip, SourceState state) => IsOpen ? new DeviceVoice(clip, state) : null;
}
