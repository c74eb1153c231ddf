/*
 * Handles who belongs to a guild and with what rank: applying, accepting, rejecting, kicking,
 * handing over, ranks and leaving. An applicant is kept among the guild's members with the type
 * Joiner, and a second Join with the type Member takes them in. The methods check for refusals
 * first, then change the guild, and build news last, so that it shows the new state. Changes to
 * another player go through player.Changes.Reach, and GuildNews.Tell brings them the word.
 */
using GameCore.GuildsGameCore;
using PracticeServer.Players;
using static GameCore.GuildsGameCore.GuildAction;

namespace PracticeServer.Modules.Guilds;

public partial class GuildModule
{
    /// <summary>A player applies to one guild at a time.</summary>
    private GuildAction Apply(GuildData? guild, Player player)
    {
        if (guild == null)
            return Answer(ActType.WantJoinGuild_GuildNotExist);
        // FindChosen also finds a guild where the player is still an applicant. Applying twice to
        // the same guild therefore answers AlreadyIsMember, and applying elsewhere meanwhile
        // answers AlreadyHaveGuild.
        if (guilds.FindChosen(player) is { } chosen)
            return news.Show(chosen == guild ? ActType.WantJoinGuild_AlreadyIsMember : ActType.WantJoinGuild_AlreadyHaveGuild, chosen, player);
        if (guilds.IsFull(guild))
            return Answer(ActType.WantJoinGuild_GuildMemberCntMax);
        var joinsAtOnce = GuildBook.IsFreeToJoin(guild);
        // The limit on applicants matters only where somebody must approve them; an open guild
        // takes the player in at once and needs just a free seat.
        if (!joinsAtOnce && GuildBook.GetApplicants(guild).Length >= GuildDefine.MAX_GUILD_JOINER_CNT)
            return Answer(ActType.WantJoinGuild_JoinCntMax);
        guilds.Join(guild, player, joinsAtOnce ? MemberType.Member : MemberType.Joiner, player.Now);
        return news.Announce(joinsAtOnce ? ActType.FreeJoin_Success : ActType.WantJoinGuild_Success, guild, player);
    }

    private GuildAction CancelApplication(GuildData? guild, Player player)
    {
        if (guild == null)
            return Answer(ActType.CancelJoinGuild_GuildNotExist);
        // A full member is refused here and has to use Exit, which has the rules for leaders.
        if (GuildBook.FindMember(guild, player.Id)?.memberType != MemberType.Joiner)
            return Answer(ActType.CancelJoinGuild_NotJoiner);
        guilds.Leave(guild, player);
        news.Redraw(player, guild);
        return GuildNews.Drop(ActType.CancelJoinGuild_Success, guild);
    }

    private GuildAction Accept(GuildData guild, Player player, Guid[] ids)
    {
        // An array made before the loop, so the joins below can't disturb it.
        var applicants = FindApplicants(guild, ids);
        if (applicants.Length == 0)
            return news.Show(ActType.AgreeJoinGuild_PlayerNotMember, guild, player);
        foreach (var applicant in applicants)
        {
            // Asked again for each applicant, because every Join takes a seat. With two seats left
            // and three applicants, two get in and the third ends the loop with the refusal; the
            // two stay members.
            if (guilds.IsFull(guild))
            {
                // Those before are in, which the refusal doesn't show.
                news.Redraw(player, guild);
                return Answer(ActType.AgreeJoinGuild_GuildMemberCntMax);
            }
            player.Changes.Reach(applicant, () => guilds.Join(guild, applicant, MemberType.Member, player.Now));
            // Does nothing unless the applicant is one of the made-up people.
            folk.Greet(guild, applicant, player.Now);
            GuildNews.Tell(player, applicant, news.Show(ActType.AgreeJoinGuild_BeJoin, guild, applicant));
        }
        return news.Announce(ActType.AgreeJoinGuild_Success, guild, player);
    }

    private GuildAction Reject(GuildData guild, Player player, Guid[] ids)
    {
        // Ids that belong to no applicant are passed over, so the answer is a success even if
        // nobody was left to reject.
        foreach (var applicant in FindApplicants(guild, ids))
            SendAway(guild, player, applicant, ActType.RejectJoinGuild_BeReject);
        return news.Announce(ActType.RejectJoinGuild_Success, guild, player);
    }

