/*
 * Carries only its type; ProtocolClient.OnOpened queues it for the owner.
 */
namespace Norv.Net.Sockets;

/// <summary>The connection is open.</summary>
public sealed class ProtocolClientConnectEvent : ProtocolClientEvent
{
    public override ProtocolClientEventType EventType => ProtocolClientEventType.Connect;
}
