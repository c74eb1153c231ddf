using System.Collections;

namespace Norv.Settings;

/// <summary>Rows in order, without a key.</summary>
public sealed class SettingList<TSetting> : IEnumerable<TSetting>
    where TSetting : class, ISettingEntry
{
    private readonly List<TSetting> Proxy = [];

    public int Count => Proxy.Count;

    internal void AddRange(IEnumerable<TSetting> settings) => Proxy.AddRange(settings);

    internal void Clear() => Proxy.Clear();

    public IEnumerator<TSetting> GetEnumerator() => Proxy.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
