/*
 * Asks for a client to be disconnected, named by its character's id.
 */
using Norv.Network.Protocols;

namespace GameCore.CharactersGameCore;

public class C2M_DisconnectClient : ProtocolBase
{
    public Guid CharacterId;
}
