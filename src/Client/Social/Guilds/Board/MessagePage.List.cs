/*
 * Feeds the board's posts to the list view and decides where the list stands after they change.
 * ShowPosts replaces the sorted array, from which the list view then asks count, heights and rows
 * by index. Pulling past the top sends a request for older posts; the answer comes back through
 * ShowPosts, which shifts the offset by the height of what was added above.
 */
using System.Numerics;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using Vyr.Social;
using MsgType = GameCore.GuildsGameCore.GuildMsgMasterData.MsgType;

namespace GuildSpace;

// The rows, where the list stands, and the pull past its top that asks for older posts.
public sealed partial class MessagePage : IListSource
{
    private const float AnnounceHeight = 100;
    /// <summary>
    /// The button to the bottom stays hidden unless the list can scroll further than this.
    /// </summary>
    private const float FarFromEnd = 170;
    private const double PullPause = 5;

    [Wired] private ListView Scroller = null!;
    [Wired] private Button ToBottomBtn = null!;
    [Wired] private Template MsgObjL = null!;
    [Wired] private Template MsgObjR = null!;
    [Wired] private Template MsgAnnounceObj = null!;

    /// <summary>No older posts are asked for before then.</summary>
    private double m_ShowMsgTime;

    private GuildMsgMasterData[] m_MsgMasterDatas = [];

    private DateTime Newest => m_MsgMasterDatas.LastOrDefault()?.CreateTime ?? DateTime.MinValue;

    /// <summary>
    /// One unit of tolerance, so that a rounded offset still counts as the end.
    /// </summary>
    private bool IsAtEnd => Scroller.View.Offset.Y >= Scroller.Hidden - 1;

    int IListSource.GetNumberOfCells(ListView list) => m_MsgMasterDatas.Length;

    float IListSource.GetCellViewSize(ListView list, int index) => HeightOf(m_MsgMasterDatas[index]);

    SceneObject IListSource.GetCellView(ListView list, int index)
    {
        var post = m_MsgMasterDatas[index];
        if (post.m_MsgType == (byte)MsgType.Announce)
        {
            var notice = list.TakeCell<MsgAnnounceObj>(MsgAnnounceObj);
            notice.SetData(post);
            return notice.Object;
        }

        var row = list.TakeCell<MsgObj>(post.CharacterId == Character.Id ? MsgObjR : MsgObjL);
        row.SetData(post);
        return row.Object;
    }

    /// <summary>
    /// Must agree with the height that MsgObj.SetData gives its box, since the list lays out rows
    /// by this value.
    /// </summary>
    private static float HeightOf(GuildMsgMasterData post) => (MsgType)post.m_MsgType switch
    {
        MsgType.MsgPic => MsgObj.StickerHeight,
        MsgType.Announce => AnnounceHeight,
        _ => MsgObj.TextHeight,
    };

    protected override void OnStart()
    {
        Scroller.Source = this;
        Scroller.Reload(1);
        Scroller.View.Scrolled += PullForOlder;
        ToBottomBtn.Clicked = () => Scroller.Reload(1);
    }

    /// <summary>New posts bring the list to its end; older ones come above what the player reads, without moving it.</summary>
    private void ShowPosts(IEnumerable<GuildMsgMasterData> posts)
    {
        // Taken before the array is replaced; afterwards old and new posts could not be told
        // apart.
        var known = m_MsgMasterDatas.Select(post => post.MID).ToHashSet();
        m_MsgMasterDatas = [.. posts.DistinctBy(post => post.MID).OrderBy(post => post.CreateTime)];
        // Height of the posts before the first known one: two texts and a sticker give 100 + 100 +
        // 189 = 389. On an empty board it is 0, so the first filling goes to the end.
        var above = known.Count == 0 ? 0 : m_MsgMasterDatas.TakeWhile(post => !known.Contains(post.MID)).Sum(HeightOf);
        var hasNewer = m_MsgMasterDatas is [.., var last] && !known.Contains(last.MID);
        // What comes to an open board is read.
        if (hasNewer && m_MsgMasterDatas[^1].CharacterId != Character.Id)
            OweReading();
        if (hasNewer && above == 0)
        {
            Scroller.Reload(1);
            return;
        }

        Scroller.Refresh();
        // Comes after Refresh, so that the offset moves within a list that already has the new
        // rows.
        if (above > 0)
            Scroller.View.Offset += new Vector2(0, above);
    }

    private void PullForOlder()
    {
        // Scrolled fires repeatedly during one pull; the time limit lets a single request out per
        // pause.
        if (Scroller.View.VerticalPosition <= 1 || m_NotHaveOldMsg || Clock.RealTime < m_ShowMsgTime)
            return;
        m_ShowMsgTime = Clock.RealTime + PullPause;
        // Asks from the oldest post shown, or from the start of the server's day if there is none.
        var before = m_MsgMasterDatas.FirstOrDefault()?.CreateTime ?? Service<ServerTimeManager>().ServerTime.Date;
        GuildManager.SendGuildCmd(new GuildCmd(GuildCmd.CmdType.GetMsgMaster) { TimeVal = before });
    }
}
