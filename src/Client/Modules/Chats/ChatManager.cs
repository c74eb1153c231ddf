/*
 * Keeps the messages and senders of world chat and carries requests and answers between the
 * network and the listeners of its signals. Answers that bring messages are stored first and
 * raised afterwards, so listeners can already look up both text and sender. An entry that arrives
 * twice replaces the earlier one under the same key. A change of channel empties the messages,
 * keeps the senders and asks the server for what the new channel holds.
 */
using GameCore;
using GameCore.ChatsGameCore;
using Vyr.Engine;

namespace Assets.Modules.Chats;

/// <summary>World chat: everything that arrived on the player's channel, and who wrote it.</summary>
[AutoInject]
public class ChatManager(GameSettingContext settings, Network network)
{
    /// <summary>
    /// By character id. It outlives a change of channel.
    /// </summary>
    private readonly Dictionary<Guid, ChatCharacterData> ChatSender = [];
    /// <summary>
    /// Sorted by message key; GetShowWorldChats relies on this when it takes the newest from the
    /// end.
    /// </summary>
    private readonly SortedList<long, WorldChatData> WorldChatDatas = [];

    public Signal<M2C_SendWorldChat> ReceiveSendWorldChat { get; } = new();
    public Signal<M2C_UpdateWorldChat> ReceiveUpdateWorldChat { get; } = new();
    public Signal<M2C_CheckWorldChat> ReceiveCheckWorldChat { get; } = new();
    public Signal<M2C_SendChangeWorldChannel> ReceiveChangeWorldChannel { get; } = new();
    public Signal<M2C_GetAccountInfo> ReceiveGetAccountInfo { get; } = new();

    /// <summary>When the player came onto the channel, in server time.</summary>
    public DateTime ChannealStartTime { get; set; }

    /// <summary>The newest messages by their keys, oldest first.</summary>
    public SortedList<long, WorldChatData> GetShowWorldChats
    {
        get
        {
            // With a limit of 50 and 120 messages stored, the loop copies positions 70 to 119;
            // with only 20 stored it copies them all.
            var count = (int)Math.Min(settings.SysVal.Chat.ChatMaxUpdateCount, WorldChatDatas.Count);
            // Built anew on each read, so changing the result leaves the store alone, and reading
            // the property in a loop copies the messages every time.
            var newest = new SortedList<long, WorldChatData>(count);
            for (var i = WorldChatDatas.Count - count; i < WorldChatDatas.Count; i++)
                newest.Add(WorldChatDatas.GetKeyAtIndex(i), WorldChatDatas.GetValueAtIndex(i));
            return newest;
        }
    }

    /// <summary>
    /// Null as long as no data of this sender have arrived.
    /// </summary>
    public ChatCharacterData? GetSender(Guid characterId) => ChatSender.GetValueOrDefault(characterId);

    /// <summary>Sends a message that has passed <see cref="ChatExtensions"/>.</summary>
    public void SendChat(C2M_SendWorldChat protocol) => network.SendProtocol(protocol);

    /// <summary>
    /// Reports the keys of the newest messages only, not of everything stored, together with the
    /// time of joining the channel.
    /// </summary>
    public void SendCheckWorldChat() =>
        network.SendProtocol(new C2M_CheckWorldChat { HaveChatKeys = [.. GetShowWorldChats.Keys], CheckTime = ChannealStartTime });

    public void SendChangeWorldChannel(uint channelId) => network.SendProtocol(new C2M_SendChangeWorldChannel { WorldChannelId = channelId });

    public void SendGetAccountInfo(Guid targetCharacterId) => network.SendProtocol(new C2M_GetAccountInfo { TargetCharacterId = targetCharacterId });

    /// <summary>
    /// Stores nothing; messages enter the store through the two overloads below.
    /// </summary>
    public void Receive(M2C_SendWorldChat protocol) => ReceiveSendWorldChat.Raise(protocol);

    public void Receive(M2C_UpdateWorldChat protocol)
    {
        Store(protocol.UpdateChat);
        Store(protocol.ChatCharacter);
        ReceiveUpdateWorldChat.Raise(protocol);
    }

    public void Receive(M2C_CheckWorldChat protocol)
    {
        // Missing arrays count as empty. The signal waits until all senders and messages are in.
        Array.ForEach(protocol.ChatCharacters ?? [], Store);
        Array.ForEach(protocol.UpdateChats ?? [], Store);
        ReceiveCheckWorldChat.Raise(protocol);
    }

    public void Receive(M2C_SendChangeWorldChannel protocol)
    {
        // Has to come before SendCheckWorldChat, which takes its keys from this store; otherwise
        // the request would list messages of the channel just left.
        WorldChatDatas.Clear();
        ReceiveChangeWorldChannel.Raise(protocol);
        SendCheckWorldChat();
    }

    public void Receive(M2C_GetAccountInfo protocol)
    {
        EngineLog.Info("Receive");
        ReceiveGetAccountInfo.Raise(protocol);
    }

    private void Store(WorldChatData? chat)
    {
        if (chat != null)
            WorldChatDatas[chat.Key] = chat;
    }

    private void Store(ChatCharacterData? character)
    {
        if (character != null)
            ChatSender[character.Id] = character;
    }
}
