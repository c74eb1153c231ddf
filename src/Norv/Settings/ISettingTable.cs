namespace Norv.Settings;

/// <summary>The side of a table that only the settings context uses.</summary>
internal interface ISettingTable<TSetting> : IEnumerable<TSetting>
{
    void AddRange(IEnumerable<TSetting> settings);

    void Clear();
}