    private GuildAction Kick(GuildData guild, Player player, Guid target)
    {
        // Both are needed: the member entry for its rank, and the player to carry out the leaving
        // and be told.
        if (GuildBook.FindMember(guild, target) is not { } member || players.Find(target) is not { } kicked)
            return news.Show(ActType.KickGuildMember_KickerNotExist, guild, player);
        if (!GuildMemberData.CheckKickType(GuildBook.FindMember(guild, player.Id)!.memberType, member.memberType))
            return news.Show(ActType.KickGuildMember_TypeError, guild, player);
        SendAway(guild, player, kicked, ActType.KickGuildMember_BeKick);
        return news.Announce(ActType.KickGuildMember_Success, guild, player);
    }

    private GuildAction HandOver(GuildData guild, Player player, Guid target)
    {
        // The two swap ranks in one assignment, so there is still one leader and the number of
        // vice leaders stays the same. That is why MAX_GUILD_VICELEADER_CNT needs no check here.
        if (GuildBook.FindMember(guild, target) is not { memberType: MemberType.ViceLeader } next)
            return Answer(ActType.TransLeader_TargetNotViceLeader);
        (GuildBook.FindMember(guild, player.Id)!.memberType, next.memberType) = (MemberType.ViceLeader, MemberType.Leader);
        TellOfRank(guild, player, target, ActType.TransLeader_BeTrans);
        return news.Announce(ActType.TransLeader_Success, guild, player);
    }

    private GuildAction SetRank(GuildData guild, Player player, Guid target, MemberType rank)
    {
        // The rank is cast from a number in the command, so undefined values end here too. Leader
        // is left out because HandOver must step the old leader down in the same move.
        if (rank is not (MemberType.ViceLeader or MemberType.Officer or MemberType.Member))
            return news.Show(ActType.SetMemberType_TypeError, guild, player);
        // Joiners are left out, or setting a rank would let them in without the check for a full
        // guild in Accept.
        if (GuildBook.FindMember(guild, target) is not { memberType: not (MemberType.Joiner or MemberType.Leader) } member)
            return news.Show(ActType.SetMemberType_TarNotExist, guild, player);
        // Counted before the change, so the count may reach the limit but not pass it. Lowering a
        // rank skips this.
        if (rank == MemberType.ViceLeader && guild.GuildMembers.Count(other => other.memberType == rank) >= GuildDefine.MAX_GUILD_VICELEADER_CNT)
            return news.Show(ActType.SetMemberType_ViceLeaderMax, guild, player);
        member.memberType = rank;
        TellOfRank(guild, player, target, ActType.SetMemberType_BeType);
        return news.Announce(ActType.SetMemberType_Success, guild, player);
    }

    private GuildAction Exit(GuildData guild, Player player)
    {
        if (GuildBook.FindMember(guild, player.Id)!.memberType == MemberType.Leader)
        {
            // A leader can go only as the last member. Applicants don't hold them back, but are
            // sent away first, or their applications would stay with a guild that has nobody to
            // answer.
            if (GuildBook.GetMembers(guild).Length > 1)
                return Answer(ActType.ExitGuild_LeaderShouldExitLast);
            foreach (var applicant in guilds.GetPlayers(GuildBook.GetApplicants(guild)))
                SendAway(guild, player, applicant, ActType.RejectJoinGuild_BeReject);
        }
        guilds.Leave(guild, player);
        news.Redraw(player, guild);
        return GuildNews.Drop(ActType.ExitGuild_Success, guild);
    }

    private void SendAway(GuildData guild, Player player, Player target, ActType type)
    {
        // Leave comes before Tell, so the target is already out when the word reaches them. The
        // type tells them whether they were rejected or kicked.
        player.Changes.Reach(target, () => guilds.Leave(guild, target));
        GuildNews.Tell(player, target, GuildNews.Drop(type, guild));
    }

    private void TellOfRank(GuildData guild, Player player, Guid target, ActType type)
    {
        // Call this after the rank is changed, since Show runs here. If no player is found, the
        // new rank stands and nobody is told.
        if (players.Find(target) is { } receiver)
            GuildNews.Tell(player, receiver, news.Show(type, guild, receiver));
    }

    /// <summary>
    /// From the ids A, A, B and C, where A applies, B is a member and C is unknown, A remains,
    /// once. Without the check for Joiner, Reject could throw out a full member.
    /// </summary>
    private Player[] FindApplicants(GuildData guild, Guid[] ids) =>
        guilds.GetPlayers(ids.Distinct().Select(id => GuildBook.FindMember(guild, id)).OfType<GuildMemberData>().Where(member => member.memberType == MemberType.Joiner));
}
