using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

/// <summary>The client does not follow this: a partner who leaves a chat stays listed.</summary>
public class M2C_RemoveSecretRelation : ProtocolBase
{
    public Guid RelationId;
}
