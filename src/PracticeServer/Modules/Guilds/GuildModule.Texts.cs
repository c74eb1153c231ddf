/*
 * Handles what a guild says and shows: its open door, notice, recruiting text and message board.
 * Texts are measured with GuildBook.IsFit before anything is stored, and a refusal leaves the
 * guild as it was. Posts are stored oldest first, which GetPosts needs to page backwards.
 */
using GameCore.GuildsGameCore;
using PracticeServer.Players;
using static GameCore.GuildsGameCore.GuildAction;

namespace PracticeServer.Modules.Guilds;

public partial class GuildModule
{
    private GuildAction SetFlag(GuildData guild, Player player, uint flags)
    {
        var before = guild.Flag;
        // Bits other than FREE_JOIN are dropped, whatever the command sends.
        guild.Flag = flags & (uint)GuildData.GUILD_FLAG.FREE_JOIN;
        // Sending the same flag again must not call Notice, or each repeat could bring up to two
        // more made-up players.
        if (guild.Flag != before)
            folk.Notice(guild, player);
        return news.Announce(ActType.SetGuildFlag_Success, guild, player);
    }

    /// <summary>The notice also goes onto the board, where those who come later find it.</summary>
    private GuildAction EditAnnounce(GuildData guild, Player player, string text)
    {
        if (!guilds.IsFit(text, GuildDefine.MAX_GUILD_ANNOUNCE_CHAR))
            return Answer(ActType.EditAnnounce_Announce1Illegal);
        guild.pAnnounce = text;
        // An empty text clears the notice but leaves no empty post on the board.
        if (text.Length > 0)
            GuildBook.Post(guild, player, GuildMsgMasterData.MsgType.Announce, text, player.Now);
        return news.Announce(ActType.EditAnnounce_Success, guild, player);
    }

    private GuildAction EditRecruit(GuildData guild, Player player, string text)
    {
        if (!guilds.IsFit(text, GuildDefine.MAX_GUILD_RECRUIT_CHAR))
            return Answer(ActType.EditRecruit_RecruitIllegal);
        guild.Recruit = text;
        return news.Announce(ActType.EditRecruit_Success, guild, player);
    }

    /// <summary>No window shows a post's title, so none is kept.</summary>
    private GuildAction Post(GuildData guild, Player player, GuildMsgMasterData.MsgType type, string text)
    {
        // Announce is refused here, so notices reach the board through EditAnnounce.
        if (type is not (GuildMsgMasterData.MsgType.Text or GuildMsgMasterData.MsgType.MsgPic))
            return Answer(ActType.CreateMsgMaster_MsgTypeError);
        if (text.Length == 0 || !guilds.IsFit(text, GuildDefine.MAX_GUILD_MSG_CHAR))
            return Answer(ActType.CreateMsgMaster_MsgIllegal);
        var action = GuildNews.Posted(GuildBook.Post(guild, player, type, text, player.Now));
        // Everyone gets the same action as the sender, so it must not be changed per member.
        news.TellMembers(player, guild, player, _ => action);
        return action;
    }

    private static GuildAction GetPosts(GuildData guild, DateTime before)
    {
        // With posts at 1, 2, 3 and 4 and two to a page, before 4 gives 2 and 3, before 2 gives 1,
        // and before 1 gives NotHaveMsg. The caller passes the time of the oldest post it has.
        GuildMsgMasterData[] posts = [.. guild.GuildMsgMasters.Where(post => post.CreateTime < before).TakeLast(GuildDefine.OnceShowMsgCount)];
        return posts.Length == 0
            ? Answer(ActType.GetMsgMaster_NotHaveMsg)
            : new() { m_ActType = ActType.GetMsgMaster_Success, GID = guild.GID, GuildMsgMasterDataS = posts };
    }

    private static GuildAction ReadPosts(GuildData guild, Player player)
    {
        var self = GuildBook.FindMember(guild, player.Id)!;
        // Taken from the guild and not from the clock, so it matches the board's own time.
        self.ReadMagTime = guild.LastMasterMsg;
        return new() { m_ActType = ActType.ReadMsg_Success, GID = guild.GID, CharacterId = player.Id, GuildMemberS = [self] };
    }
}
