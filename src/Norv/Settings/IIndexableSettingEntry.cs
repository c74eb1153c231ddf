/*
 * Gives a row the unique key that SettingDictionary stores it under.
 */
namespace Norv.Settings;

public interface IIndexableSettingEntry<TIndex> : ISettingEntry
{
    TIndex Index { get; }
}
