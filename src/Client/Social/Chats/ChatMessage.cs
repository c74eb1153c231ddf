using GameCore.ChatsGameCore;
using GameCore.SecretChatGameCore;

namespace ChatSpace;

/// <summary>A message as a bubble shows it, to the world or to one player.</summary>
public readonly record struct ChatMessage(Guid Sender, CHAT_CONTENT_TYPE Type, string Content, DateTime Time)
{
    public static ChatMessage Of(WorldChatData chat) => new(chat.Sender, chat.ContentType, chat.Content, chat.SenderTime);

    public static ChatMessage Of(SecretChatData chat) => new(chat.Sender, chat.ContentType, chat.Content, chat.SenderTime);
}
