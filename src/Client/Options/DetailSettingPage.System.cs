/*
 * Ties the text speed, the fusion animation choice and the confirmation options to the stored
 * settings. CreateSystemArea wires the controls, SetSystemAreaButton shows the stored values when
 * the page is enabled, and the reset button puts back the defaults. A change of text speed is
 * demonstrated with a sample, whether it comes from the slider or from the reset.
 */
using Assets.Modules.Setting;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace SettingSpace;

// How the game speaks, and what it asks before it acts.
public sealed partial class DetailSettingPage
{
    [Wired] private StepSlider WordSpeedSlider = null!;
    [Wired] private TabBox ReviewPlayAutoTabBox = null!;
    [Wired] private TabBox MapEffectTabBox = null!;
    [Wired] private TabBox BuyShopAlertTabBox = null!;
    [Wired] private TabBox StrengthenAlertTabBox = null!;
    [Wired] private TabBox AutoStrengthenAlertTabBox = null!;
    [Wired] private TabBox NewCharaSetMainTabBox = null!;
    [Wired] private ToggleGroup SkipFusionAnimBtns = null!;
    [Wired] private Button SystemAreaRefuseBtn = null!;

    private OnOffOption[] SystemOptions = [];

    private void CreateSystemArea()
    {
        // Has to be filled before OnCreated in the main part gives the options their tabs.
        SystemOptions =
        [
            new(ReviewPlayAutoTabBox, info => info.ReviewPlayAuto, (info, isOn) => info.ReviewPlayAuto = isOn),
            new(MapEffectTabBox, info => info.MapEffect, (info, isOn) => info.MapEffect = isOn),
            new(BuyShopAlertTabBox, info => info.BuyShopAlert, (info, isOn) => info.BuyShopAlert = isOn),
            new(StrengthenAlertTabBox, info => info.StrengthenAlert, (info, isOn) => info.StrengthenAlert = isOn),
            new(AutoStrengthenAlertTabBox, info => info.AutoStrengthenAlert, (info, isOn) => info.AutoStrengthenAlert = isOn),
            new(NewCharaSetMainTabBox, info => info.NewCharaSetMain, (info, isOn) => info.NewCharaSetMain = isOn),
        ];
        WordSpeedSlider.Changed = step =>
        {
            // Stored before the sample is shown, since the page's WordPrintSpeed is read from this
            // setting. StepOf with the same SpeedBase turns the share back into the step.
            SettingInfo.WordPrintSpeed = step / DetailSettingInfo.SpeedBase;
            ShowSample();
        };
        // The choice is stored as its number; nothing on this page has to be redrawn for it.
        SkipFusionAnimBtns.Changed = choice => SettingInfo.SkipFusionAnim = choice;
        SystemAreaRefuseBtn.Clicked = OnClickSystemAreaRefuseBtn;
    }

    private void SetSystemAreaButton()
    {
        WordSpeedSlider.SetSilently(StepOf(SettingInfo.WordPrintSpeed, DetailSettingInfo.SpeedBase));
        SkipFusionAnimBtns.SetSilently(SettingInfo.SkipFusionAnim);
        Show(SystemOptions);
    }

    private void OnClickSystemAreaRefuseBtn()
    {
        // Takes the defaults from a new settings object and copies just this area's values, so the
        // sound and battle options keep theirs.
        var defaults = new DetailSettingInfo();
        (SettingInfo.WordPrintSpeed, SettingInfo.SkipFusionAnim) = (defaults.WordPrintSpeed, defaults.SkipFusionAnim);
        Reset(SystemOptions, defaults);
        SetSystemAreaButton();
        // The slider was set silently, so its handler showed no sample of the restored speed.
        ShowSample();
    }
}
