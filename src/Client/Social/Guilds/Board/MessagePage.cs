using System.Collections;
using ChatSpace;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using ActType = GameCore.GuildsGameCore.GuildAction.ActType;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;
using MsgType = GameCore.GuildsGameCore.GuildMsgMasterData.MsgType;

namespace GuildSpace;

/// <summary>The guild's board, the newest post at the bottom. Posts show when they have come back from the server.</summary>
public sealed partial class MessagePage : GuildPart
{
    private const float ListHeight = 340;
    private const float ListHeightOverStickers = 95;

    [Wired(".")] private TweenAlpha TwnA = null!;
    [Wired] private Text Announce = null!;
    [Wired] private InputField InputMsg = null!;
    [Wired] private Button SendBtn = null!;
    [Wired] private Button MsgPicBtn = null!;
    [Wired] private StickerPages SelectMsgPicArea = null!;

    private GuildData? m_GuildData;

    /// <summary>Stays in the field until it is on the board, so that a refusal loses nothing.</summary>
    private string? _sentText;

    private bool _isReadOwed;

    public bool m_NotHaveOldMsg { get; set; }

    /// <summary>There is text in the field that has not been sent, or was refused.</summary>
    public bool IsWriting => InputMsg.Text != "" && InputMsg.Text != _sentText;

    public void SetData(GuildData? guild)
    {
        if (guild == null)
            return;
        if (guild.GID != m_GuildData?.GID)
            Empty();
        m_GuildData = guild;
        Announce.Content = guild.pAnnounce;
        // The record has only the latest posts; older ones that were pulled for stay if they join on to them.
        var latest = guild.GuildMsgMasters;
        var joinsOn = latest.MinBy(post => post.CreateTime) is { } first && m_MsgMasterDatas.Any(post => post.MID == first.MID);
        var older = joinsOn ? m_MsgMasterDatas.TakeWhile(post => latest.All(other => other.MID != post.MID)) : [];
        m_NotHaveOldMsg = latest.Length == 0 || (m_NotHaveOldMsg && joinsOn);
        ShowPosts(older.Concat(latest));
    }

    /// <summary>Takes in new posts, or older ones.</summary>
    public void AddMsgMaster(GuildMsgMasterData[] posts)
    {
        // What the player has written since then stays.
        if (_sentText is { } sent && InputMsg.Text.StartsWith(sent, StringComparison.Ordinal)
            && posts.Any(post => post.CharacterId == Character.Id && post.Msg == sent && post.CreateTime >= Newest))
            (InputMsg.Text, _sentText) = (InputMsg.Text[sent.Length..], null);
        ShowPosts(m_MsgMasterDatas.Concat(posts));
    }

    public void Empty()
    {
        (m_GuildData, m_NotHaveOldMsg, InputMsg.Text, Announce.Content) = (null, false, "", "");
        ShowPosts([]);
    }

    public void OpenSelectMsgPicArea(bool open)
    {
        SelectMsgPicArea.Object.Active = open;
        Scroller.Box.Size = Scroller.Box.Size with { Y = open ? ListHeightOverStickers : ListHeight };
        Scroller.Reload(1);
    }

    public void SetAlpha(float alpha) => TwnA.value = alpha;

    /// <summary>Takes the time of a fade, but leaves the board as it is.</summary>
    public static IEnumerator TweenAlpha(float from, float to, float duration, Action? OnFinish)
    {
        yield return Wait.Seconds(duration);
        OnFinish?.Invoke();
    }

    protected override void OnCreated()
    {
        SendBtn.Clicked = SendText;
        InputMsg.Submitted = _ => SendText();
        Listen(GuildManager.RecvGuildAction, action =>
        {
            if (action.m_ActType is >= ActType.CreateMsgMaster_TitleIllegal and <= ActType.CreateMsgMaster_HaveNoAuthor)
                _sentText = null;
        });
        MsgPicBtn.Clicked = () => OpenSelectMsgPicArea(!SelectMsgPicArea.Object.Active);
        SelectMsgPicArea.Chosen = sticker =>
        {
            Post(MsgType.MsgPic, sticker);
            OpenSelectMsgPicArea(false);
        };
    }

    protected override void OnEnabled() => OweReading();

    private void OweReading() => _isReadOwed = true;

    protected override void OnUpdate()
    {
        ToBottomBtn.Object.Active = Scroller.Hidden > FarFromEnd && !IsAtEnd;
        if (!_isReadOwed || m_GuildData == null)
            return;
        _isReadOwed = false;
        GuildManager.SendGuildCmd(new GuildCmd(CmdType.ReadMsg, m_GuildData.GID));
    }

    private void SendText()
    {
        // What can't go out yet has not been sent.
        if (InputMsg.Text == "" || IsAsking)
            return;
        _sentText = InputMsg.Text;
        Post(MsgType.Text, InputMsg.Text);
    }

    private void Post(MsgType type, string content)
    {
        if (m_GuildData != null)
            Send(new(CmdType.CreateMsgMaster, m_GuildData.GID) { TarType = (byte)type, StringVal2 = content });
    }
}
