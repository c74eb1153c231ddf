/*
 * Stores rows as one array for each group key. AddRange builds the groups, the look-ups return a
 * whole group, and enumeration runs through the groups one after another.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Norv.Settings;

/// <summary>Rows grouped by a shared key; groups and their rows keep the order of adding.</summary>
public sealed class SettingGroup<TIndex, TSetting> : ISettingTable<TSetting>
    where TIndex : notnull
    where TSetting : class, IGroupingSettingEntry<TIndex>
{
    private readonly Dictionary<TIndex, IEnumerable<TSetting>> Proxy = [];

    /// <summary>
    /// Counts rows, not groups: groups of 2 and 3 rows give 5. It is summed anew on each call.
    /// </summary>
    public int Count => Proxy.Values.Sum(group => group.Count());

    public IEnumerable<TIndex> GroupIndexes => Proxy.Keys;

    /// <summary>
    /// Null, not an empty sequence, for an unknown key.
    /// </summary>
    public IEnumerable<TSetting>? Find(TIndex groupKey) => Proxy.GetValueOrDefault(groupKey);

    public bool TryFindGroup(TIndex groupKey, [MaybeNullWhen(false)] out IEnumerable<TSetting> settings) =>
        Proxy.TryGetValue(groupKey, out settings);

    public IEnumerable<KeyValuePair<TIndex, IEnumerable<TSetting>>> GetGroups() => Proxy;

    public IEnumerator<KeyValuePair<TIndex, IEnumerable<TSetting>>> GetGroupEnumerator() => Proxy.GetEnumerator();

    void ISettingTable<TSetting>.AddRange(IEnumerable<TSetting> settings)
    {
        // Add throws on a key that is already present, so all rows of a group must come in the
        // same call. GroupBy walks all rows before the first group is added.
        foreach (var group in settings.GroupBy(setting => setting.GroupKey))
            Proxy.Add(group.Key, group.ToArray());
    }

    void ISettingTable<TSetting>.Clear() => Proxy.Clear();

    public IEnumerator<TSetting> GetEnumerator() => Proxy.Values.SelectMany(group => group).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
