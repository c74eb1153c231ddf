/*
 * Decides whether a sender may give a guild command. Check looks up the command's rule and tests
 * in a fixed order: does the guild exist, is the sender a member, does the member's type hold the
 * right. The first test that fails picks that command's own refusal. Rights come from Author, one
 * table for all guilds, so a guild's own settings play no part.
 */
using GameCore.GuildsGameCore;
using static GameCore.GuildsGameCore.GuildAction.ActType;
using static GameCore.GuildsGameCore.GuildData.AUTHOR_FLAG;
using ActType = GameCore.GuildsGameCore.GuildAction.ActType;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace PracticeServer.Modules.Guilds;

/// <summary>Who may give which command. A command that isn't listed is for everybody.</summary>
public static class GuildRights
{
    /// <summary>The same in all guilds: the leader may do everything, deputies also decide on applicants, everybody posts.</summary>
    public static readonly string Author = GuildData.TransAuthor(new Dictionary<byte, uint>
    {
        [(byte)MemberType.ViceLeader] = (uint)(APPLY_JOINER | CREATE_MSG),
        [(byte)MemberType.Officer] = (uint)CREATE_MSG,
        [(byte)MemberType.Member] = (uint)CREATE_MSG,
    });

    /// <summary>
    /// An officer who sends KickGuildMember passes the tests for guild and membership, but Author
    /// gives officers only CREATE_MSG, so the answer is KickGuildMember_HaveNoAuthor.
    /// </summary>
    private static readonly Dictionary<CmdType, Rule> Rules = new()
    {
        [CmdType.AgreeJoinGuild] = new(AgreeJoinGuild_GuildNotExist, AgreeJoinGuild_PlayerNotMember, APPLY_JOINER, AgreeJoinGuild_HaveNoAuthor),
        [CmdType.RejectJoinGuild] = new(RejectJoinGuild_GuildNotExist, RejectJoinGuild_PlayerNotMember, APPLY_JOINER, RejectJoinGuild_HaveNoAuthor),
        [CmdType.KickGuildMember] = new(KickGuildMember_GuildNotExist, KickGuildMember_PlayerNotMember, KICK_MEMBER, KickGuildMember_HaveNoAuthor),
        [CmdType.TransLeader] = new(TransLeader_GuildNotExist, TransLeader_PlayerNotLeader, ASSIGN_MEMBER, TransLeader_PlayerNotLeader),
        [CmdType.SetMemberType] = new(SetMemberType_GuildNotExist, SetMemberType_PlayerNotLeader, ASSIGN_MEMBER, SetMemberType_PlayerNotLeader),
        [CmdType.SetGuildAuthor] = new(SetGuildAuthor_GuildNotExist, SetGuildAuthor_PlayerNotLeader, ASSIGN_MEMBER, SetGuildAuthor_PlayerNotLeader),
        [CmdType.SetGuildFlag] = new(SetGuildFlag_GuildNotExist, SetGuildFlag_PlayerNotMember, GUILD_FREE_JOIN, SetGuildFlag_HaveNoAuthor),
        [CmdType.ExitGuild] = new(ExitGuild_GuildNotExist, ExitGuild_PlayerNotMember),
        [CmdType.EditAnnounce] = new(EditAnnounce_GuildNotExist, EditAnnounce_PlayerNotMember, EDIT_ANNOUNCE, EditAnnounce_HaveNoAuthor),
        [CmdType.EditRecruit] = new(EditRecruit_GuildNotExist, EditRecruit_PlayerNotMember, EDIT_RECRUIT, EditRecruit_HaveNoAuthor),
        [CmdType.CreateMsgMaster] = new(CreateMsgMaster_GuildNotExist, CreateMsgMaster_PlayerNotMember, CREATE_MSG, CreateMsgMaster_HaveNoAuthor),
        [CmdType.GetMsgMaster] = new(GetMsgMaster_GuildNotExist, GetMsgMaster_GuildNotExist),
        [CmdType.ReadMsg] = new(ReadMsg_GuildNotExist, ReadMsg_PlayerNotMember),
        [CmdType.SendRequest] = new(SendRequest_GuildNotExist, SendRequest_PlayerNotMember),
        [CmdType.SendRequestItem] = new(SendRequestItem_GuildNotExist, SendRequestItem_SenderNotMember),
        [CmdType.GetHelpRequestCharacters] = new(GetHelpRequestCharacters_PlayerNotMember, GetHelpRequestCharacters_PlayerNotMember),
    };

    /// <summary>The refusal; nothing if the sender may go on. Who passes a listed command is a member of a guild that exists.</summary>
    public static ActType? Check(CmdType command, GuildData? guild, Guid sender)
    {
        // A command without a rule passes even if the guild is null or the sender is a stranger,
        // so its handler can rely on neither.
        if (!Rules.TryGetValue(command, out var rule))
            return null;
        if (guild == null)
            return rule.NoGuild;
        // Applicants stand in the same list as members, so being found isn't enough: a Joiner is
        // refused like a stranger.
        if (GuildBook.FindMember(guild, sender) is not { memberType: not MemberType.Joiner } member)
            return rule.NoMember;
        // With NONE, membership is enough. Author has no entry for the leader, so the leader's
        // rights depend on how HasAuthor treats that type.
        return rule.Needs == NONE || GuildData.HasAuthor(Author, member.memberType, rule.Needs) ? null : rule.NoRight;
    }

    /// <summary>
    /// The defaults suit rules that ask for membership only. A rule that sets Needs must set
    /// NoRight too, or its refusal would be None.
    /// </summary>
    private sealed record Rule(ActType NoGuild, ActType NoMember, GuildData.AUTHOR_FLAG Needs = NONE, ActType NoRight = None);
}
