/*
 * Stands in for a network connection in memory: tests queue incoming events in Events and read
 * outgoing messages from Sent.
 */
using System.Diagnostics.CodeAnalysis;
using Norv.Net.Sockets;
using Norv.Network.Protocols;

namespace Client.Tests;

/// <summary>A connection without a peer: a test decides what arrives and whether it holds.</summary>
public sealed class FakeClient : IProtocolClient
{
    public Queue<ProtocolClientEvent> Events { get; } = [];

    public List<ProtocolBase> Sent { get; } = [];

    public ProtocolClientType ClientType => ProtocolClientType.None;

    public bool Connected { get; set; } = true;

    /// <summary>Runs before a message is taken.</summary>
    public Action<ProtocolBase>? OnSend { get; set; }

    public bool TryGetEvent([MaybeNullWhen(false)] out ProtocolClientEvent clientEvent) => Events.TryDequeue(out clientEvent);

    public void SendProtocol(ProtocolBase protocol)
    {
        // If this callback throws, the message is not recorded in Sent.
        OnSend?.Invoke(protocol);
        Sent.Add(protocol);
    }

    public void Send(byte[] data) => throw new NotSupportedException();

    public Task ConnectAsync(string host, int port) => throw new NotSupportedException();

    public void Dispose()
    {
        // Only the first call queues a disconnect event; a test that has set Connected to false
        // gets none.
        if (!Connected)
            return;
        Connected = false;
        Events.Enqueue(new ProtocolClientDisconnectEvent());
    }
}
