using Norv.Network.Protocols;

namespace Client.Tests;

/// <summary>A connection that keeps what was sent.</summary>
public class SentMessages : Vyr.Net.Network
{
    public List<ProtocolBase> Sent { get; } = [];

    public bool Closed { get; private set; }

    public override void SendProtocol(ProtocolBase protocol)
    {
        SentCount++;
        Sent.Add(protocol);
    }

    public override bool MayReceive => !Closed;

    /// <summary>Lets a message come as one from the server does, so that it also ends a wait for it.</summary>
    public void Receive(ProtocolBase message) => Dispatch(message);

    public override void Close() => Closed = true;
}
