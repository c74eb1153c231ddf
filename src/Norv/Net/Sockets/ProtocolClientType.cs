/*
 * Tells the transports of protocol clients apart, as reported by ClientType.
 */
namespace Norv.Net.Sockets;

public enum ProtocolClientType : byte
{
    None = 0,
    Tcp = 1,
    WebSocket = 2,
}
