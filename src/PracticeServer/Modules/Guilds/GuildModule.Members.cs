using GameCore.GuildsGameCore;
using PracticeServer.Players;
using static GameCore.GuildsGameCore.GuildAction;

namespace PracticeServer.Modules.Guilds;

public partial class GuildModule
{
    private GuildAction Apply(GuildData? guild, Player player)
    {
        if (guild == null)
            return Answer(ActType.WantJoinGuild_GuildNotExist);
        if (player.Character.GID != null)
            return Answer(IsMember(guild, player) ? ActType.WantJoinGuild_AlreadyIsMember : ActType.WantJoinGuild_AlreadyHaveGuild);
        if (IsFull(guild))
            return Answer(ActType.WantJoinGuild_GuildMemberCntMax);
        if (guild.GuildMembers.Count(member => member.memberType == MemberType.Joiner) >= GuildDefine.MAX_GUILD_JOINER_CNT)
            return Answer(ActType.WantJoinGuild_JoinCntMax);
        var joinsAtOnce = GuildData.hasFlag(guild.Flag, (uint)GuildData.GUILD_FLAG.FREE_JOIN);
        guilds.Join(guild, player, joinsAtOnce ? MemberType.Member : MemberType.Joiner, player.Now);
        player.Changes.Character = joinsAtOnce;
        return Announce(joinsAtOnce ? ActType.FreeJoin_Success : ActType.WantJoinGuild_Success, guild, player);
    }

    private GuildAction CancelApplication(GuildData? guild, Player player)
    {
        if (guild == null)
            return Answer(ActType.CancelJoinGuild_GuildNotExist);
        if (GuildBook.FindMember(guild, player.Id)?.memberType != MemberType.Joiner)
            return Answer(ActType.CancelJoinGuild_NotJoiner);
        guilds.Leave(guild, player.Id);
        Announce(ActType.CancelJoinGuild_Success, guild, player);
        return new() { m_ActType = ActType.CancelJoinGuild_Success, DelGuildS = [guild.GID] };
    }

    private GuildAction Accept(GuildData? guild, Player player, Guid[] applicants)
    {
        if (guild == null)
            return Answer(ActType.AgreeJoinGuild_GuildNotExist);
        if (!IsMember(guild, player))
            return Answer(ActType.AgreeJoinGuild_PlayerNotMember);
        if (!Has(guild, player, GuildData.AUTHOR_FLAG.APPLY_JOINER))
            return Answer(ActType.AgreeJoinGuild_HaveNoAuthor);
        foreach (var applicant in FindApplicants(guild, applicants))
        {
            if (IsFull(guild))
                return Answer(ActType.AgreeJoinGuild_GuildMemberCntMax, guild, player);
            guilds.Join(guild, applicant, MemberType.Member, player.Now);
            player.Changes.OtherPlayers.Add(applicant);
            Tell(player, applicant, Answer(ActType.AgreeJoinGuild_BeJoin, guild, applicant));
        }
        return Announce(ActType.AgreeJoinGuild_Success, guild, player);
    }

    private GuildAction Reject(GuildData? guild, Player player, Guid[] applicants)
    {
        if (guild == null)
            return Answer(ActType.RejectJoinGuild_GuildNotExist);
        if (!IsMember(guild, player))
            return Answer(ActType.RejectJoinGuild_PlayerNotMember);
        if (!Has(guild, player, GuildData.AUTHOR_FLAG.APPLY_JOINER))
            return Answer(ActType.RejectJoinGuild_HaveNoAuthor);
        foreach (var applicant in FindApplicants(guild, applicants))
        {
            guilds.Leave(guild, applicant.Id);
            Tell(player, applicant, new() { m_ActType = ActType.RejectJoinGuild_BeReject, DelGuildS = [guild.GID] });
        }
        return Announce(ActType.RejectJoinGuild_Success, guild, player);
    }

