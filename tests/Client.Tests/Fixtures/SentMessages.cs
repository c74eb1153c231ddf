using Norv.Network.Protocols;

namespace Client.Tests;

/// <summary>A connection that keeps what was sent.</summary>
public class SentMessages : Vyr.Net.Network
{
    public List<ProtocolBase> Sent { get; } = [];

    public override void SendProtocol(ProtocolBase protocol) => Sent.Add(protocol);
}
