using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Norv.Settings;

/// <summary>Rows by a unique key, enumerated in the order in which they were added.</summary>
public sealed class SettingDictionary<TIndex, TSetting> : ISettingTable<TSetting>
    where TIndex : notnull
    where TSetting : class, IIndexableSettingEntry<TIndex>
{
    private readonly Dictionary<TIndex, TSetting> Proxy = [];

    public int Count => Proxy.Count;

    public TSetting? Find(TIndex index) => Proxy.GetValueOrDefault(index);

    public bool TryFind(TIndex index, [MaybeNullWhen(false)] out TSetting setting) => Proxy.TryGetValue(index, out setting);

    void ISettingTable<TSetting>.AddRange(IEnumerable<TSetting> settings)
    {
        // A map that grows row by row leaves as much garbage as it holds.
        var rows = settings.ToArray();
        Proxy.EnsureCapacity(Proxy.Count + rows.Length);
        List<TIndex> taken = [];
        foreach (var setting in rows)
        {
            if (!Proxy.TryAdd(setting.Index, setting))
                taken.Add(setting.Index);
        }
        if (taken.Count > 0)
            throw new DoubledIdException(string.Join(", ", taken));
    }

    void ISettingTable<TSetting>.Clear() => Proxy.Clear();

    // Rows are only added, or removed all at once, so the map keeps their order.
    public Dictionary<TIndex, TSetting>.ValueCollection.Enumerator GetEnumerator() => Proxy.Values.GetEnumerator();

    IEnumerator<TSetting> IEnumerable<TSetting>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
