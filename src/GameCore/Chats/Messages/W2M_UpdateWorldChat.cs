/*
 * Carries a world chat message and a chat character's data together with the id of their channel.
 */
using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_UpdateWorldChat : ProtocolBase
{
    public uint WorldChannelId;
    public WorldChatData? UpdateChat;
    public ChatCharacterData? ChatCharacter;
}
