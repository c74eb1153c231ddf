using System.Collections;
using Norv.Network.Protocols;

namespace Norv.Net.Sockets;

/// <summary>Opens one connection without blocking the caller's frames. Afterwards it holds the client or the error.</summary>
public abstract class ProtocolClientConnector(IProtocolSerializer serializer)
{
    public IProtocolClient? Client { get; protected set; }

    public string? Error { get; protected set; }

    protected IProtocolSerializer Serializer { get; } = serializer;

    public abstract IEnumerator Connect(Uri uri);

    public abstract IEnumerator Connect(string host, int port, bool wss);
}
