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

    public Action<CHAT_CONTENT_TYPE, string>? OnSend { get; set; }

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
        ChatSelectChatPic.OnClickChatPicObj = sticker =>
        {
            if (Send(CHAT_CONTENT_TYPE.PIC, sticker))
                CloseStickers();
        };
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
        if (InputChat.Text.Length > 0 && Send(CHAT_CONTENT_TYPE.TEXT, InputChat.Text))
            InputChat.Text = "";
    }

    private bool Send(CHAT_CONTENT_TYPE type, string content)
    {
        if (Clock.RealTime < _nextSend)
        {
            SimpleTipObj.Create(Settings.GetString(SharedStrings.TooSoon));
            return false;
        }

        _nextSend = Clock.RealTime + Settings.SysVal.Chat.SendChatInterval.TotalSeconds;
        OnSend?.Invoke(type, content);
        return true;
    }
}
