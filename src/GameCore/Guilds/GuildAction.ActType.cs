/*
 * Numbers the outcomes that GuildAction carries as a plain uint and shows as this enum through
 * m_ActType. Names mostly join a command and its result, but success has no common value: it is 12
 * for CreateGuild and 23 for WantJoinGuild. The numbers are independent of GuildCmd.CmdType, where
 * GetGuildList is 2 and not 14, so the two cannot be cast into each other. As the number travels
 * in the message, both ends must agree on it.
 */
namespace GameCore.GuildsGameCore;

public partial class GuildAction
{
    /// <summary>A command and its outcome. The outcomes named Be… go to the member whom a command of another hit.</summary>
    public enum ActType : uint
    {
        /// <summary>
        /// Zero, and so what a GuildAction holds until its type is set.
        /// </summary>
        None = 0,
        Query = 1,
        UpdateGuild = 2,

        /// <summary>
        /// The name comes from StringVal of the command and the recruiting text from StringVal3,
        /// each with its own refusal.
        /// </summary>
        CreateGuild_NameEmpty = 3,
        CreateGuild_NameIllegal = 4,
        CreateGuild_RecruitIllegal = 5,
        CreateGuild_LevelError = 6,
        CreateGuild_HaveGuild = 7,
        CreateGuild_NameRepeat = 8,
        CreateGuild_PlayerNoMoney = 9,
        CreateGuild_IconDataError = 10,
        CreateGuild_IconPreError = 11,
        CreateGuild_Success = 12,

        /// <summary>
        /// The list and info outcomes that follow have no _Success suffix, so a test on the end of
        /// the name would miss them.
        /// </summary>
        NOT_SEARCHED_ANY_GUILD = 13,
        GetGuildList = 14,
        GetGuildListByTargetCharacterId = 15,
        GetSelfGuild = 16,
        GetGuildInfo = 17,

        WantJoinGuild_GuildNotExist = 18,
        WantJoinGuild_AlreadyIsMember = 19,
        WantJoinGuild_AlreadyHaveGuild = 20,
        WantJoinGuild_JoinCntMax = 21,
        WantJoinGuild_GuildMemberCntMax = 22,
        WantJoinGuild_Success = 23,

        /// <summary>
        /// NotJoiner has a code of its own, apart from the membership failure before it.
        /// </summary>
        CancelJoinGuild_GuildNotExist = 24,
        CancelJoinGuild_NotAlreadyIsMember = 25,
        CancelJoinGuild_NotJoiner = 26,
        CancelJoinGuild_Success = 27,

        AgreeJoinGuild_GuildNotExist = 28,
        AgreeJoinGuild_PlayerNotMember = 29,
        AgreeJoinGuild_HaveNoAuthor = 30,
        AgreeJoinGuild_GuildMemberCntMax = 31,
        AgreeJoinGuild_Success = 32,
        /// <summary>
        /// For the applicant; the member who agreed gets AgreeJoinGuild_Success. One command may
        /// name several applicants.
        /// </summary>
        AgreeJoinGuild_BeJoin = 33,

        /// <summary>
        /// CmdType has no FreeJoin, so this outcome cannot be traced to a command by its prefix.
        /// </summary>
        FreeJoin_Success = 34,

        RejectJoinGuild_GuildNotExist = 35,
        RejectJoinGuild_PlayerNotMember = 36,
        RejectJoinGuild_HaveNoAuthor = 37,
        RejectJoinGuild_Success = 38,
        RejectJoinGuild_BeReject = 39,

        KickGuildMember_GuildNotExist = 40,
        KickGuildMember_PlayerNotMember = 41,
        KickGuildMember_HaveNoAuthor = 42,
        KickGuildMember_KickerNotExist = 43,
        KickGuildMember_TypeError = 44,
        KickGuildMember_Success = 45,
        KickGuildMember_BeKick = 46,

        /// <summary>
        /// Both sides are checked: the sender has to be the leader and the target a vice leader.
        /// </summary>
        TransLeader_GuildNotExist = 47,
        TransLeader_PlayerNotLeader = 48,
        TransLeader_TargetNotViceLeader = 49,
        TransLeader_Success = 50,
        TransLeader_BeTrans = 51,

        /// <summary>
        /// Refuses by rank, with PlayerNotLeader, where other commands have HaveNoAuthor for a
        /// missing permission.
        /// </summary>
        SetMemberType_GuildNotExist = 52,
        SetMemberType_PlayerNotLeader = 53,
        SetMemberType_TypeError = 54,
        SetMemberType_ViceLeaderMax = 55,
        SetMemberType_TarNotExist = 56,
        SetMemberType_Success = 57,
        SetMemberType_BeType = 58,

        /// <summary>
        /// Concerns the permission text in StringVal, the format that GuildData.TransAuthor reads.
        /// </summary>
        SetGuildAuthor_NonModify = 59,
        SetGuildAuthor_TypeError = 60,
        SetGuildAuthor_GuildNotExist = 61,
        SetGuildAuthor_PlayerNotLeader = 62,
        SetGuildAuthor_Success = 63,

        SetGuildFlag_GuildNotExist = 64,
        SetGuildFlag_PlayerNotMember = 65,
        SetGuildFlag_HaveNoAuthor = 66,
        SetGuildFlag_Success = 67,

