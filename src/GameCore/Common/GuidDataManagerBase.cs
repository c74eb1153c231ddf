/*
 * Fixes the store's key type to Guid: subclasses supply GetGuidKey, and the sealed GetKey forwards
 * to it.
 */
namespace GameCore;

public abstract class GuidDataManagerBase<TData> : DataManagerBase<Guid, TData>
    where TData : class
{
    protected abstract Guid GetGuidKey(TData data);

    protected sealed override Guid GetKey(TData data) => GetGuidKey(data);

    /// <summary>
    /// Throws if the key is already present, whereas Set replaces the record.
    /// </summary>
    public void Add(TData data) => Datas.Add(GetGuidKey(data), data);
}
