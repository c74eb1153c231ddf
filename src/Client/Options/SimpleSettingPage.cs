/*
 * Translates between the index of a chosen button and the number stored in SimpleSettingInfo. A
 * click computes the number, stores it and puts it in force through the base page, while SetButton
 * divides a stored number back into an index. The two directions must stay inverse, so a formula
 * changed in OnCreated or SetVolume needs the same change in SetButton.
 */
using Assets.Modules.Setting;
using Vyr.Engine;

namespace SettingSpace;

/// <summary>The few options of the simple mode, each with four choices.</summary>
public sealed class SimpleSettingPage : SettingPage
{
    private const int Choices = 4;

    /// <summary>Lets a speed that was computed by multiplication find its button again.</summary>
    private const float Rounding = 0.01f;

    [Wired] private ToggleGroup BGMBtns = null!;
    [Wired] private ToggleGroup SEBtns = null!;
    [Wired] private ToggleGroup VoiceBtns = null!;
    [Wired] private ToggleGroup WordSpeedBtns = null!;
    [Wired] private Button RefuseBtn = null!;

    protected override (float Bgm, float Sound, float Voice) Volumes => (SettingInfo.BGMVol, SettingInfo.SEVol, SettingInfo.VoiceVol);

    protected override float WordPrintSpeed => SettingInfo.WordPrintSpeed;

    private SimpleSettingInfo SettingInfo => PlayerSetting.SimpleSetting!;

    protected override void OnCreated()
    {
        base.OnCreated();
        BGMBtns.Changed = choice => SetVolume(ref SettingInfo.BGMVol, choice, SimpleSettingInfo.BGMoffset);
        SEBtns.Changed = choice => SetVolume(ref SettingInfo.SEVol, choice);
        VoiceBtns.Changed = choice =>
        {
            SetVolume(ref SettingInfo.VoiceVol, choice);
            PlayVoice();
        };
        WordSpeedBtns.Changed = choice =>
        {
            // Unlike the volumes, this index isn't raised by one: the first choice stores 0, for
            // which ShowSample writes the whole text at once.
            SettingInfo.WordPrintSpeed = choice * SimpleSettingInfo.SpeedBase;
            ShowSample();
        };
        RefuseBtn.Clicked = OnClickRefuseBtn;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetButton();
    }

    /// <summary>
    /// The index counts from 0, so the choices give 1 to 4 times VolBase, scaled by share. The
    /// field is passed by reference because it must be changed in the record before ApplyVolumes
    /// reads Volumes from there.
    /// </summary>
    private void SetVolume(ref float volume, int choice, float share = 1)
    {
        volume = (choice + 1) * SimpleSettingInfo.VolBase * share;
        ApplyVolumes();
    }

    private void SetButton()
    {
        Mark(BGMBtns, SettingInfo.BGMVol / SimpleSettingInfo.BGMoffset / SimpleSettingInfo.VolBase - 1);
        Mark(SEBtns, SettingInfo.SEVol / SimpleSettingInfo.VolBase - 1);
        Mark(VoiceBtns, SettingInfo.VoiceVol / SimpleSettingInfo.VolBase - 1);
        Mark(WordSpeedBtns, SettingInfo.WordPrintSpeed / SimpleSettingInfo.SpeedBase);
    }

    /// <summary>
    /// The cast cuts off the fraction: 1.9999 alone would mark button 1, but with Rounding it
    /// becomes 2.0099 and marks button 2. A stored value beyond the choices marks the nearest end,
    /// so 5 gives 3.
    /// </summary>
    private static void Mark(ToggleGroup buttons, float choice) =>
        buttons.SetSilently(Math.Clamp((int)(choice + Rounding), 0, Choices - 1));

    private void OnClickRefuseBtn()
    {
        // The reset comes first because the three calls after it read the record, and they bring
        // the buttons, the sound and the sample in line with it.
        PlayerSetting.ResetSimpleSetting();
        SetButton();
        ApplyVolumes();
        ShowSample();
    }
}
