using Assets.Modules.Setting;

namespace Vyr.Runtime;

// The simple and the detailed page show the same options, one page more of them than the other.
public partial class PlayerSetting
{
    /// <summary>The detailed options. They hold on the simple page too, which only hides them.</summary>
    public DetailSettingInfo DetailsInForce => DetailSetting ?? new();

    public bool ShowsBattleEffects => DetailsInForce.PrintBattleEffect;

    /// <summary>Changes to the other page. Volumes and text speed, which both have, stay as they are.</summary>
    public void SwitchPages()
    {
        if (CommonSetting is not { } common || SimpleSetting is not { } simple || DetailSetting is not { } detail)
            return;
        if (common.DetailSettingMode)
            (simple.BGMVol, simple.SEVol, simple.VoiceVol, simple.WordPrintSpeed) = (detail.BGMVol, detail.SEVol, detail.VoiceVol, detail.WordPrintSpeed);
        else
            (detail.BGMVol, detail.SEVol, detail.VoiceVol, detail.WordPrintSpeed) = (simple.BGMVol, simple.SEVol, simple.VoiceVol, simple.WordPrintSpeed);
        common.DetailSettingMode = !common.DetailSettingMode;
    }

    /// <summary>Brings back all that the simple page offers. The order of the monsters' book is stored beside it, and stays.</summary>
    public void ResetSimpleSetting()
    {
        var (simple, detail) = (new SimpleSettingInfo(), new DetailSettingInfo());
        (SimpleSetting!.BGMVol, SimpleSetting.SEVol, SimpleSetting.VoiceVol, SimpleSetting.WordPrintSpeed) =
            (simple.BGMVol, simple.SEVol, simple.VoiceVol, simple.WordPrintSpeed);
        (DetailSetting!.PrintBattleEffect, DetailSetting.BattleSpeed) = (detail.PrintBattleEffect, detail.BattleSpeed);
    }
}
