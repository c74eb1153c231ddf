using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_RemoveSecretRelation : ProtocolBase
{
    public Guid TargetCharacterId;
    public Guid RelationId;
}
