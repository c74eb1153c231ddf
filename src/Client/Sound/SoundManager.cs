using Vyr.Engine;

namespace Vyr.Sound;

/// <summary>Plays the game's music, effects and voices. One for the run; it survives scene changes.</summary>
public sealed partial class SoundManager : Component
{
    public const string DefaultBgmPath = "Assets/Bundles/BGM/";
    public const string DefaultSoundPath = "Assets/Bundles/Sound/";
    public const string DefaultVoicePath = "Assets/Bundles/Voice/";
    public const string DefaultExtension = "mp3";

    /// <summary>Seconds in which the music could go from full to silent for a voice, or come back.</summary>
    private const float DuckTime = 0.25f;

    private static SoundPlayer? m_BgmPlayer;
    private static SoundPlayer? m_VoicePlayer;

    /// <summary>All channels but the one for music and the one for the main voice.</summary>
    private static readonly List<SoundPlayer> SoundPlayerList = [];

    public static float BgmVolume
    {
        get => SoundLevels.Bgm.Volume;
        set => Apply(SoundPlayerType.BGM, SoundLevels.Bgm.SetVolume(value));
    }

    /// <summary>From 0 to 1: lets the music fade without touching the player's volume.</summary>
    public static float BgmFade
    {
        get => SoundLevels.Bgm.Fade;
        set
        {
            SoundLevels.Bgm.Fade = value;
            Apply(SoundPlayerType.BGM, true);
        }
    }

    /// <summary>From 0 to 1: the share of the music that is heard while a voice is.</summary>
    public static float BgmUnderVoice { get; set; } = 1;

    public static bool AreVoicesHeard => !VoiceMute && VoiceVolume > 0;

    public static float SoundVolume
    {
        get => SoundLevels.Sound.Volume;
        set => Apply(SoundPlayerType.SOUND, SoundLevels.Sound.SetVolume(value));
    }

    public static float VoiceVolume
    {
        get => SoundLevels.Voice.Volume;
        set => Apply(SoundPlayerType.VOICE, SoundLevels.Voice.SetVolume(value));
    }

    public static bool BgmMute
    {
        get => SoundLevels.Bgm.Mute;
        set => Apply(SoundPlayerType.BGM, SoundLevels.Bgm.SetMute(value));
    }

    public static bool SoundMute
    {
        get => SoundLevels.Sound.Mute;
        set => Apply(SoundPlayerType.SOUND, SoundLevels.Sound.SetMute(value));
    }

    public static bool VoiceMute
    {
        get => SoundLevels.Voice.Mute;
        set => Apply(SoundPlayerType.VOICE, SoundLevels.Voice.SetMute(value));
    }

    private static IEnumerable<SoundPlayer> AllPlayers =>
        new[] { m_BgmPlayer, m_VoicePlayer }.OfType<SoundPlayer>().Concat(SoundPlayerList);

    protected override void OnCreated()
    {
        SoundLevels.Bgm.Load();
        SoundLevels.Sound.Load();
        SoundLevels.Voice.Load();
        m_BgmPlayer = new SoundPlayer(SoundPlayerType.BGM, Object);
        m_VoicePlayer = new SoundPlayer(SoundPlayerType.VOICE, Object);
    }

    protected override void OnUpdate()
    {
        ForgetEnded();
        MakeWayForVoices();
    }

    protected override void OnDestroyed()
    {
        SoundPlayerList.Clear();
        m_BgmPlayer = m_VoicePlayer = null;
        BgmUnderVoice = SoundLevels.Bgm.Duck = 1;
    }

    private static void ForgetEnded()
    {
        for (var i = SoundPlayerList.Count - 1; i >= 0; i--)
        {
            var player = SoundPlayerList[i];
            if (player.IsLoading || player.SoundSource is { IsPlaying: true })
                continue;
            player.DestroySource();
            SoundPlayerList.RemoveAt(i);
        }
    }

    private static void MakeWayForVoices()
    {
        var isSpoken = BgmUnderVoice < 1 && AreVoicesHeard
            && AllPlayers.Any(player => player is { PlayerType: SoundPlayerType.VOICE, SoundSource.IsPlaying: true });
        var (before, step) = (SoundLevels.Bgm.Duck, Clock.UnscaledDelta / DuckTime);
        SoundLevels.Bgm.Duck = Math.Clamp(isSpoken ? Math.Max(BgmUnderVoice, 0) : 1, before - step, before + step);
        if (m_BgmPlayer != null && SoundLevels.Bgm.Duck != before)
            SoundLevels.Apply(m_BgmPlayer);
    }

    private static void Apply(SoundPlayerType type, bool isChanged)
    {
        if (!isChanged)
            return;
        foreach (var player in AllPlayers.Where(player => player.PlayerType == type))
            SoundLevels.Apply(player);
    }

    /// <param name="parent">What the sound ends with; the scene, if there is none.</param>
    private static SoundPlayer AddPlayer(SoundPlayerType type, SceneObject? parent)
    {
        var player = new SoundPlayer(type, parent);
        SoundPlayerList.Add(player);
        return player;
    }
}
