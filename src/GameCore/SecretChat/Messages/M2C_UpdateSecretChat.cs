/*
 * Brings new messages together with the relations and characters that they refer to by id.
 */
using GameCore.ChatsGameCore;
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

/// <summary>A partner has written.</summary>
public class M2C_UpdateSecretChat : ProtocolBase
{
    public SecretRelationData[] SecretRelations = [];
    public SecretChatData[] SecretChats = [];
    public ChatCharacterData[] ChatCharacters = [];
}
