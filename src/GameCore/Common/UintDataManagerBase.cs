/*
 * Fixes the store's key type to uint: subclasses supply GetUintKey, and the sealed GetKey forwards
 * to it.
 */
namespace GameCore;

public abstract class UintDataManagerBase<TData> : DataManagerBase<uint, TData>
    where TData : class
{
    protected abstract uint GetUintKey(TData data);

    protected sealed override uint GetKey(TData data) => GetUintKey(data);

    /// <summary>
    /// Throws if the key is already present, whereas Set replaces the record.
    /// </summary>
    public void Add(TData data) => Datas.Add(GetUintKey(data), data);
}
