/*
 * Judges a world or secret chat message and answers with a result code; nothing is sent or changed
 * here. Each kind has three overloads that call one another: the first takes the time from the
 * local clock, the second takes SilentTime from the character, and the last does the checks on
 * bare values, so it needs no character. The order of the checks decides the answer: a text that
 * is too long from a muted player gives ChatLength, not SLient.
 */
using GameCore.CharactersGameCore;
using GameCore.SecretChatGameCore;

namespace GameCore.ChatsGameCore;

/// <summary>What a player may write. The client asks before it sends, the server before it accepts.</summary>
public static class ChatExtensions
{
    /// <summary>
    /// DateTime.Now is local time and DateTime comparisons ignore the kind, so SilentTime has to be
    /// in local time here.
    /// </summary>
    public static SendWorldChatErrorResult ProtocolCheack(this GameSettingContext settings, C2M_SendWorldChat protocol, ICharacterBase character) =>
#pragma warning disable RS0030 // For callers without a clock; the others hand theirs in.
        ProtocolCheack(settings, protocol, character, DateTime.Now);
#pragma warning restore RS0030

    public static SendWorldChatErrorResult ProtocolCheack(
        this GameSettingContext settings, C2M_SendWorldChat protocol, ICharacterBase character, DateTime now) =>
        ProtocolCheack(settings, protocol, character.SilentTime, now);

    /// <param name="silentTime">Until when the player is muted.</param>
    public static SendWorldChatErrorResult ProtocolCheack(
        this GameSettingContext settings, C2M_SendWorldChat protocol, DateTime silentTime, DateTime now)
    {
        // Channels run from 1 to the maximum inclusive: with a maximum of 5, channel 5 passes
        // while 0 and 6 fail. Guild recruitment is a content type that players can't send by this
        // message.
        if (protocol.WorldChannelId == 0 || protocol.WorldChannelId > settings.SysVal.Chat.ChatChannelMaxCount
            || string.IsNullOrEmpty(protocol.Message) || protocol.ContentType == CHAT_CONTENT_TYPE.GUILD_RECRUIT)
        {
            return SendWorldChatErrorResult.Error;
        }
        // Length counts UTF-16 units, so many emoji count as two. A text of exactly the maximum
        // passes.
        if (protocol.Message.Length > settings.SysVal.Chat.TextMaxLength)
            return SendWorldChatErrorResult.ChatLength;
        // The mute ends at silentTime itself, as only an earlier time is refused; a default
        // DateTime mutes nobody.
        return now < silentTime ? SendWorldChatErrorResult.SLient : SendWorldChatErrorResult.Success;
    }

    /// <summary>
    /// Reads the local clock as the world chat overload does, so SilentTime must be local here too.
    /// </summary>
    public static M2C_AddSecretChat.Result ProtocolCheack(this GameSettingContext settings, C2M_AddSecretChat protocol, ICharacterBase character) =>
#pragma warning disable RS0030 // For callers without a clock; the others hand theirs in.
        ProtocolCheack(settings, protocol, character, DateTime.Now);
#pragma warning restore RS0030

    public static M2C_AddSecretChat.Result ProtocolCheack(
        this GameSettingContext settings, C2M_AddSecretChat protocol, ICharacterBase character, DateTime now) =>
        ProtocolCheack(settings, protocol, character.SilentTime, now);

    /// <param name="silentTime">Until when the player is muted.</param>
    public static M2C_AddSecretChat.Result ProtocolCheack(
        this GameSettingContext settings, C2M_AddSecretChat protocol, DateTime silentTime, DateTime now)
    {
        // There is no channel to check for a secret chat. The message must not be null, since its
        // length is read at once.
        if (protocol.Message.Length > settings.SysVal.Chat.TextMaxLength)
            return M2C_AddSecretChat.Result.ChatLength;
        // None is the answer that lets the message through, where the world chat has Success.
        return now < silentTime ? M2C_AddSecretChat.Result.SLient : M2C_AddSecretChat.Result.None;
    }
}
