/*
 * Asks to delete one private chat relation, named by id.
 */
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

public class C2M_DeleteSecretRelation : ProtocolBase
{
    public Guid RelationId;
}
