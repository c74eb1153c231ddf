using Vyr.Engine;

namespace Vyr.Sound;

/// <summary>The player's volumes and mutes, kept over runs. A level is written only when it changes.</summary>
internal static class SoundLevels
{
    public static readonly SoundLevel Bgm = new("VYR_BGM", 0.35f);
    public static readonly SoundLevel Sound = new("VYR_SE", 0.5f);
    public static readonly SoundLevel Voice = new("VYR_Voice", 0.5f);

    public static SoundLevel Of(SoundPlayerType type) => type switch
    {
        SoundPlayerType.BGM => Bgm,
        SoundPlayerType.SOUND => Sound,
        _ => Voice,
    };

    public static void Apply(SoundPlayer player)
    {
        if (player.SoundSource is not { } source)
            return;
        var level = Of(player.PlayerType);
        source.Volume = level.Volume * level.Fade * level.Duck;
        source.Muted = level.Mute;
    }

    /// <summary>One kind's level and its two entries among the preferences.</summary>
    internal sealed class SoundLevel(string key, float standard)
    {
        public float Volume { get; private set; } = standard;

        public bool Mute { get; private set; }

        /// <summary>The share of the volume that is heard just now. It is never kept.</summary>
        public float Fade { get; set; } = 1;

        /// <summary>The share that is left while it gives way to another kind.</summary>
        public float Duck { get; set; } = 1;

        public void Load()
        {
            Volume = Math.Clamp(Preferences.GetFloat(key + "_Value", Volume), 0, 1);
            Mute = Preferences.GetInt(key + "_Mute") == 1;
        }

        public bool SetVolume(float volume)
        {
            volume = Math.Clamp(volume, 0, 1);
            if (volume == Volume)
                return false;
            Volume = volume;
            Preferences.Set(key + "_Value", volume);
            return true;
        }

        public bool SetMute(bool mute)
        {
            if (mute == Mute)
                return false;
            Mute = mute;
            Preferences.Set(key + "_Mute", mute ? 1 : 0);
            return true;
        }
    }
}
