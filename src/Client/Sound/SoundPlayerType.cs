namespace Vyr.Sound;

/// <summary>What a channel plays; each kind has its own volume and mute.</summary>
public enum SoundPlayerType : byte
{
    BGM = 1,
    SOUND = 2,
    VOICE = 3,
}
