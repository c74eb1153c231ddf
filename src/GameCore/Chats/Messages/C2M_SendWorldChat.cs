/*
 * Sends one message to a world channel; M2C_SendWorldChat has a TempChatKey too, by which the
 * answer can be matched.
 */
using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

public class C2M_SendWorldChat : ProtocolBase
{
    public long TempChatKey;
    public uint WorldChannelId = 1;
    public CHAT_CONTENT_TYPE ContentType;
    public string Message = "";
}
