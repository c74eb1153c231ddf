/*
 * Turns the outcomes of guild commands into words and fresh pages. RecvGuildAction stores the
 * manager's current record in GuildInfoPage, then looks the outcome up four times: GetMessage for
 * an alert, GetTip for a tip, Redraws for a repaint, and PageChecks for the choice between the two
 * pages. A last switch serves the few outcomes that need more. Answers to renaming also come
 * through RecvEditGuildName. An outcome entered in none of these places shows nothing of itself.
 */
using GameCore;
using GameCore.GuildsGameCore;
using static GameCore.GuildsGameCore.GuildAction.ActType;
using ActType = GameCore.GuildsGameCore.GuildAction.ActType;
using NameResult = GameCore.GuildsGameCore.W2M_CheckEditGuildName.Result;

namespace GuildSpace;

// What each outcome says, and what it redraws. Pages hear for themselves what is meant for them alone.
public sealed partial class GuildWnd
{
    internal const uint NameEmptyString = 4019;

    internal const uint LeaderLastString = 4153;

    private const uint NameTakenString = 4067;
    private const uint GoneString = 4069;
    private const uint NoRightString = 4071;
    private const uint FullString = 4073;
    private const uint RecruitIllegalString = 4075;
    private const uint NameIllegalString = 4077;
    private const uint FoundedString = 4079;

    /// <summary>
    /// For these the record is drawn again through UpdateGuild, which does nothing without a guild
    /// or while GuildInfoPage is hidden. Some refusals stand here too, such as
    /// SetMemberType_TarNotExist. None of these types is in PageChecks as well.
    /// </summary>
    private static readonly HashSet<ActType> Redraws =
    [
        Query, AgreeJoinGuild_Success, AgreeJoinGuild_BeJoin, RejectJoinGuild_Success,
        KickGuildMember_KickerNotExist, KickGuildMember_TypeError, KickGuildMember_Success, TransLeader_Success,
        SetMemberType_TypeError, SetMemberType_ViceLeaderMax, SetMemberType_TarNotExist, SetMemberType_Success,
        SetGuildAuthor_PlayerNotLeader, SetGuildFlag_Success, EditAnnounce_Success, EditRecruit_Success, EditGuildName_Success,
        DeleteMsgMaster_Success, ReadMsg_Success, SetIcon_Success,
    ];

    /// <summary>After these the player may have a guild, or have none any longer.</summary>
    private static readonly HashSet<ActType> PageChecks =
    [
        ActType.UpdateGuild, GetSelfGuild, WantJoinGuild_AlreadyIsMember, WantJoinGuild_AlreadyHaveGuild, WantJoinGuild_Success, FreeJoin_Success,
        CancelJoinGuild_Success, AgreeJoinGuild_GuildNotExist, RejectJoinGuild_GuildNotExist, RejectJoinGuild_PlayerNotMember, RejectJoinGuild_BeReject,
        KickGuildMember_GuildNotExist, KickGuildMember_PlayerNotMember, KickGuildMember_BeKick, TransLeader_GuildNotExist, SetMemberType_GuildNotExist,
        SetGuildAuthor_GuildNotExist, SetGuildFlag_GuildNotExist, SetGuildFlag_PlayerNotMember,
        ExitGuild_GuildNotExist, ExitGuild_PlayerNotMember, ExitGuild_Success,
        EditAnnounce_GuildNotExist, EditAnnounce_PlayerNotMember, EditRecruit_GuildNotExist, EditRecruit_PlayerNotMember,
    ];

    /// <summary>
    /// Traced for KickGuildMember_BeKick, when the manager no longer holds a guild: SelfGuild
    /// becomes null, GetMessage gives 4152 for the alert, GetTip gives nothing, Redraws does not
    /// contain it, and PageChecks leads to CheckGuild, which exchanges the guild's page for the
    /// other one.
    /// </summary>
    private void RecvGuildAction(GuildAction action)
    {
        var type = action.m_ActType;
        // Also an outcome that redraws nothing may have replaced the record, which the next tab is filled from.
        GuildInfoPage.SelfGuild = GuildManager.GetSelfGuild();
        // Null means no alert. An outcome named neither in GetMessage nor in GetTip passes without
        // words, such as ReadMsg_Success.
        if (GetMessage(type) is { } message)
            AlertMessage.Create(message);
        // GetTip takes the values from CreateMsgMaster_TitleIllegal to CreateMsgMaster_MsgIllegal
        // as one range, so it leans on the order of the enum: a value put between them gets tip
        // 4155 too.
        if (GetTip(type) is { } tip)
            SimpleTipObj.Create(Settings.GetString(tip));
        if (Redraws.Contains(type))
            UpdateGuild();
        // In this set UpdateGuild is written with ActType before it, because the window's own
        // method of that name hides the imported one.
        if (PageChecks.Contains(type))
        {
            // There need not be a guild at this point, for instance after ExitGuild_Success;
            // StartJoinTutorial checks that itself.
            StartJoinTutorial();
            CheckGuild();
        }

        switch (type)
        {
            // Not in PageChecks, which would start the guide at once. Here the guide waits for the
            // alert's button, while the page is chosen right away.
            case CreateGuild_Success:
                AlertMessage.Create(FoundedString, okFunc: StartJoinTutorial);
                CheckGuild();
                break;
            // The player asked to join a guild that is gone, so the list is fetched again.
            case WantJoinGuild_GuildNotExist:
                NotHaveGuildPage.GuildListPage.SendGetGuildList();
                break;
            // The condition holds for both types. With null or empty posts no case applies, and
            // the page and its count stay as they are.
            case CreateMsgMaster_Success or GetMsgMaster_Success when action.GuildMsgMasterDataS is { Length: > 0 } posts:
                GuildInfoPage.AddMsgMaster(posts);
                break;
            case GetMsgMaster_NotHaveMsg:
                GuildInfoPage.SetNotHaveOldMsg();
                break;
        }
    }

