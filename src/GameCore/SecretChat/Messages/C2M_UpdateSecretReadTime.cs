/*
 * Names the relation whose read time is to be updated.
 */
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

public class C2M_UpdateSecretReadTime : ProtocolBase
{
    public Guid TargetRelationId;
}
