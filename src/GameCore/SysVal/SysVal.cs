using Norv.Settings;

namespace GameCore;

/// <summary>The system values that are read as typed groups; building it fails when one of them is missing or unreadable.</summary>
public class SysVal(SettingDictionary<uint, SysValSetting> values)
{
    public SysValChat Chat { get; } = new(values);
    public SysValMonsterPvp MonsterPvp { get; } = new(values);
    public SysValLvUpAward LvUpAward { get; } = new(values);
}
