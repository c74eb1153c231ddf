using Norv.Network.Protocols;

namespace Vyr.Net;

/// <summary>Handles one message type; registered once as a single instance under this closed type.</summary>
public abstract class ProtocolHandler<TProtocol> : ProtocolHandler
    where TProtocol : ProtocolBase
{
    public sealed override void Handle(ProtocolBase protocol) => Handle((TProtocol)protocol);

    public abstract void Handle(TProtocol protocol);
}
