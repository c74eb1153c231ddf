/*
 * Ties the volume sliders and the voice option to the stored settings. A moved slider goes through
 * SetVolume, which stores the step as a share and applies the volumes; SetSoundAreaButton goes the
 * other way and turns shares back into steps. The reset button writes the defaults, shows them and
 * applies them.
 */
using Assets.Modules.Setting;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace SettingSpace;

// What is heard.
public sealed partial class DetailSettingPage
{
    [Wired] private StepSlider BgmVolSlider = null!;
    [Wired] private StepSlider SEVolSlider = null!;
    [Wired] private StepSlider VoiceVolSlider = null!;
    [Wired] private StepSlider PlayVoiceBgmVolSlider = null!;
    [Wired] private Button VoiceSampleBtn = null!;
    [Wired] private TabBox DontSkipVoiceTabBox = null!;
    [Wired] private Button SoundAreaRefuseBtn = null!;

    private OnOffOption[] SoundOptions = [];

    private void CreateSoundArea()
    {
        SoundOptions = [new(DontSkipVoiceTabBox, info => info.DontSkipVoice, (info, isOn) => info.DontSkipVoice = isOn)];
        // SettingInfo is looked up on each change, so the reference points into the settings
        // object in use at that moment.
        BgmVolSlider.Changed = step => SetVolume(ref SettingInfo.BGMVol, step);
        SEVolSlider.Changed = step => SetVolume(ref SettingInfo.SEVol, step);
        VoiceVolSlider.Changed = step => SetVolume(ref SettingInfo.VoiceVol, step);
        // Stepping the voice slider plays the same sample as the button, so the player hears the
        // new loudness.
        VoiceVolSlider.Stepped = PlayVoice;
        PlayVoiceBgmVolSlider.Changed = step => SetVolume(ref SettingInfo.PlayVoiceBgmVol, step);
        VoiceSampleBtn.Clicked = PlayVoice;
        SoundAreaRefuseBtn.Clicked = OnClickSoundAreaRefuseBtn;
    }

    /// <summary>
    /// Writes straight into the settings field passed by reference, then applies it. The division
    /// is undone by StepOf, so both must use the same VolBase.
    /// </summary>
    private void SetVolume(ref float volume, int step)
    {
        volume = step / DetailSettingInfo.VolBase;
        ApplyVolumes();
    }

    private void SetSoundAreaButton()
    {
        BgmVolSlider.SetSilently(StepOf(SettingInfo.BGMVol, DetailSettingInfo.VolBase));
        SEVolSlider.SetSilently(StepOf(SettingInfo.SEVol, DetailSettingInfo.VolBase));
        VoiceVolSlider.SetSilently(StepOf(SettingInfo.VoiceVol, DetailSettingInfo.VolBase));
        PlayVoiceBgmVolSlider.SetSilently(StepOf(SettingInfo.PlayVoiceBgmVol, DetailSettingInfo.VolBase));
        Show(SoundOptions);
    }

    private void OnClickSoundAreaRefuseBtn()
    {
        var defaults = new DetailSettingInfo();
        (SettingInfo.BGMVol, SettingInfo.SEVol) = (defaults.BGMVol, defaults.SEVol);
        (SettingInfo.VoiceVol, SettingInfo.PlayVoiceBgmVol) = (defaults.VoiceVol, defaults.PlayVoiceBgmVol);
        Reset(SoundOptions, defaults);
        SetSoundAreaButton();
        // The sliders were set silently and so did not apply anything; without this call the old
        // volumes would go on being heard.
        ApplyVolumes();
    }
}
