/*
 * Returns relations, which hold a read time for each side.
 */
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

public class M2C_UpdateSecretReadTime : ProtocolBase
{
    public SecretRelationData[] SecretRelations = [];
}
