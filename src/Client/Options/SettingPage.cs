/*
 * Keeps the mute switches, the volumes and the repeating text sample for the option pages that
 * derive from it. When a page is enabled, it shows the stored mutes, sends its own Volumes to
 * SoundManager and starts the sample anew. Nothing here watches the values behind Volumes and
 * WordPrintSpeed, so a derived page must call ApplyVolumes or ShowSample after changing them.
 * Overrides of OnCreated and OnEnabled must call the base, or the toggles are neither wired nor
 * refreshed.
 */
using System.Collections;
using Assets.Modules.Setting;
using GameCore;
using Vyr.Engine;
using Vyr.Sound;

namespace SettingSpace;

/// <summary>What the simple and the detailed options have in common: mutes, volumes and a sample of the text speed.</summary>
public abstract class SettingPage : GameComponent
{
    private const uint SampleString = 2814;
    private const float PauseAfterSample = 1;
    private const string SampleVoice = "Example";

    [Wired] private Toggle BGMMute = null!;
    [Wired] private Toggle SEMute = null!;
    [Wired] private Toggle VoiceMute = null!;
    [Wired] private Text SampleText = null!;

    private Routine? PlayText;

    protected PlayerSetting PlayerSetting { get; } = Service<PlayerSetting>();

    protected abstract (float Bgm, float Sound, float Voice) Volumes { get; }

    /// <summary>Seconds for each letter; 0 shows a text at once.</summary>
    protected abstract float WordPrintSpeed { get; }

    private CommonSettingInfo Common => PlayerSetting.CommonSetting!;

    protected override void OnCreated()
    {
        // Each handler writes to the stored settings and to SoundManager together, so what
        // OnEnabled reads back later agrees with what was last put in force.
        BGMMute.Changed = isOn => SoundManager.BgmMute = Common.BGMMute = isOn;
        SEMute.Changed = isOn => SoundManager.SoundMute = Common.SEMute = isOn;
        VoiceMute.Changed = isOn => SoundManager.VoiceMute = Common.VoiceMute = isOn;
    }

    /// <summary>The page that is shown decides what is heard; each has volumes of its own.</summary>
    protected override void OnEnabled()
    {
        BGMMute.SetSilently(Common.BGMMute);
        SEMute.SetSilently(Common.SEMute);
        VoiceMute.SetSilently(Common.VoiceMute);
        ApplyVolumes();
        ShowSample();
    }

    protected void ApplyVolumes()
    {
        (SoundManager.BgmVolume, SoundManager.SoundVolume, SoundManager.VoiceVolume) = Volumes;
        PlayerSetting.ApplyDetails();
    }

    protected void PlayVoice() => GData.Instance.GetService<SoundManager>()?.PlayVoice(SampleVoice);

    protected void ShowSample()
    {
        // PlaySampleText never ends by itself, so an earlier run has to stop first, or it would go
        // on writing over the new sample or the full text.
        PlayText?.Stop();
        if (WordPrintSpeed > 0)
            PlayText = StartRoutine(PlaySampleText());
        else
            SampleText.Content = Settings.GetString(SampleString);
    }

    private IEnumerator PlaySampleText()
    {
        var text = Settings.GetString(SampleString);
        while (true)
        {
            // The full length is included: a text of 3 letters is shown with 0, 1, 2 and 3
            // letters. At 0.1 seconds each that takes 0.4 seconds, and the pause of 1 second
            // follows.
            for (var length = 0; length <= text.Length; length++)
            {
                SampleText.Content = text[..length];
                yield return Wait.Seconds(WordPrintSpeed);
            }

            yield return Wait.Seconds(PauseAfterSample);
        }
    }
}
