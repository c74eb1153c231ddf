/*
 * Keeps the handlers of the routers, keyed by message type. Add stores the wrapper that Find later
 * returns for dispatch, next to the registered delegate, whose target RemoveTarget compares; the
 * wrapper is a lambda with a target of its own.
 */
namespace Norv.Network.Protocols;

/// <summary>One handler for each message type, with the function it was registered for.</summary>
internal sealed class HandlerMap<THandle>(string handlerWord)
    where THandle : Delegate
{
    private readonly Dictionary<Type, (THandle Handle, Delegate Registered)> _handlers = [];

    public void Add(Type type, Delegate handle, THandle wrapper)
    {
        ArgumentNullException.ThrowIfNull(handle);
        if (!_handlers.TryAdd(type, (wrapper, handle)))
            throw new ArgumentException($"{type.Name} {handlerWord} already registered");
    }

    public void Remove(Type type, Delegate handle)
    {
        ArgumentNullException.ThrowIfNull(handle);
        _handlers.Remove(type);
    }

    public void RemoveTarget(object target)
    {
        ArgumentNullException.ThrowIfNull(target);
        // The types are collected first, so that nothing is removed while the dictionary is
        // enumerated.
        foreach (var type in _handlers.Where(pair => pair.Value.Registered.Target == target).Select(pair => pair.Key).ToList())
            _handlers.Remove(type);
    }

    public void Clear() => _handlers.Clear();

    public THandle? Find(ProtocolBase receive)
    {
        ArgumentNullException.ThrowIfNull(receive);
        return _handlers.TryGetValue(receive.GetType(), out var found) ? found.Handle : null;
    }
}
