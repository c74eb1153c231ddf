namespace Assets.Modules.Setting;

/// <summary>The few options of the simple mode. Stored as JSON by field name.</summary>
public class SimpleSettingInfo
{
    public const string PlayerPrefPath = "SIMPLE_SETTING_INFO";
    public const float MaxVol = 1;
    public const float VolBase = 0.25f;
    public const float MinSpeed = 0.06f;
    public const float SpeedBase = 0.03f;
    public const float BGMoffset = 0.5f;

    public float BGMVol = 0.5f;
    public float SEVol = 1;
    public float VoiceVol = 1;

    /// <summary>Seconds for each letter of a dialog.</summary>
    public float WordPrintSpeed = 0.06f;

    public int IllustratedBookMonsterNowSort;
    public bool IllustratedBookMonsterIsSortUnlock;
    public bool IllustratedBookMonsterIsConversely = true;
}
