using GameCore.ChatsGameCore;
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

/// <summary>The client does not follow this: what a partner thinks of the player stays unseen.</summary>
public class M2C_UpdateSecretRelation : ProtocolBase
{
    public SecretRelationData? SecretRelation;
    public ChatCharacterData? ChatCharacter;
}
