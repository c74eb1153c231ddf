namespace GameCore;

/// <summary>Keyed store of the records of one module. Records are the shared instances received in messages.</summary>
public abstract class DataManagerBase<TKey, TData>
    where TKey : notnull
    where TData : class
{
    // Callers take the first match, so the store must keep the order of adding also after removals.
    protected OrderedDictionary<TKey, TData> Datas { get; } = [];

    protected abstract TKey GetKey(TData data);

    public virtual void LoadData(IEnumerable<TData>? datas)
    {
        Datas.Clear();
        foreach (var data in datas ?? [])
            Datas.Add(GetKey(data), data);
    }

    public bool TryGet(TKey key, [System.Diagnostics.CodeAnalysis.MaybeNullWhen(false)] out TData data) => Datas.TryGetValue(key, out data);

    /// <summary>A live view of the store; a filter is evaluated while the caller walks the result.</summary>
    public IEnumerable<TData> GetAll(Func<TData, bool>? filter = null) =>
        filter == null ? Datas.Values : Datas.Values.Where(filter);

    /// <summary>Inserts the record or replaces the one with its key.</summary>
    protected void Set(TData? data)
    {
        if (data != null)
            Datas[GetKey(data)] = data;
    }

    protected void Set(IEnumerable<TData?>? datas)
    {
        foreach (var data in datas ?? [])
            Set(data);
    }

    protected void Remove(TData? data)
    {
        if (data != null)
            Datas.Remove(GetKey(data));
    }

    protected void Remove(IEnumerable<TData?>? datas)
    {
        foreach (var data in datas ?? [])
            Remove(data);
    }
}
