/*
 * Carries one received message to the connection's owner; a null message is refused when the event
 * is created.
 */
using Norv.Network.Protocols;

namespace Norv.Net.Sockets;

public sealed class ProtocolClientReceiveEvent(ProtocolBase protocol) : ProtocolClientEvent
{
    public override ProtocolClientEventType EventType => ProtocolClientEventType.Receive;

    public ProtocolBase Protocol { get; } = protocol ?? throw new ArgumentNullException(nameof(protocol));
}
