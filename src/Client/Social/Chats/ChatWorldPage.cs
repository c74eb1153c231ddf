/*
 * Shows the world chat of the player's channel, sends messages to it and lets the player change
 * the channel. Messages and the channel number are read from ChatManager and Character on each
 * update, so nothing is cached here. Talk hands typed text to SendWorldChat, which checks it
 * locally before asking the server. News and channel changes arrive through the listeners set in
 * OnCreated, and ChatWnd learns of new messages through OnUpdateChat.
 */
using Assets.Modules.Characters;
using Assets.Modules.Chats;
using Assets.Modules.SecretChat;
using GameCore;
using GameCore.ChatsGameCore;
using Vyr.Engine;

namespace ChatSpace;

/// <summary>What the world says on the player's channel, without those whom the player has blocked.</summary>
public sealed class ChatWorldPage : GameComponent
{
    private const uint MutedString = 514;
    private const uint UnknownPlayerString = 517;
    private const uint TooLongString = 518;
    private const uint ChannelsString = 519;

    [Wired] private InputField InputChannel = null!;
    [Wired] private SceneObject ChannelArea = null!;

    private readonly Character m_Character = Service<Character>();
    private readonly ChatManager m_ChatManager = Service<ChatManager>();
    private readonly SecretChatManager m_SecretChatManager = Service<SecretChatManager>();

    [Wired] public ChatTalk Talk { get; private set; } = null!;

    /// <summary>A message has come, whether the page is shown or not.</summary>
    public Action? OnUpdateChat { get; set; }

    public void UpdatePage()
    {
        if (!IsRunning)
            return;
        // Read again on each update, so that blocking or unblocking somebody takes effect on
        // messages already received. ChatWnd calls UpdatePage after either.
        var blocked = m_SecretChatManager.GetBlackCharacterIds(m_Character.Id);
        Talk.Show([.. m_ChatManager.GetShowWorldChats.Values.Where(chat => !blocked.Contains(chat.Sender)).Select(ChatMessage.Of)]);
    }

    protected override void OnCreated()
    {
        Talk.OnSend = SendWorldChat;
        // With a single channel there is nothing to choose, so the field is hidden.
        ChannelArea.Active = Settings.SysVal.Chat.ChatChannelMaxCount > 1;
        ShowChannel();
        InputChannel.Ended = SendChangeChannel;
        // Set once on creation rather than each time the page is shown, so that news can be
        // counted on the tab while another page is open.
        Listen(m_ChatManager.ReceiveUpdateWorldChat, RecvUpdateChat);
        Listen(m_ChatManager.ReceiveCheckWorldChat, RecvCheckWorldChat);
        Listen(m_ChatManager.ReceiveChangeWorldChannel, RecvChangeWorldChannel);
    }

    private bool SendWorldChat(CHAT_CONTENT_TYPE type, string message, Action arrived)
    {
        // The request carries the channel in use at this moment, and the same object is first
        // checked and then sent.
        var request = new C2M_SendWorldChat { WorldChannelId = m_Character.UseWorldChannelId, ContentType = type, Message = message };
        // The local check yields the same result type as the server's answer, which lets
        // ChatErrorResult word refusals from both.
        var result = Settings.ProtocolCheack(request, m_Character);
        // False when Ask returns null, so ChatTalk doesn't start its waiting time for a message
        // that wasn't sent.
        if (result == SendWorldChatErrorResult.Success)
            return Ask<M2C_SendWorldChat>(() => m_ChatManager.SendChat(request), answer => RecvSendChat(answer, arrived), isQuiet: true) != null;
        ChatErrorResult(result);
        arrived();
        return true;
    }

    /// <summary>
    /// Known refusals get a text of their own; any other code is shown by its name, so that it
    /// doesn't pass unnoticed.
    /// </summary>
    private void ChatErrorResult(SendWorldChatErrorResult code) => SimpleTipObj.Create(code switch
    {
        SendWorldChatErrorResult.ChatLength => Settings.GetString(TooLongString),
        SendWorldChatErrorResult.TryLayter => Settings.GetString(SharedStrings.TooSoon),
        SendWorldChatErrorResult.SLient => Settings.GetString(MutedString),
        SendWorldChatErrorResult.SmallCharacterNotExtst => Settings.GetString(UnknownPlayerString),
        _ => $"Error:{code}",
    });

    private void SendChangeChannel(string text)
    {
        // TryParse refuses empty text, letters and negative numbers, and the range does the rest:
        // with 50 channels, "0" and "51" are turned down. The field then returns to the current
        // channel and a tip names the highest one.
        if (uint.TryParse(text, out var channel) && channel >= 1 && channel <= Settings.SysVal.Chat.ChatChannelMaxCount)
        {
            // Typing the current channel again sends nothing.
            if (channel != m_Character.UseWorldChannelId)
                ChangeChannel(channel);
        }
        else
        {
            ShowChannel();
            SimpleTipObj.Create(Settings.Strings.Format(ChannelsString, Settings.SysVal.Chat.ChatChannelMaxCount));
        }
    }

    private void ChangeChannel(uint channel)
    {
        // The field still holds the typed number, so it is set back both when the request can't be
        // sent and when it fails. An answer is handled by RecvChangeWorldChannel.
        if (Ask<M2C_SendChangeWorldChannel>(() => m_ChatManager.SendChangeWorldChannel(channel), failed: ShowChannel, isQuiet: true) == null)
            ShowChannel();
    }

    /// <summary>
    /// Shows the channel that the character really uses, never the typed one, which makes it fit to
    /// undo an entry as well as to confirm it.
    /// </summary>
    private void ShowChannel() => InputChannel.SetSilently($"{m_Character.UseWorldChannelId}");

    private void RecvSendChat(M2C_SendWorldChat answer, Action arrived)
    {
        // Only success calls back and takes the text out of the line. After a refusal by the
        // server it stays there for another try.
        if (answer.Result == SendWorldChatErrorResult.Success)
            arrived();
        else
            ChatErrorResult(answer.Result);
    }

    private void RecvUpdateChat(M2C_UpdateWorldChat update)
    {
        UpdatePage();
        // UpdatePage returns early while the page isn't running, but this call goes out
        // regardless, and ChatWnd decides whether to count the message.
        OnUpdateChat?.Invoke();
    }

    private void RecvCheckWorldChat(M2C_CheckWorldChat news) => UpdatePage();

    private void RecvChangeWorldChannel(M2C_SendChangeWorldChannel answer)
    {
        // Whatever the answer says, the number and the messages are read anew, so the field and
        // the list agree on the channel.
        ShowChannel();
        UpdatePage();
    }
}