    private GuildAction Kick(GuildData? guild, Player player, Guid target)
    {
        if (guild == null)
            return Answer(ActType.KickGuildMember_GuildNotExist);
        if (!IsMember(guild, player))
            return Answer(ActType.KickGuildMember_PlayerNotMember);
        if (!Has(guild, player, GuildData.AUTHOR_FLAG.KICK_MEMBER))
            return Answer(ActType.KickGuildMember_HaveNoAuthor);
        if (GuildBook.FindMember(guild, target) is not { } member)
            return Answer(ActType.KickGuildMember_KickerNotExist, guild, player);
        if (!GuildMemberData.CheckKickType(GuildBook.FindMember(guild, player.Id)!.memberType, member.memberType))
            return Answer(ActType.KickGuildMember_TypeError, guild, player);
        guilds.Leave(guild, target);
        if (players.Find(target) is { } kicked)
        {
            player.Changes.OtherPlayers.Add(kicked);
            Tell(player, kicked, new() { m_ActType = ActType.KickGuildMember_BeKick, DelGuildS = [guild.GID] });
        }
        return Announce(ActType.KickGuildMember_Success, guild, player);
    }

    private GuildAction HandOver(GuildData? guild, Player player, Guid target)
    {
        if (guild == null)
            return Answer(ActType.TransLeader_GuildNotExist);
        if (GuildBook.FindMember(guild, player.Id) is not { memberType: MemberType.Leader } leader)
            return Answer(ActType.TransLeader_PlayerNotLeader);
        if (GuildBook.FindMember(guild, target) is not { memberType: MemberType.ViceLeader } next)
            return Answer(ActType.TransLeader_TargetNotViceLeader);
        (leader.memberType, next.memberType) = (MemberType.ViceLeader, MemberType.Leader);
        return Announce(ActType.TransLeader_Success, guild, player);
    }

    private GuildAction SetRank(GuildData? guild, Player player, Guid target, MemberType rank)
    {
        if (guild == null)
            return Answer(ActType.SetMemberType_GuildNotExist);
        if (GuildBook.FindMember(guild, player.Id)?.memberType != MemberType.Leader)
            return Answer(ActType.SetMemberType_PlayerNotLeader);
        if (rank is not (MemberType.ViceLeader or MemberType.Officer or MemberType.Member))
            return Answer(ActType.SetMemberType_TypeError, guild, player);
        if (GuildBook.FindMember(guild, target) is not { } member || member.memberType is MemberType.Joiner or MemberType.Leader)
            return Answer(ActType.SetMemberType_TarNotExist, guild, player);
        if (rank == MemberType.ViceLeader && guild.GuildMembers.Count(other => other.memberType == rank) >= GuildDefine.MAX_GUILD_VICELEADER_CNT)
            return Answer(ActType.SetMemberType_ViceLeaderMax, guild, player);
        member.memberType = rank;
        return Announce(ActType.SetMemberType_Success, guild, player);
    }

    private GuildAction Exit(GuildData? guild, Player player)
    {
        if (guild == null)
            return Answer(ActType.ExitGuild_GuildNotExist);
        if (!IsMember(guild, player))
            return Answer(ActType.ExitGuild_PlayerNotMember);
        if (GuildBook.FindMember(guild, player.Id)!.memberType == MemberType.Leader && GuildBook.GetMembers(guild).Length > 1)
            return Answer(ActType.ExitGuild_LeaderShouldExitLast);
        guilds.Leave(guild, player.Id);
        player.Changes.Character = true;
        Announce(ActType.ExitGuild_Success, guild, player);
        return new() { m_ActType = ActType.ExitGuild_Success, DelGuildS = [guild.GID] };
    }

    private bool IsFull(GuildData guild) => GuildBook.GetMembers(guild).Length >= guilds.MaxMembers;

    private Player[] FindApplicants(GuildData guild, Guid[] ids) =>
    [
        .. ids.Distinct().Where(id => GuildBook.FindMember(guild, id)?.memberType == MemberType.Joiner)
            .Select(players.Find).OfType<Player>(),
    ];
}
