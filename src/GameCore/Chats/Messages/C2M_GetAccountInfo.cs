/*
 * Asks for another player's profile by character id; M2C_GetAccountInfo answers it.
 */
using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

public class C2M_GetAccountInfo : ProtocolBase
{
    public Guid TargetCharacterId;
}
