/*
 * Answers what the guild screens ask of guild records: rank, unread posts, waiting applicants and
 * the way of joining. An applicant is kept among GuildMembers with the type Joiner, so a hit from
 * FindMember does not prove membership; IsJoiner has to tell the two apart.
 */
using GameCore;
using GameCore.GuildsGameCore;

namespace GuildSpace;

/// <summary>How all guild screens read a guild's records.</summary>
public static class GuildExtensions
{
    /// <summary>
    /// Number of the leader's title. GetString adds a rank's distance from Leader, so Leader gives
    /// 4501 and the value after it 4502, as long as Member is not passed.
    /// </summary>
    private const uint LeaderString = 4501;

    public static MemberType GetMemberType(this GuildRequestData request) => (MemberType)request.MemberType;

    public static MemberType GetMemberType(this GuildMsgMasterData post) => (MemberType)post.memberType;

    /// <summary>The name of a rank; applicants have none.</summary>
    public static string GetString(this MemberType type, GameSettingContext settings) =>
        type is >= MemberType.Leader and <= MemberType.Member ? settings.GetString(LeaderString + (uint)(type - MemberType.Leader)) : "";

    /// <summary>Whether an application waits.</summary>
    public static bool HaveJoinMember(this GuildData guild) => guild.GuildMembers.Any(IsJoiner);

    /// <summary>
    /// Own posts never count. The comparison is strict: with lastRead at 500, a post of tick 500 is
    /// read and one of 501 is not.
    /// </summary>
    public static bool NotRead(this GuildMsgMasterData post, Guid readerId, long lastRead) => post.CharacterId != readerId && lastRead < post.CreateTime.Ticks;

    public static bool IsJoiner(this GuildMemberData member) => member.memberType == MemberType.Joiner;

    public static bool IsManagement(this GuildMemberData member) => member.memberType is MemberType.Leader or MemberType.ViceLeader;

    public static bool IsLeader(this GuildMemberData member) => member.memberType == MemberType.Leader;

    public static bool IsFreeJoin(this GuildData guild) => GuildData.hasFlag(guild.Flag, (uint)GuildData.GUILD_FLAG.FREE_JOIN);

    /// <summary>A member or an applicant.</summary>
    public static GuildMemberData? FindMember(this GuildData guild, Guid characterId) => Array.Find(guild.GuildMembers, member => member.CharacterId == characterId);
}
