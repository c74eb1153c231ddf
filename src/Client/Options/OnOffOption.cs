using Assets.Modules.Setting;
using GameCore;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace SettingSpace;

/// <summary>An option that is on or off, and the two tabs that show it.</summary>
internal sealed class OnOffOption(TabBox tabs, Func<DetailSettingInfo, bool> read, Action<DetailSettingInfo, bool> write)
{
    private const uint OnString = 2818;

    private enum OnOff : byte
    {
        On = 0,
        Off = 1,
    }

    /// <summary>Makes the tabs; a click on one changes the record.</summary>
    public void SetTab(Template button, GameSettingContext settings, Func<DetailSettingInfo> record)
    {
        foreach (var side in Enum.GetValues<OnOff>())
            button.Copy<SettingSltBtn>().Init(settings.GetString(OnString + (uint)side), (int)side, tabs);
        tabs.OnClickTab += tab => write(record(), tab.m_nIndex == (int)OnOff.On);
    }

    public void Show(DetailSettingInfo record) => tabs.SetSelect((int)(read(record) ? OnOff.On : OnOff.Off));

    public void Reset(DetailSettingInfo record, DetailSettingInfo defaults) => write(record, read(defaults));
}
