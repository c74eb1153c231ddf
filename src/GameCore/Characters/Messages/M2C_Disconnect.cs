/*
 * Tells the client why it is disconnected, as a DisconnectClientReason.
 */
using Norv.Network.Protocols;

namespace GameCore.CharactersGameCore;

public class M2C_Disconnect : ProtocolBase
{
    public DisconnectClientReason Reason;
}
