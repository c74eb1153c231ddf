/*
 * Ties the battle options of the detailed settings to their controls. CreateBattleArea builds the
 * list of on/off options and wires the buttons, SetBattleAreaButton copies the stored values into
 * the controls, and the reset button writes defaults and then shows them. Two of the options also
 * have buttons in the surrounding window, so changes travel both ways: BattleModesChanged tells
 * the window, and the window calls ShowBattleModes.
 */
using Assets.Modules.Setting;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace SettingSpace;

// What a battle shows and does by itself.
public sealed partial class DetailSettingPage
{
    [Wired] private ToggleGroup ScreenQualityBtns = null!;
    [Wired] private TabBox PrintBattleEffectTabBox = null!;
    [Wired] private TabBox AutoBattleTabBox = null!;
    [Wired] private TabBox BattleSpeedTabBox = null!;
    [Wired] private TabBox AutoSetTeamTabBox = null!;
    [Wired] private TabBox AutoTurnEndTabBox = null!;
    [Wired] private TabBox TurnEndAlertTabBox = null!;
    [Wired] private TabBox BattlePredictionAlertTabBox = null!;
    [Wired] private TabBox RestartBattleAlertTabBox = null!;
    [Wired] private TabBox SDPrintStatusTabBox = null!;
    [Wired] private TabBox ReadedSkipTabBox = null!;
    [Wired] private Button BattleAreaRefuseBtn = null!;

    /// <summary>
    /// Empty until CreateBattleArea has run, so showing the options before that does nothing.
    /// </summary>
    private OnOffOption[] BattleOptions = [];

    /// <summary>Called when the page has changed what battles show, or their speed.</summary>
    public Action? BattleModesChanged { get; set; }

    /// <summary>The window has buttons of its own for two of these options.</summary>
    public void ShowBattleModes() => Show(BattleOptions);

    /// <summary>
    /// Has to run before OnCreated joins the option lists, or these options would get no tabs. Each
    /// entry pairs a tab box with a reader and a writer for one setting.
    /// </summary>
    private void CreateBattleArea()
    {
        BattleOptions =
        [
            new(PrintBattleEffectTabBox, info => info.PrintBattleEffect, (info, isOn) => info.PrintBattleEffect = isOn),
            new(AutoBattleTabBox, info => info.AutoBattle, (info, isOn) => info.AutoBattle = isOn),
            new(BattleSpeedTabBox, info => info.BattleSpeed, (info, isOn) => info.BattleSpeed = isOn),
            new(AutoSetTeamTabBox, info => info.AutoSetTeam, (info, isOn) => info.AutoSetTeam = isOn),
            new(AutoTurnEndTabBox, info => info.AutoTurnEnd, (info, isOn) => info.AutoTurnEnd = isOn),
            new(TurnEndAlertTabBox, info => info.TurnEndAlert, (info, isOn) => info.TurnEndAlert = isOn),
            new(BattlePredictionAlertTabBox, info => info.BattlePredictionAlert, (info, isOn) => info.BattlePredictionAlert = isOn),
            new(RestartBattleAlertTabBox, info => info.RestartBattleAlert, (info, isOn) => info.RestartBattleAlert = isOn),
            new(SDPrintStatusTabBox, info => info.SDPrintStatus, (info, isOn) => info.SDPrintStatus = isOn),
            new(ReadedSkipTabBox, info => info.ReadedSkip, (info, isOn) => info.ReadedSkip = isOn),
        ];
        ScreenQualityBtns.Changed = SetScreenQuality;
        BattleAreaRefuseBtn.Clicked = OnClickBattleAreaRefuseBtn;
    }

    /// <summary>
    /// Applies the quality at once instead of leaving it until the window closes; the reset uses
    /// the same path.
    /// </summary>
    private void SetScreenQuality(int choice)
    {
        SettingInfo.ScreenQuality = choice;
        PlayerSetting.ApplyDetails();
    }

    private void SetBattleAreaButton()
    {
        // Set silently, because this shows a stored value and is not a new choice by the player.
        ScreenQualityBtns.SetSilently(SettingInfo.ScreenQuality);
        ShowBattleModes();
    }

    private void OnClickBattleAreaRefuseBtn()
    {
        // A fresh object holds the default values, so they need not be repeated here.
        var defaults = new DetailSettingInfo();
        SetScreenQuality(defaults.ScreenQuality);
        Reset(BattleOptions, defaults);
        // The values are written first and shown afterwards; the window is told last, when its
        // captions can read the final state.
        SetBattleAreaButton();
        BattleModesChanged?.Invoke();
    }
}