    private static uint? GetMessage(ActType type) => type switch
    {
        CreateGuild_NameEmpty => NameEmptyString,
        CreateGuild_NameIllegal => NameIllegalString,
        CreateGuild_NameRepeat => NameTakenString,
        CreateGuild_PlayerNoMoney => 4068,
        NOT_SEARCHED_ANY_GUILD => 4066,
        WantJoinGuild_GuildNotExist => GoneString,
        AgreeJoinGuild_PlayerNotMember => 4074,
        AgreeJoinGuild_GuildMemberCntMax => FullString,
        AgreeJoinGuild_HaveNoAuthor or RejectJoinGuild_HaveNoAuthor or KickGuildMember_HaveNoAuthor or SetGuildFlag_HaveNoAuthor
            or EditAnnounce_HaveNoAuthor or EditRecruit_HaveNoAuthor or CreateMsgMaster_HaveNoAuthor or DeleteMsgMaster_HaveNoAuthor => NoRightString,
        RejectJoinGuild_BeReject => 4151,
        KickGuildMember_BeKick => 4152,
        TransLeader_TargetNotViceLeader => 4072,
        TransLeader_Success => 4063,
        SetGuildFlag_Success => 4064,
        ExitGuild_LeaderShouldExitLast => LeaderLastString,
        EditAnnounce_Announce1Illegal => 4070,
        EditAnnounce_Success => 4062,
        EditRecruit_RecruitIllegal => RecruitIllegalString,
        EditRecruit_Success => 4065,
        EditGuildName_Success => 4078,
        _ => null,
    };

    /// <summary>Lesser refusals, which need no button.</summary>
    private static uint? GetTip(ActType type) => type switch
    {
        CreateGuild_RecruitIllegal => RecruitIllegalString,
        CreateGuild_HaveGuild => 4108,
        WantJoinGuild_JoinCntMax => 4154,
        WantJoinGuild_GuildMemberCntMax => FullString,
        >= CreateMsgMaster_TitleIllegal and <= CreateMsgMaster_MsgIllegal => 4155,
        SendRequest_RequestIsNotFinish => 4156,
        SendRequestItem_NotFindRequest or SendRequestItem_RequestIsFinish or SendRequestItem_PlayerNotMember => 4157,
        SendRequestItem_NotHaveHeroFrag => SharedStrings.NotEnoughFragments,
        CancelJoinGuild_GuildNotExist or CreateMsgMaster_GuildNotExist or SendRequest_GuildNotExist or SendRequestItem_GuildNotExist => GoneString,
        CreateGuild_LevelError or CancelJoinGuild_NotAlreadyIsMember or CancelJoinGuild_NotJoiner or TransLeader_PlayerNotLeader or SetMemberType_PlayerNotLeader
            or CreateMsgMaster_PlayerNotMember or SendRequest_PlayerNotMember or SendRequest_NotFindHeroSetting or SendRequest_NotFindSysValueSetting
            or SendRequestItem_SenderNotMember or SendRequestItem_HeroSettingNotExist or SendRequestItem_GuildCoinSettingNotExist => NoRightString,
        _ => null,
    };

    /// <summary>A name that was taken on is told by an action.</summary>
    private static void RecvEditGuildName(M2C_EditGuildName answer)
    {
        // Success gives null: its words come from EditGuildName_Success in GetMessage.
        uint? message = answer.result switch
        {
            NameResult.NameRepeat => NameTakenString,
            NameResult.NameIllegal => NameIllegalString,
            NameResult.NameIsEmpty => NameEmptyString,
            NameResult.GuildNotExist => GoneString,
            _ => null,
        };
        if (message != null)
            AlertMessage.Create(message.Value);
    }
}
