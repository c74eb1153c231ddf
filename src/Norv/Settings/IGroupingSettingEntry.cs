/*
 * Gives a row the key that SettingGroup collects it under.
 */
namespace Norv.Settings;

public interface IGroupingSettingEntry<TGroupKey> : ISettingEntry
{
    TGroupKey GroupKey { get; }
}
