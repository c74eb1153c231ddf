using System.Collections;
using System.Text.Json;
using Assets.Modules.Setting;
using GameCore.CharactersGameCore;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Runtime;

/// <summary>The options of the character that is signed in, kept on this device, and the story steps that come next.</summary>
public partial class PlayerSetting : GameComponent
{
    /// <summary>Seconds after which a change is safe, however the game ends. The frame waits for the disk then.</summary>
    private const float SaveEvery = 20;

    public Guid CharaId { get; private set; }

    public CommonSettingInfo? CommonSetting { get; private set; }

    public SimpleSettingInfo? SimpleSetting { get; private set; }

    public DetailSettingInfo? DetailSetting { get; private set; }

    /// <summary>The detailed options as they hold: in the simple mode, their defaults.</summary>
    public DetailSettingInfo DetailsInForce => CommonSetting is { DetailSettingMode: true } && DetailSetting is { } own ? own : new();

    /// <summary>Both modes have a switch for it.</summary>
    public bool ShowsBattleEffects => DetailSetting is not { PrintBattleEffect: false };

    /// <summary>Switches to the options of a character.</summary>
    public void SetPref(CharacterData character)
    {
        SetMainFlag(character);
        // Whoever comes in again goes on with what this run remembers, which may not be saved yet.
        if (CharaId == character.Id)
            return;
        SavePref();
        CharaId = character.Id;
        CommonSetting = Read<CommonSettingInfo>(CommonSettingInfo.PlayerPrefPath);
        SimpleSetting = Read<SimpleSettingInfo>(SimpleSettingInfo.PlayerPrefPath);
        DetailSetting = Read<DetailSettingInfo>(DetailSettingInfo.PlayerPrefPath);
        DetailSetting.PrintBattleEffect &= !CommonSetting.LightBattleMode;
        SetVolume();
        ApplyDetails();
    }

    public void ResetSimpleSetting() => SimpleSetting = new();

    public void SavePref()
    {
        if (CharaId != Guid.Empty)
            Write();
        Preferences.Flush();
    }

    /// <summary>Lets the sounds follow the options.</summary>
    public void SetVolume()
    {
        if (CommonSetting is not { } common || SimpleSetting is not { } simple || DetailSetting is not { } detail)
            return;
        SoundManager.BgmMute = common.BGMMute;
        SoundManager.SoundMute = common.SEMute;
        SoundManager.VoiceMute = common.VoiceMute;
        SoundManager.BgmVolume = common.DetailSettingMode ? detail.BGMVol : simple.BGMVol;
        SoundManager.SoundVolume = common.DetailSettingMode ? detail.SEVol : simple.SEVol;
        SoundManager.VoiceVolume = common.DetailSettingMode ? detail.VoiceVol : simple.VoiceVol;
    }

    /// <summary>Hands on the options that nobody asks for: the picture's quality, and how far the music gives way to voices.</summary>
    public void ApplyDetails()
    {
        GameWindow.Quality = (PictureQuality)DetailsInForce.ScreenQuality;
        SoundManager.BgmUnderVoice = DetailsInForce.PlayVoiceBgmVol;
    }

    protected override void OnCreated() => StartRoutine(KeepSaving());

    protected override void OnDestroyed() => SavePref();

    private IEnumerator KeepSaving()
    {
        while (true)
        {
            // Nothing changes while the player only watches.
            yield return Wait.Until(static () => Pointer.WasReleased);
            yield return Wait.UnscaledSeconds(SaveEvery);
            SavePref();
        }
    }

    private void Write()
    {
        (CommonSetting!.LightBattleMode, CommonSetting.FastBattleMode) = (!DetailSetting!.PrintBattleEffect, DetailSetting.BattleSpeed);
        Preferences.Set(CharaId + CommonSettingInfo.PlayerPrefPath, PlainJson.Write(CommonSetting));
        Preferences.Set(CharaId + SimpleSettingInfo.PlayerPrefPath, PlainJson.Write(SimpleSetting));
        Preferences.Set(CharaId + DetailSettingInfo.PlayerPrefPath, PlainJson.Write(DetailSetting));
    }

    /// <summary>A damaged text must not keep the player out, so it gives way to the defaults.</summary>
    private T Read<T>(string suffix)
        where T : new()
    {
        var text = Preferences.GetText(CharaId + suffix);
        if (text.Length == 0)
            return new T();
        try
        {
            return PlainJson.Read<T>(text) ?? new T();
        }
        catch (JsonException error)
        {
            EngineLog.Warning($"The options {suffix} are damaged and begin anew. {error.Message}");
            return new T();
        }
    }
}
