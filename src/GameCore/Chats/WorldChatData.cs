using Norv.Network.Protocols;

namespace GameCore.ChatsGameCore;

/// <summary>A message to everyone on a channel.</summary>
public class WorldChatData : ProtocolBase
{
    /// <summary>Rises from message to message.</summary>
    public long Key;

    public CHAT_CONTENT_TYPE ContentType;
    public Guid Sender;
    public string Content = "";
    public DateTime SenderTime;
}
