/*
 * Shows one member and gives the buttons that fit who is looking. Open creates the window and
 * hands over to SetData, which calls OfferExit when the member is the player and OfferRanks when
 * the player leads the guild; anybody else just sees the head, name and rank. Both build their
 * buttons through Offer. A click either shows a message and leaves the popup open, or ends in
 * Send, mostly after a question by Confirm, and Send closes the popup.
 */
using Assets.Modules.Guilds;
using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace GuildSpace;

/// <summary>What can be done about a member: by the leader about others, and by everybody about themselves.</summary>
[Window("GUI/Guild/AlertGuildMemberFunc")]
public sealed class AlertGuildMemberFunc : Popup
{
    private const uint LeaveString = 4023;
    private const uint WithdrawString = 4025;
    private const uint DissolveString = 4032;
    private const uint DemoteString = 4034;
    private const uint HandOverString = 4035;
    private const uint KickString = 4036;
    private const uint PromoteString = 4037;
    private const uint AskWithdrawString = 4038;
    private const uint AskDissolveString = 4039;
    private const uint AskLeaveString = 4040;
    private const uint DeputiesString = 4041;
    private const uint AskHandOverString = 4042;
    private const uint HandOverLossString = 4044;
    private const uint DissolveLossString = 4045;
    private const uint AskKickString = 4086;
    private const uint AskDemoteString = 4090;

    [Wired] private MemberPic Head = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text Position = null!;
    [Wired] private Button KickBtn = null!;
    [Wired] private Button PositionBtn = null!;
    [Wired] private Button ExitBtn = null!;
    [Wired] private Button CloseBtn = null!;

    public static void Open(GuildData? guild, GuildMemberData? member, GuildMemberData? self) => WindowHost.Open<AlertGuildMemberFunc>()?.SetData(guild, member, self);

    /// <summary>
    /// Needs both the guild and the member. If either is null it logs which one and leaves the
    /// texts and buttons as they are.
    /// </summary>
    public void SetData(GuildData? guild, GuildMemberData? member, GuildMemberData? self)
    {
        if (guild == null || member == null)
        {
            EngineLog.Error(guild == null ? "guild data is null" : "guild member data is null");
            return;
        }

        Head.SetData(member);
        Name.Content = member.Name;
        Position.Content = member.memberType.GetString(Settings);
        // With a null self the ids differ and the leader test fails, so neither branch runs and no
        // button is offered.
        if (member.CharacterId == self?.CharacterId)
            OfferExit(guild, member);
        else if (self?.IsLeader() == true)
            OfferRanks(guild, member);
    }

    protected override void OnCreated() => CloseBtn.Clicked = Close;

    private void OfferExit(GuildData guild, GuildMemberData self)
    {
        // Leader and member send the same ExitGuild command and differ in the wording alone. An
        // applicant has nothing to leave yet, so that case cancels the application.
        var (caption, question, command) = self.memberType switch
        {
            MemberType.Leader => (DissolveString, AskDissolveString, CmdType.ExitGuild),
            MemberType.Joiner => (WithdrawString, AskWithdrawString, CmdType.CancelJoinGuild),
            _ => (LeaveString, AskLeaveString, CmdType.ExitGuild),
        };
        var loss = self.memberType == MemberType.Leader ? Settings.GetString(DissolveLossString) : "";
        Offer(ExitBtn, caption, () =>
        {
            // Counted at the click, not when the popup opened. Applicants don't count: a leader
            // with one member and three applicants gives 2 and is refused, while a leader with
            // three applicants gives 1 and is asked to confirm.
            if (self.IsLeader() && guild.GuildMembers.Count(member => !member.IsJoiner()) > 1)
                AlertMessage.Create(GuildWnd.LeaderLastString);
            else
                Confirm(Settings.GetString(question), new(command, guild.GID), loss);
        });
    }

    private void OfferRanks(GuildData guild, GuildMemberData member)
    {
        var name = TextMarkup.Escape(member.Name);
        // A deputy gets demotion on the button that otherwise kicks, so kicking is offered only
        // after the demotion. The return below keeps the second pair of offers from overwriting
        // this one.
        if (member.memberType == MemberType.ViceLeader)
        {
            Offer(KickBtn, DemoteString, () => Confirm(Settings.Strings.Format(AskDemoteString, name), About(CmdType.SetMemberType, MemberType.Member)));
            Offer(PositionBtn, HandOverString, () => Confirm(
                Settings.Strings.Format(AskHandOverString, name), About(CmdType.TransLeader), Settings.Strings.Format(HandOverLossString, name)));
            return;
        }

        Offer(KickBtn, KickString, () => Confirm(Settings.Strings.Format(AskKickString, name), About(CmdType.KickGuildMember)));
        Offer(PositionBtn, PromoteString, () =>
        {
            // The limit is checked at the click against the guild's present deputies. When it is
            // reached a tip appears and the popup stays open; otherwise the promotion goes out
            // without a question.
            if (guild.GuildMembers.Count(other => other.memberType == MemberType.ViceLeader) >= GuildDefine.MAX_GUILD_VICELEADER_CNT)
                SimpleTipObj.Create(Settings.Strings.Format(DeputiesString, GuildDefine.MAX_GUILD_VICELEADER_CNT));
            else
                Send(About(CmdType.SetMemberType, MemberType.ViceLeader));
        });

        // The rank matters for SetMemberType; the other commands leave it at its default. The one
        // target is this member.
        GuildCmd About(CmdType type, MemberType rank = default) => new(type, member.GID) { TarGuids1 = [member.CharacterId], TarType = (byte)rank };
    }

    /// <summary>
    /// Switches on just the button it is given, so a button that nobody offers keeps the state it
    /// had. The handler is replaced, not added to.
    /// </summary>
    private static void Offer(Button button, uint caption, Action act)
    {
        button.Object.Active = true;
        (button.Caption, button.Clicked) = (Settings.GetString(caption), act);
    }

    private void Confirm(string question, GuildCmd command, string loss = "") =>
        AlertYesNo.Create(null, question, okFunc: () => Send(command), redText: loss);

    private void Send(GuildCmd command)
    {
        AskAndGoOn<M2C_GuildAction>(() => Service<GuildManager>().SendGuildCmd(command));
        Close();
    }
}
