/*
 * Fills one row of the board from a post, as text or as a sticker. SetData sets every part for
 * both kinds, so a row that showed a sticker before can take a text and the other way round.
 */
using ChatSpace;
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>A post of words or a sticker, beside its author's picture.</summary>
public sealed class MsgObj : GameComponent
{
    /// <summary>
    /// MessagePage.HeightOf gives the list these same two heights, so both the box and the space
    /// reserved for it follow from here.
    /// </summary>
    public const float TextHeight = 100;
    public const float StickerHeight = 189;

    [Wired] private MemberPic Head = null!;
    [Wired("Head")] private Button BlockBtn = null!;
    [Wired] private Text Talker = null!;
    [Wired] private Text Position = null!;
    [Wired] private Text SendTime = null!;
    [Wired] private SceneObject TalkArea = null!;
    [Wired] private Text Content = null!;
    [Wired] private Image ChatPic = null!;

    public Action<GuildMsgMasterData>? OnClickHeroPic { get; set; }

    public void SetData(GuildMsgMasterData post)
    {
        var isSticker = post.m_MsgType == (byte)GuildMsgMasterData.MsgType.MsgPic;
        Box.Size = Box.Size with { Y = isSticker ? StickerHeight : TextHeight };
        Head.SetData(post.CharacterId, post.mainHeroSettingId, post.Level);
        // Assigned, not added, so a row filled again reports only its present post.
        BlockBtn.Clicked = () => OnClickHeroPic?.Invoke(post);
        Talker.Content = post.Name;
        Position.Content = post.GetMemberType().GetString(Settings);
        SendTime.Content = ChatTime.Write(post.CreateTime, Service<ServerTimeManager>().ServerTime);
        TalkArea.Active = !isSticker;
        Content.Content = isSticker ? "" : post.Msg;
        // For a sticker the post's text names the picture, which is why it isn't shown as words.
        ChatPic.Load(isSticker ? ChatSelectChatPic.PathOf(post.Msg) : null);
    }
}
