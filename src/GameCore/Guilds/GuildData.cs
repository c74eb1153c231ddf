using Norv.Network.Protocols;

namespace GameCore.GuildsGameCore;

/// <summary>A guild with everything its members see.</summary>
public partial class GuildData : ProtocolBase
{
    public Guid GID;
    public string Name = "";

    /// <summary>What each rank may do; see <see cref="TransAuthor(string?)"/>.</summary>
    public string Author = "";

    /// <summary><see cref="GUILD_FLAG"/> bits.</summary>
    public uint Flag;

    public string pAnnounce = "";
    public string Recruit = "";
    public DateTime CreateTime;
    public GuildMemberData? Leader = new();

    /// <summary>Applicants are among them, as members of type <see cref="MemberType.Joiner"/>.</summary>
    public GuildMemberData[] GuildMembers = [];

    public GuildMsgMasterData[] GuildMsgMasters = [];
    public GuildRequestData[] GuildRequests = [];
    public GuildWarStageData[] GuildWarStages = [];

    /// <summary>Whether the player who receives this record belongs to the guild.</summary>
    public bool IsPlayerMember;

    public int MemberCnt;
    public int MaxMemberCnt;

    /// <summary>The ticks of the newest post.</summary>
    public long LastMasterMsg;

    public GuildData()
    {
    }

    /// <summary>Leaves out the message board and the requests, which travel on their own.</summary>
    public GuildData(GuildData other)
    {
        GID = other.GID;
        Name = other.Name;
        Author = other.Author;
        Flag = other.Flag;
        pAnnounce = other.pAnnounce;
        Recruit = other.Recruit;
        CreateTime = other.CreateTime;
        Leader = other.Leader;
        GuildMembers = other.GuildMembers;
        GuildWarStages = other.GuildWarStages;
        IsPlayerMember = other.IsPlayerMember;
        MemberCnt = other.MemberCnt;
        MaxMemberCnt = other.MaxMemberCnt;
        LastMasterMsg = other.LastMasterMsg;
    }

    [Flags]
    public enum GUILD_FLAG : uint
    {
        NONE = 0,

        /// <summary>Applicants join without approval.</summary>
        FREE_JOIN = 2,

        FULL = uint.MaxValue,
    }

    [Flags]
    public enum AUTHOR_FLAG : uint
    {
        NONE = 0,
        APPLY_JOINER = 2,
        KICK_MEMBER = 4,
        EDIT_ANNOUNCE = 8,
        ASSIGN_MEMBER = 16,
        LEVEL_UP_TECH = 32,
        GUILD_FREE_JOIN = 64,
        ACCEPT_GUILD_QUEST = 128,
        DELETE_MSG = 256,
        CREATE_MSG = 512,
        EDIT_RECRUIT = 1024,
        FULL = uint.MaxValue,
    }

    public enum ICON_TYPE : byte
    {
        None = 0,
        Custom = 1,
        Common = 2,
    }
}
