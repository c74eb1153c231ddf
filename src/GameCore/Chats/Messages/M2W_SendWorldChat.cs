/*
 * Carries a chat text with its content type, channel and account, plus a temporary key that
 * W2M_SendWorldChat has too.
 */
using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

/// <summary>Travels between the servers only.</summary>
public class M2W_SendWorldChat : ProtocolBase
{
    public Guid AccountId;
    public ChatCharacterData? ChatCharacter;
    public long TempChatKey;
    public uint WorldChannelId;
    public CHAT_CONTENT_TYPE ContentType;
    public string Message = "";
}
