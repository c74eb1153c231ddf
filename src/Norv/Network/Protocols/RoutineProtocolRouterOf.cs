using System.Collections;

namespace Norv.Network.Protocols;

/// <summary>Like <see cref="ProtocolRouter{TEndPoint}"/>, with handlers that answer a routine for the caller to run.</summary>
public sealed class RoutineProtocolRouter<TEndPoint>
{
    public delegate IEnumerator Handle(ProtocolBase protocol, TEndPoint endPoint);

    private readonly HandlerMap<Handle> _handlers = new("handle");

    public void Register<TProtocol>(Func<TProtocol, TEndPoint, IEnumerator> handle)
        where TProtocol : ProtocolBase =>
        _handlers.Add(typeof(TProtocol), handle, (protocol, endPoint) => handle((TProtocol)protocol, endPoint));

    public void Unregister<TProtocol>(Func<TProtocol, TEndPoint, IEnumerator> handle)
        where TProtocol : ProtocolBase =>
        _handlers.Remove(typeof(TProtocol), handle);

    public void UnregisterTarget(object target) => _handlers.RemoveTarget(target);

    public void UnregisterAll() => _handlers.Clear();

    /// <summary>The handler's routine; none when nobody handles the message's type.</summary>
    public IEnumerator? Dispatch(ProtocolBase receive, TEndPoint endPoint) => _handlers.Find(receive)?.Invoke(receive, endPoint);
}
