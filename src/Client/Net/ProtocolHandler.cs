using Norv.Network.Protocols;

namespace Vyr.Net;

/// <summary>Base of every message handler, so that the dispatch needs no knowledge of message types.</summary>
public abstract class ProtocolHandler
{
    public abstract void Handle(ProtocolBase protocol);
}
