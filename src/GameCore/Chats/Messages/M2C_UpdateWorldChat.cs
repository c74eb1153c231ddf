/*
 * Carries a world chat message and a chat character's data, either of which may be null.
 */
using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

public class M2C_UpdateWorldChat : ProtocolBase
{
    public WorldChatData? UpdateChat;
    public ChatCharacterData? ChatCharacter;
}
