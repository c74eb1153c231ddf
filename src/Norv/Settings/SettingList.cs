/*
 * Keeps the rows in a plain list, where equal rows may repeat.
 */
using System.Collections;

namespace Norv.Settings;

/// <summary>Rows in order, without a key.</summary>
public sealed class SettingList<TSetting> : ISettingTable<TSetting>
    where TSetting : class, ISettingEntry
{
    private readonly List<TSetting> Proxy = [];

    public int Count => Proxy.Count;

    /// <summary>
    /// Walking a deferred sequence runs the row hooks; if one throws, the rows before it stay in
    /// the list.
    /// </summary>
    void ISettingTable<TSetting>.AddRange(IEnumerable<TSetting> settings) => Proxy.AddRange(settings);

    void ISettingTable<TSetting>.Clear() => Proxy.Clear();

    public IEnumerator<TSetting> GetEnumerator() => Proxy.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
