using GameCore.GuildsGameCore;
using PracticeServer.Players;
using static GameCore.GuildsGameCore.GuildAction;

namespace PracticeServer.Modules.Guilds;

public partial class GuildModule
{
    private GuildAction SetFlag(GuildData? guild, Player player, uint flags)
    {
        if (guild == null)
            return Answer(ActType.SetGuildFlag_GuildNotExist);
        if (!IsMember(guild, player))
            return Answer(ActType.SetGuildFlag_PlayerNotMember);
        if (!Has(guild, player, GuildData.AUTHOR_FLAG.GUILD_FREE_JOIN))
            return Answer(ActType.SetGuildFlag_HaveNoAuthor);
        guild.Flag = flags & (uint)GuildData.GUILD_FLAG.FREE_JOIN;
        return Announce(ActType.SetGuildFlag_Success, guild, player);
    }

    private GuildAction EditAnnounce(GuildData? guild, Player player, string text)
    {
        if (guild == null)
            return Answer(ActType.EditAnnounce_GuildNotExist);
        if (!IsMember(guild, player))
            return Answer(ActType.EditAnnounce_PlayerNotMember);
        if (!Has(guild, player, GuildData.AUTHOR_FLAG.EDIT_ANNOUNCE))
            return Answer(ActType.EditAnnounce_HaveNoAuthor);
        if (text.Length > GuildDefine.MAX_GUILD_ANNOUNCE_CHAR || IsIllegal(text))
            return Answer(ActType.EditAnnounce_Announce1Illegal);
        guild.pAnnounce = text;
        return Announce(ActType.EditAnnounce_Success, guild, player);
    }

    private GuildAction EditRecruit(GuildData? guild, Player player, string text)
    {
        if (guild == null)
            return Answer(ActType.EditRecruit_GuildNotExist);
        if (!IsMember(guild, player))
            return Answer(ActType.EditRecruit_PlayerNotMember);
        if (!Has(guild, player, GuildData.AUTHOR_FLAG.EDIT_RECRUIT))
            return Answer(ActType.EditRecruit_HaveNoAuthor);
        if (text.Length > GuildDefine.MAX_GUILD_RECRUIT_CHAR || IsIllegal(text))
            return Answer(ActType.EditRecruit_RecruitIllegal);
        guild.Recruit = text;
        return Announce(ActType.EditRecruit_Success, guild, player);
    }

    private GuildAction Post(GuildData? guild, Player player, GuildCmd command)
    {
        var text = command.StringVal2 ?? "";
        var type = (GuildMsgMasterData.MsgType)command.TarType;
        if (guild == null)
            return Answer(ActType.CreateMsgMaster_GuildNotExist);
        if (!IsMember(guild, player))
            return Answer(ActType.CreateMsgMaster_PlayerNotMember);
        if (type is not (GuildMsgMasterData.MsgType.Text or GuildMsgMasterData.MsgType.MsgPic))
            return Answer(ActType.CreateMsgMaster_MsgTypeError);
        if (text.Length is 0 or > GuildDefine.MAX_GUILD_MSG_CHAR || IsIllegal(text))
            return Answer(ActType.CreateMsgMaster_MsgIllegal);
        var post = new GuildMsgMasterData
        {
            MID = Guid.NewGuid(),
            GID = guild.GID,
            CharacterId = player.Id,
            Level = player.Character.Level,
            m_MsgType = (byte)type,
            CreateTime = player.Now,
            Title = command.StringVal ?? "",
            Msg = text,
            Name = player.Character.Name,
            memberType = (byte)GuildBook.FindMember(guild, player.Id)!.memberType,
            mainHeroSettingId = player.Character.SetHeroSettingId,
        };
        guild.UpdateGuildMsgMaster([post]);
        guild.GuildMsgMasters = [.. guild.GuildMsgMasters.TakeLast(MaxPosts)];
        guild.LastMasterMsg = player.Now.Ticks;
        var action = new GuildAction { m_ActType = ActType.CreateMsgMaster_Success, GID = guild.GID, CharacterId = player.Id, GuildMsgMasterDataS = [post] };
        foreach (var member in GuildBook.GetMembers(guild).Select(member => players.Find(member.CharacterId)).OfType<Player>().Where(member => member != player))
            Tell(player, member, action);
        return action;
    }

    private GuildAction GetPosts(Player player, DateTime before)
    {
        if (player.Character.GID is not { } id || guilds.Find(id) is not { } guild)
            return Answer(ActType.GetMsgMaster_GuildNotExist);
        GuildMsgMasterData[] posts = [.. guild.GuildMsgMasters.Where(post => post.CreateTime < before).TakeLast(GuildDefine.OnceShowMsgCount)];
        return posts.Length == 0
            ? Answer(ActType.GetMsgMaster_NotHaveMsg)
            : new() { m_ActType = ActType.GetMsgMaster_Success, GID = guild.GID, GuildMsgMasterDataS = posts };
    }

    private GuildAction ReadPosts(GuildData? guild, Player player)
    {
        if (guild == null)
            return Answer(ActType.ReadMsg_GuildNotExist);
        if (!IsMember(guild, player))
            return Answer(ActType.ReadMsg_PlayerNotMember);
        var self = GuildBook.FindMember(guild, player.Id)!;
        self.ReadMagTime = guild.LastMasterMsg;
        return new() { m_ActType = ActType.ReadMsg_Success, GID = guild.GID, CharacterId = player.Id, GuildMemberS = [self] };
    }
}
