/*
 * Carries the world chat between players and shows the profiles of those who write. Send checks
 * the request, then has Say store the message in its WorldChannel and queue a push for the
 * listeners there. Check lets a client catch up on messages it lacks, and ChangeChannel sets which
 * channel a player listens to. Channels and send times live only in this object's memory.
 */
using GameCore.ChatsGameCore;
using PracticeServer.Modules.Guilds;
using PracticeServer.Players;

namespace PracticeServer.Modules.Chats;

/// <summary>The world chat and the profiles that it leads to.</summary>
public class ChatModule(GameSettingContext settings, PlayerBook players, GuildBook guilds, Residents residents) : Module
{
    private readonly Dictionary<uint, WorldChannel> _channels = [];
    /// <summary>
    /// When each player last had a message accepted, for the pause between messages.
    /// </summary>
    private readonly Dictionary<Guid, DateTime> _lastSends = [];

    public M2C_SendWorldChat Send(C2M_SendWorldChat request, Player player)
    {
        var reply = new M2C_SendWorldChat { TempChatKey = request.TempChatKey };
        reply.Result = settings.ProtocolCheack(request, player.Character.SilentTime, player.Now);
        // A player without an entry gets the default date, so the first message passes the pause.
        if (reply.Result == SendWorldChatErrorResult.Success && player.Now - _lastSends.GetValueOrDefault(player.Id) < settings.SysVal.Chat.SendChatInterval)
            reply.Result = SendWorldChatErrorResult.TryLayter;
        if (reply.Result != SendWorldChatErrorResult.Success)
            return reply;
        // Noted only for accepted messages, so a refused try does not lengthen the wait.
        _lastSends[player.Id] = player.Now;
        // The reply returns the key of the player's own message beside the client's TempChatKey.
        // The line from the residents is added second and so gets a higher key; it reaches clients
        // by push.
        reply.ChatKey = Say(player, player, request.WorldChannelId, request.ContentType, Mask(settings, request.ContentType, request.Message)).Key;
        Say(player, residents.Talker, request.WorldChannelId, CHAT_CONTENT_TYPE.TEXT, residents.NextLine);
        return reply;
    }

    public M2C_CheckWorldChat Check(C2M_CheckWorldChat request, Player player)
    {
        var known = (request.HaveChatKeys ?? []).ToHashSet();
        // The latest messages are cut off first and the known ones removed after. With a limit of
        // 20 and 5 of those known, 15 are sent, and older gaps are not filled.
        WorldChatData[] missing = [.. GetChannel(player.WorldChannel).Chats.TakeLast(settings.SysVal.Chat.ChatMaxUpdateCount).Where(chat => !known.Contains(chat.Key))];
        return new()
        {
            UpdateChats = missing,
            ChatCharacters = [.. missing.Select(chat => chat.Sender).Distinct().Select(players.Find).OfType<Player>().Select(sender => sender.ToChatCharacter())],
        };
    }

    public M2C_SendChangeWorldChannel ChangeChannel(C2M_SendChangeWorldChannel request, Player player)
    {
        // A number outside the range changes nothing, and the reply then names the channel the
        // player is still on.
        if (request.WorldChannelId >= 1 && request.WorldChannelId <= settings.SysVal.Chat.ChatChannelMaxCount)
            player.WorldChannel = request.WorldChannelId;
        return new() { WorldChannelId = player.WorldChannel };
    }

    /// <summary>
    /// A target without a guild still succeeds, with GuildData left null.
    /// </summary>
    public M2C_GetAccountInfo GetProfile(C2M_GetAccountInfo request, Player player) => players.Find(request.TargetCharacterId) is { } target
        ? new()
        {
            Result = GetAccountInfoResult.Success,
            CharacterData = target.Character,
            GuildData = guilds.FindOwn(target) is { } guild ? guilds.ViewFromOutside(guild) : null,
            TotalPower = target.GetTotalPower(settings),
            StageDatas = [.. target.Stages.GetAll()],
        }
        : new() { Result = GetAccountInfoResult.TargetIdError };

    /// <summary>What is said without the words that are not shown; stickers go by their names.</summary>
    internal static string Mask(GameSettingContext settings, CHAT_CONTENT_TYPE type, string text)
    {
        if (type == CHAT_CONTENT_TYPE.TEXT)
            settings.ReplaceFilterWord(ref text);
        return text;
    }

    /// <summary>Everyone on the channel hears it, the sender too.</summary>
    private WorldChatData Say(Player player, Player sender, uint channel, CHAT_CONTENT_TYPE type, string content)
    {
        var chat = GetChannel(channel).Add(sender.Id, type, content, player.Now);
        var push = new M2C_UpdateWorldChat { UpdateChat = chat, ChatCharacter = sender.ToChatCharacter() };
        // Listeners are chosen by the channel they are on, and all get the same push object. The
        // pushes wait in the acting player's Changes, also when a resident is the sender.
        player.Changes.Pushes.AddRange(players.All.Where(listener => listener.WorldChannel == channel).Select(listener => (listener, (ProtocolBase)push)));
        return chat;
    }

    private WorldChannel GetChannel(uint id)
    {
        // A channel comes into being when first read or written, so an unused one simply has no
        // messages.
        if (!_channels.TryGetValue(id, out var channel))
            _channels[id] = channel = new();
        return channel;
    }
}
