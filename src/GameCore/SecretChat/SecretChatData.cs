using GameCore.ChatsGameCore;
using Norv.Network.Protocols;

namespace GameCore.SecretChatGameCore;

/// <summary>A message from one player to another.</summary>
public class SecretChatData : ProtocolBase
{
    public Guid SecretRelationId;

    /// <summary>Names the message within its relation; a key that comes again replaces the old message.</summary>
    public byte SecretChatKey;

    public CHAT_CONTENT_TYPE ContentType;
    public Guid Sender;
    public string Content = "";
    public DateTime SenderTime;
}