        /// <summary>
        /// The leader has a refusal of its own here; TransLeader is the command that hands the lead
        /// on.
        /// </summary>
        ExitGuild_GuildNotExist = 68,
        ExitGuild_PlayerNotMember = 69,
        ExitGuild_LeaderShouldExitLast = 70,
        ExitGuild_Success = 71,

        EditAnnounce_GuildNotExist = 72,
        EditAnnounce_PlayerNotMember = 73,
        EditAnnounce_HaveNoAuthor = 74,
        EditAnnounce_Announce1Illegal = 75,
        EditAnnounce_Success = 76,

        EditRecruit_GuildNotExist = 77,
        EditRecruit_PlayerNotMember = 78,
        EditRecruit_HaveNoAuthor = 79,
        EditRecruit_RecruitIllegal = 80,
        EditRecruit_Success = 81,

        EditGuildName_Success = 82,

        /// <summary>
        /// TarType selects the message type, and StringVal2 holds either text or a sticker, hence
        /// separate codes for the type, the picture and the text.
        /// </summary>
        CreateMsgMaster_TitleIllegal = 83,
        CreateMsgMaster_MsgTypeError = 84,
        CreateMsgMaster_PicIdError = 85,
        CreateMsgMaster_PicDataError = 86,
        CreateMsgMaster_MsgIllegal = 87,
        CreateMsgMaster_GuildNotExist = 88,
        CreateMsgMaster_PlayerNotMember = 89,
        CreateMsgMaster_HaveNoAuthor = 90,
        CreateMsgMaster_Success = 91,

        DeleteMsgMaster_GuildNotExist = 92,
        DeleteMsgMaster_PlayerNotMember = 93,
        DeleteMsgMaster_NoMsg = 94,
        DeleteMsgMaster_HaveNoAuthor = 95,
        DeleteMsgMaster_Success = 96,

        GetMsgMaster_GuildNotExist = 97,
        GetMsgMaster_NotHaveMsg = 98,
        GetMsgMaster_Success = 99,

        /// <summary>
        /// NoMsg is about the post named by MID. MaxSlaveIndex is about the reply's Index, which
        /// identifies it only within that post.
        /// </summary>
        CreateMsgSlave_MsgIllegal = 100,
        CreateMsgSlave_GuildNotExist = 101,
        CreateMsgSlave_PlayerNotMember = 102,
        CreateMsgSlave_NoMsg = 103,
        CreateMsgSlave_MaxSlaveIndex = 104,
        CreateMsgSlave_HaveNoAuthor = 105,
        CreateMsgSlave_Success = 106,

        /// <summary>
        /// Two lookups can fail: the post by MID, then the reply by IntVal1.
        /// </summary>
        DeleteMsgSlave_GuildNotExist = 107,
        DeleteMsgSlave_PlayerNotMember = 108,
        DeleteMsgSlave_NoMsg = 109,
        DeleteMsgSlave_NoMsgSlave = 110,
        DeleteMsgSlave_HaveNoAuthor = 111,
        DeleteMsgSlave_Success = 112,

        ReadMsg_GuildNotExist = 113,
        ReadMsg_PlayerNotMember = 114,
        ReadMsg_Success = 115,

        /// <summary>
        /// CmdType has no SetIcon either.
        /// </summary>
        SetIcon_GuildNotExist = 116,
        SetIcon_PlayerNotLeader = 117,
        SetIcon_DataError = 118,
        SetIcon_SizeError = 119,
        SetIcon_PreError = 120,
        SetIcon_Success = 121,

        /// <summary>
        /// This and the next three have a success code only, so they offer no specific failure to
        /// report.
        /// </summary>
        GuildWarFinish_Success = 122,

        LookGuildWarHonor_Success = 123,

        GetGuildWarInfo_Success = 124,

        GetWarRank_Success = 125,

        /// <summary>
        /// RequestIsNotFinish here and RequestIsFinish under SendRequestItem are opposite
        /// conditions with nearly the same name.
        /// </summary>
        SendRequest_GuildNotExist = 126,
        SendRequest_PlayerNotMember = 127,
        SendRequest_RequestIsNotFinish = 128,
        SendRequest_NotFindHeroSetting = 129,
        SendRequest_NotFindSysValueSetting = 130,
        SendRequest_Success = 131,

        /// <summary>
        /// The command names the requester in TarGuids1, so two characters are involved, and two
        /// codes tell whose membership is lacking.
        /// </summary>
        SendRequestItem_GuildNotExist = 132,
        SendRequestItem_PlayerNotMember = 133,
        SendRequestItem_SenderNotMember = 134,
        SendRequestItem_NotFindRequest = 135,
        SendRequestItem_RequestIsFinish = 136,
        SendRequestItem_NotHaveHeroFrag = 137,
        SendRequestItem_HeroSettingNotExist = 138,
        SendRequestItem_GuildCoinSettingNotExist = 139,
        SendRequestItem_Success = 140,

        /// <summary>
        /// Unlike the two groups above, has no code for a missing guild.
        /// </summary>
        GetHelpRequestCharacters_PlayerNotMember = 141,
        GetHelpRequestCharacters_NotFindRequest = 142,
        GetHelpRequestCharacters_Success = 143,
    }
}
