using Norv.Network.Protocols;

namespace Vyr.Net;

/// <summary>The game's single connection to its server.</summary>
public class Network
{
    public virtual void SendProtocol(ProtocolBase protocol)
    {
    }

    public virtual void Close()
    {
    }
}
