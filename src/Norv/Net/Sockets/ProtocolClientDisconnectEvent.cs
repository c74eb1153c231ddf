namespace Norv.Net.Sockets;

/// <summary>The connection has closed or failed; nothing comes after it.</summary>
public sealed class ProtocolClientDisconnectEvent : ProtocolClientEvent
{
    public override ProtocolClientEventType EventType => ProtocolClientEventType.Disconnect;
}
