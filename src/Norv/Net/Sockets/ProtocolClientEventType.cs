/*
 * Tells connection events apart through the EventType that event classes report.
 */
namespace Norv.Net.Sockets;

public enum ProtocolClientEventType : byte
{
    None = 0,
    Connect = 1,
    Receive = 2,
    Disconnect = 3,
}
