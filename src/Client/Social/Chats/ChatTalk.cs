using System.Numerics;
using GameCore;
using GameCore.ChatsGameCore;
using Vyr.Engine;

namespace ChatSpace;

/// <summary>Messages, the newest at the end, and the line to write another one. The world chat and private talks share it.</summary>
public sealed class ChatTalk : GameComponent, IListSource
{
    [Wired] private SceneObject Messages = null!;
    [Wired] private ListView ScrollerView = null!;
    [Wired] private Button ToBottomBtn = null!;
    [Wired] private InputField InputChat = null!;
    [Wired] private Button SendBtn = null!;
    [Wired] private Button ChatPicBtn = null!;
    [Wired] private ChatSelectChatPic ChatSelectChatPic = null!;

    private List<ChatMessage> ShowDatas = [];
    private double _nextSend;

    /// <summary>
    /// Sends a message, and calls back once it has arrived. Until then its text stays in the line, so that nothing is lost. False
    /// while another one is on its way.
    /// </summary>
    public Func<CHAT_CONTENT_TYPE, string, Action, bool>? OnSend { get; set; }

    public Action<Guid, SceneObject>? OnClickHeroPic { get; set; }

    public Action<Guid>? OnClickGuildApply { get; set; }

    public void Show(List<ChatMessage> messages)
    {
        ShowDatas = messages;
        ScrollerView.Source ??= this;
        ScrollerView.Reload(1);
    }

    public void DropDraft() => InputChat.Text = "";

    public void CloseStickers() => OpenSelectChatPicArea(false);

    int IListSource.GetNumberOfCells(ListView list) => ShowDatas.Count;

    float IListSource.GetCellViewSize(ListView list, int index) => ShowDatas[index].Type switch
    {
        CHAT_CONTENT_TYPE.PIC => 170,
        CHAT_CONTENT_TYPE.GUILD_RECRUIT => 160,
        _ => 112,
    };

    SceneObject IListSource.GetCellView(ListView list, int index)
    {
        var cell = list.TakeCell<ChatShowObj>();
        cell.SetData(ShowDatas[index], OnClickHeroPic, OnClickGuildApply);
        return cell.Object;
    }

    protected override void OnCreated()
    {
        ToBottomBtn.Clicked = () => ScrollerView.Reload(1);
        SendBtn.Clicked = SendText;
        InputChat.Limit = (int)Settings.SysVal.Chat.TextMaxLength;
        InputChat.Submitted = _ => SendText();
        ChatPicBtn.Clicked = () => OpenSelectChatPicArea(!ChatSelectChatPic.IsShow);
        ChatSelectChatPic.OnClickChatPicObj = sticker => Send(CHAT_CONTENT_TYPE.PIC, sticker, CloseStickers);
        ChatSelectChatPic.Show(false);
    }

    protected override void OnUpdate() => ToBottomBtn.Object.Active = ScrollerView.Hidden > 0 && ScrollerView.Share < 0.99f;

    /// <summary>The messages make room for the stickers, so that the newest stays in sight.</summary>
    private void OpenSelectChatPicArea(bool open)
    {
        if (open == ChatSelectChatPic.IsShow)
            return;
        ChatSelectChatPic.Show(open);
        Messages.Box!.OffsetMin += Vector2.UnitY * ChatSelectChatPic.Object.Box!.Size.Y * (open ? 1 : -1);
        Arranging.Now();
        ScrollerView.Reload(1);
    }

    private void SendText()
    {
        var text = InputChat.Text;
        if (text.Length > 0)
            Send(CHAT_CONTENT_TYPE.TEXT, text, () => TakeOut(text));
    }

    /// <summary>What the player has written since then stays.</summary>
    private void TakeOut(string text)
    {
        if (InputChat.Text.StartsWith(text, StringComparison.Ordinal))
            InputChat.Text = InputChat.Text[text.Length..];
    }

    private void Send(CHAT_CONTENT_TYPE type, string content, Action arrived)
    {
        if (Clock.RealTime >= _nextSend && OnSend?.Invoke(type, content, arrived) == true)
            _nextSend = Clock.RealTime + Settings.SysVal.Chat.SendChatInterval.TotalSeconds;
        // The second half of a double click still finds the text that the first has just sent.
        else if (!Pointer.IsRepeatedClick)
            SimpleTipObj.Create(Settings.GetString(SharedStrings.TooSoon));
    }
}
