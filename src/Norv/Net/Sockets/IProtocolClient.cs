using System.Diagnostics.CodeAnalysis;
using Norv.Network.Protocols;

namespace Norv.Net.Sockets;

/// <summary>One live connection to a server. Made for one connection attempt and never used again; disposing closes it.</summary>
public interface IProtocolClient : IDisposable
{
    ProtocolClientType ClientType { get; }

    bool Connected { get; }

    /// <summary>Takes the oldest event that waits.</summary>
    bool TryGetEvent([MaybeNullWhen(false)] out ProtocolClientEvent clientEvent);

    void SendProtocol(ProtocolBase protocol);

    /// <summary>Sends a ready frame and waits until it is handed over.</summary>
    void Send(byte[] data);

    Task ConnectAsync(string host, int port);
}
