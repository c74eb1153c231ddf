/*
 * Brings private chats in bulk; each message points to its relation by SecretRelationId.
 */
using GameCore.ChatsGameCore;
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

public class M2C_LoadSecretChat : ProtocolBase
{
    public ChatCharacterData[] ChatCharacters = [];
    public SecretRelationData[] SecretRelations = [];
    public SecretChatData[] SecretChats = [];
}
