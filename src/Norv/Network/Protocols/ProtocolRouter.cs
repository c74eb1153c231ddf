/*
 * Sends received messages to typed handlers. Register wraps the typed action in a Handle that
 * casts the message, and HandlerMap keeps it under the message type; Dispatch looks it up and
 * calls it on the caller's thread, so a handler's exception reaches the caller.
 */
namespace Norv.Network.Protocols;

/// <summary>Hands each message to the one handler of its exact type.</summary>
public sealed class ProtocolRouter
{
    public delegate void Handle(ProtocolBase protocol);

    private readonly HandlerMap<Handle> _handlers = new("handler");

    /// <summary>
    /// The cast can't fail, because Dispatch finds this wrapper only for messages whose runtime
    /// type is TProtocol.
    /// </summary>
    public void Register<TProtocol>(Action<TProtocol> handle)
        where TProtocol : ProtocolBase =>
        _handlers.Add(typeof(TProtocol), handle, (protocol) => handle((TProtocol)protocol));

    public void Unregister<TProtocol>(Action<TProtocol> handle)
        where TProtocol : ProtocolBase =>
        _handlers.Remove(typeof(TProtocol), handle);

    public void UnregisterTarget(object target) => _handlers.RemoveTarget(target);

    public void UnregisterAll() => _handlers.Clear();

    /// <summary>False when nobody handles the message's type.</summary>
    public bool Dispatch(ProtocolBase receive)
    {
        if (_handlers.Find(receive) is not { } handle)
            return false;
        handle(receive);
        return true;
    }
}
