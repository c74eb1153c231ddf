namespace Norv.Network.Protocols;

/// <summary>Hands each message, with the end point it came from, to the one handler of its exact type.</summary>
public sealed class ProtocolRouter<TEndPoint>
{
    public delegate void Handle(ProtocolBase protocol, TEndPoint endPoint);

    private readonly HandlerMap<Handle> _handlers = new("handler");

    public void Register<TProtocol>(Action<TProtocol, TEndPoint> handle)
        where TProtocol : ProtocolBase =>
        _handlers.Add(typeof(TProtocol), handle, (protocol, endPoint) => handle((TProtocol)protocol, endPoint));

    public void Unregister<TProtocol>(Action<TProtocol, TEndPoint> handle)
        where TProtocol : ProtocolBase =>
        _handlers.Remove(typeof(TProtocol), handle);

    public void UnregisterTarget(object target) => _handlers.RemoveTarget(target);

    public void UnregisterAll() => _handlers.Clear();

    /// <summary>False when nobody handles the message's type.</summary>
    public bool Dispatch(ProtocolBase receive, TEndPoint endPoint)
    {
        if (_handlers.Find(receive) is not { } handle)
            return false;
        handle(receive, endPoint);
        return true;
    }
}
