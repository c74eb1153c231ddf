namespace Norv.Net.Sockets;

/// <summary>Something that happened on a connection, waiting to be taken by its owner.</summary>
public abstract class ProtocolClientEvent
{
    public abstract ProtocolClientEventType EventType { get; }
}
