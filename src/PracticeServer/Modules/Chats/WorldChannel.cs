using GameCore.ChatsGameCore;

namespace PracticeServer.Modules.Chats;

/// <summary>The latest messages of one channel. They are not saved.</summary>
public sealed class WorldChannel
{
    private readonly Queue<WorldChatData> _chats = [];

    public IReadOnlyCollection<WorldChatData> Chats => _chats;

    public WorldChatData Add(Guid sender, CHAT_CONTENT_TYPE type, string content, DateTime now)
    {
        var chat = new WorldChatData
        {
            // Keys go on rising after a restart, while clients still hold the old ones.
            Key = Math.Max(now.Ticks, _chats.LastOrDefault()?.Key + 1 ?? 0),
            ContentType = type,
            Sender = sender,
            Content = content,
            SenderTime = now,
        };
        _chats.Enqueue(chat);
        if (_chats.Count > ChatDefine.MAX_SERVER_CHAT_CNT)
            _chats.Dequeue();
        return chat;
    }
}
