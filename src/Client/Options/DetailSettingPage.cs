/*
 * Joins the sound, system and battle areas into one page. OnCreated lets each area wire its
 * controls and fill its option list, then gives the options their tabs; OnEnabled refreshes the
 * controls from the stored settings. Reset and Show serve the areas' option lists alike.
 */
using Assets.Modules.Setting;
using Vyr.Engine;

namespace SettingSpace;

/// <summary>The options of the detailed mode, on three pages of which the window shows one.</summary>
public sealed partial class DetailSettingPage : SettingPage
{
    /// <summary>Lets a share that was computed by division find its step again.</summary>
    private const float Rounding = 0.01f;

    [Wired] private Template SettingSltBtnPrefab = null!;

    protected override (float Bgm, float Sound, float Voice) Volumes => (SettingInfo.BGMVol, SettingInfo.SEVol, SettingInfo.VoiceVol);

    protected override float WordPrintSpeed => SettingInfo.WordPrintSpeed;

    /// <summary>
    /// Looked up anew on each use; the detailed settings must be loaded before the page is created
    /// or enabled.
    /// </summary>
    private DetailSettingInfo SettingInfo => PlayerSetting.DetailSetting!;

    protected override void OnCreated()
    {
        base.OnCreated();
        CreateSoundArea();
        CreateSystemArea();
        CreateBattleArea();
        // Runs after the three create calls because they fill these lists. The settings are passed
        // as a function, so an option can fetch the current object when it needs it.
        foreach (var option in SoundOptions.Concat(SystemOptions).Concat(BattleOptions))
            option.SetTab(SettingSltBtnPrefab, Settings, () => SettingInfo);
        PrintBattleEffectTabBox.OnClickTab += _ => BattleModesChanged?.Invoke();
        BattleSpeedTabBox.OnClickTab += _ => BattleModesChanged?.Invoke();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetSoundAreaButton();
        SetSystemAreaButton();
        SetBattleAreaButton();
    }

    /// <summary>
    /// The cast cuts off the fraction: a product of 6.9999 becomes 7.0099 and gives step 7, where
    /// the bare cast would give 6.
    /// </summary>
    private static int StepOf(float value, float steps) => (int)(value * steps + Rounding);

    private void Reset(IEnumerable<OnOffOption> options, DetailSettingInfo defaults)
    {
        foreach (var option in options)
            option.Reset(SettingInfo, defaults);
    }

    private void Show(IEnumerable<OnOffOption> options)
    {
        foreach (var option in options)
            option.Show(SettingInfo);
    }
}
