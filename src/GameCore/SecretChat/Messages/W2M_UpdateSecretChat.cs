/*
 * Carries the same three arrays as M2C_UpdateSecretChat, plus the id of the character they are
 * meant for.
 */
using GameCore.ChatsGameCore;
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_UpdateSecretChat : ProtocolBase
{
    public Guid TargetCharacterId;
    public SecretRelationData[] SecretRelations = [];
    public SecretChatData[] SecretChats = [];
    public ChatCharacterData[] ChatCharacters = [];
}
