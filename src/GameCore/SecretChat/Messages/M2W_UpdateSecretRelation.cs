/*
 * Carries one relation and one character, either of which may be null, for a target character.
 */
using GameCore.ChatsGameCore;
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

/// <summary>Travels between the servers only.</summary>
public class M2W_UpdateSecretRelation : ProtocolBase
{
    public Guid TargetCharacterId;
    public SecretRelationData? SecretRelation;
    public ChatCharacterData? ChatCharacter;
}
