/*
 * Holds the detailed mode's options as plain fields whose initial values are the defaults. Since
 * the fields are stored by name, renaming one cuts it off from the value already saved.
 */
namespace Assets.Modules.Setting;

/// <summary>The options of the detailed mode. Stored as JSON by field name.</summary>
public class DetailSettingInfo
{
    /// <summary>
    /// Differs from the paths of the common and the simple options, which keeps the three records
    /// apart.
    /// </summary>
    public const string PlayerPrefPath = "DETAIL_SETTING_INFO";
    public const float MaxVol = 1;
    public const float VolBase = 10;
    public const float MinSpeed = 0.1f;
    public const float SpeedBase = 100;

    /// <summary>
    /// Starts at three quarters of MaxVol; the other volumes start at MaxVol itself.
    /// </summary>
    public float BGMVol = 0.75f;
    public float SEVol = 1;
    public float VoiceVol = 1;

    /// <summary>The music's volume while a voice speaks.</summary>
    public float PlayVoiceBgmVol = 1;

    public bool DontSkipVoice;
    /// <summary>
    /// Starts at MinSpeed.
    /// </summary>
    public float WordPrintSpeed = 0.1f;
    public bool ReviewPlayAuto;
    public bool MapEffect = true;
    public bool BuyShopAlert = true;
    public bool StrengthenAlert = true;
    public bool AutoStrengthenAlert = true;
    public int SkipFusionAnim;
    public bool NewCharaSetMain;
    public int ScreenQuality = 1;
    public bool PrintBattleEffect = true;
    public bool AutoBattle;
    public bool BattleSpeed;
    public bool AutoSetTeam;
    public bool AutoTurnEnd = true;
    public bool TurnEndAlert = true;
    public bool BattlePredictionAlert = true;
    public bool RestartBattleAlert;
    public bool SDPrintStatus = true;
    public bool ReadedSkip = true;
}
