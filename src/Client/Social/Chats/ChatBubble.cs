/*
 * Draws one chat message in the form its type calls for. SetData looks up the sender, then
 * switches the text area, the picture and the apply button separately, setting each on every call
 * so that a bubble used again keeps nothing of its last message.
 */
using Assets.Modules.Characters;
using GameCore;
using GameCore.ChatsGameCore;
using Vyr.Engine;

namespace ChatSpace;

/// <summary>Half of a message's cell: words, a sticker or an invitation, beside the sender's picture.</summary>
public sealed class ChatBubble : GameComponent
{
    private const uint InvitationString = 532;
    private const uint OwnInvitationString = 534;

    [Wired] private ChatHead Head = null!;
    [Wired] private Text Talker = null!;
    [Wired] private Text SendTime = null!;
    [Wired] private SceneObject TalkArea = null!;
    [Wired] private Text Content = null!;
    [Wired] private Image ChatPic = null!;
    [Wired] private Button GuildApplyBtn = null!;

    /// <summary>Gets the sender and the picture that was tapped.</summary>
    public Action<Guid, SceneObject>? OnClickHeroPic { get; set; }

    /// <summary>
    /// Must be set before SetData, which hides the apply button when there is no handler.
    /// </summary>
    public Action<Guid>? OnClickGuildApply { get; set; }

    /// <param name="isOwn">Whether the player wrote it.</param>
    public void SetData(ChatMessage message, bool isOwn)
    {
        var sender = ChatPeople.Find(message.Sender);
        Head.SetData(sender);
        Head.Clicked = () => OnClickHeroPic?.Invoke(message.Sender, Head.Object);
        Talker.Content = sender?.Name ?? "";
        SendTime.Content = ChatTime.Write(message.Time, Service<ServerTimeManager>().ServerTime);
        // Every type other than TEXT and PIC is worded as an invitation, with separate words for
        // the player's own. The own case must stand before the last arm, which would otherwise
        // take it.
        Content.Content = message.Type switch
        {
            CHAT_CONTENT_TYPE.TEXT => message.Content,
            CHAT_CONTENT_TYPE.PIC => "",
            _ when isOwn => Settings.GetString(OwnInvitationString),
            _ => Settings.Strings.Format(InvitationString, sender?.Name ?? ""),
        };
        TalkArea.Active = message.Type != CHAT_CONTENT_TYPE.PIC;
        ChatPic.Load(message.Type == CHAT_CONTENT_TYPE.PIC ? ChatSelectChatPic.PathOf(message.Content) : null);
        // The button shows only on a guild recruitment written by somebody else, and only if a
        // handler is there to take the press.
        GuildApplyBtn.Object.Active = message.Type == CHAT_CONTENT_TYPE.GUILD_RECRUIT && !isOwn && OnClickGuildApply != null;
        GuildApplyBtn.Clicked = () => OnClickGuildApply?.Invoke(message.Sender);
    }
}
