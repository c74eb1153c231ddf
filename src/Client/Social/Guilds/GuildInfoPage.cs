/*
 * Keeps the own guild's record in SelfGuild and draws from it what the player's rank allows.
 * GuildWnd sets SelfGuild before it activates the page; OnEnabled then opens the member tab and
 * calls UpdateData, which GuildWnd calls again when news comes in. UpdateData hands the record on
 * to the active pages, and the buttons wired in OnCreated lead to Show and ChangePage. Empty drops
 * the record once there is no guild.
 */
using GameCore.GuildsGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Tutorial;
using Vyr.Ui.Tabs;

namespace GuildSpace;

/// <summary>The own guild, also for somebody whose application still waits: its head, its tabs and its doors.</summary>
public sealed partial class GuildInfoPage : GuildWndPage
{
    private const uint BoardStep = 11803;
    private const uint RequestStep = 11805;

    [Wired] private Text GuildName = null!;
    [Wired] private MemberPic LeaderPic = null!;
    [Wired] private SceneObject LeaderArea = null!;
    [Wired] private Text LeaderName = null!;
    [Wired] private Button WithdrawBtn = null!;
    [Wired] private CommonTabBtn MessageTab = null!;
    [Wired] private CommonTabBtn RequestTab = null!;
    [Wired] private Button WaitAcceptBtn = null!;
    [Wired] private SceneObject WaitAcceptAlert = null!;
    [Wired] private Button SetBtn = null!;
    [Wired] private SceneObject SetLock = null!;
    [Wired] private Button ShopBtn = null!;
    [Wired] private Button CloseBtn = null!;
    [Wired] private GuildMemberPage MemberPage = null!;
    [Wired] private JoinerPage JoinerPage = null!;
    [Wired] private GuildSetPage SetPage = null!;
    [Wired] private MessagePage MessagePage = null!;
    [Wired] private GuildRequestPage RequestPage = null!;

    public GuildData? SelfGuild { get; set; }

    public Action? ReturnAction { get; set; }

    /// <summary>Runs when the map of the war is open.</summary>
    public Action? GoToGuildWarAction { get; set; }

    /// <summary>What would go with the window. A post that is being written outlasts a look at the other pages.</summary>
    public IEnumerable<uint> Unsaved => MessagePage.IsWriting ? SetPage.Unsaved.Append(AlertYesNo.UnsavedString) : SetPage.Unsaved;

    /// <summary>
    /// Looked up at each use, so it follows a replaced SelfGuild. It is null without a guild or
    /// without an entry in it; an applicant has an entry too.
    /// </summary>
    private GuildMemberData? SelfMember => SelfGuild?.FindMember(Character.Id);

    /// <summary>Redraws the page and those of its pages that are shown; the requests follow their own answers.</summary>
    public void UpdateData(GuildData? guild)
    {
        // Without a guild or an own entry this method leaves everything as last drawn.
        if (guild?.FindMember(Character.Id) is not { } self)
        {
            EngineLog.Warning(guild == null ? "Self Guild is null" : "self member is null");
            return;
        }

        // Set before the rest, as CountUnread and ChangePage read SelfGuild and not the parameter.
        SelfGuild = guild;
        GuildName.Content = guild.Name;
        LeaderPic.SetData(guild.Leader);
        LeaderName.Content = guild.Leader?.Name ?? "";
        LeaderArea.Active = self.IsJoiner();
        MessageTab.SetLock(self.IsJoiner());
        RequestTab.SetLock(self.IsJoiner());
        CountUnread();
        // Leader and vice leader see both buttons, but SetLock below keeps the settings to the
        // leader: ClickOnSettings reads it and shows a tip instead.
        WaitAcceptBtn.Object.Active = SetBtn.Object.Active = self.IsManagement();
        WaitAcceptAlert.Active = guild.HaveJoinMember();
        SetLock.Active = !self.IsLeader();
        ShopBtn.Object.Active = !self.IsJoiner();

        // A rank can be lost while its page is open.
        if ((JoinerPage.Object.Active && !self.IsManagement()) || (SetPage.Object.Active && !self.IsLeader()))
            ChangePage(NowPage);
        // Active is read only after the rank check above, which may just have exchanged an open
        // page for the tab beneath it.
        if (MemberPage.Object.Active)
            MemberPage.SetData(guild);
        if (JoinerPage.Object.Active)
            JoinerPage.SetData(guild);
        if (SetPage.Object.Active)
            SetPage.SetData(guild, self);
        if (MessagePage.Object.Active)
            MessagePage.SetData(guild);
    }

    public void Empty()
    {
        SelfGuild = null;
        MemberPage.Empty();
        JoinerPage.Empty();
        SetPage.Empty();
        MessagePage.Empty();
    }

    public void AddMsgMaster(GuildMsgMasterData[] posts)
    {
        MessagePage.AddMsgMaster(posts);
        // Counts from SelfGuild and not from the posts handed in, so SelfGuild has to be current;
        // GuildWnd sets it before it calls.
        CountUnread();
    }

    public void SetNotHaveOldMsg() => MessagePage.m_NotHaveOldMsg = true;

    public void SetTutorialEvent(TutorialSetting step)
    {
        if (step.Id is not (BoardStep or RequestStep))
            return;
        if (IsRunning && !MessageTab.IsLock)
            ChangePage(step.Id == BoardStep ? PageType.Message : PageType.Request);
        // The guide goes on even if no page was opened, for instance for an applicant, whose tab
        // is locked.
        TutorialWnd.Instance?.NextGuide();
    }

    protected override void OnCreated()
    {
        TabBox.OnClickTab += ClickOnTab;
        WaitAcceptBtn.Clicked = ClickOnJoiners;
        SetBtn.Clicked = ClickOnSettings;
        BackBtn.Clicked = ClickOnBack;
        // ReturnAction is read at the click and not now, so the window may set it after this
        // method has run.
        CloseBtn.Clicked = () => ReturnAction?.Invoke();
        MemberPage.GoToGuildWarAction = () => GoToGuildWarAction?.Invoke();
        ShopBtn.Clicked = () =>
        {
            if (!Lock)
                ActivityShopWnd.Open(ActivityShopWnd.GuildSet);
        };
        // Applicants have no row in the list of members.
        WithdrawBtn.Clicked = () => AlertGuildMemberFunc.Open(SelfGuild, SelfMember, SelfMember);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Starts on the member tab whatever was open before. With a null SelfGuild, UpdateData
        // only logs a warning.
        ChangePage(PageType.Member);
        UpdateData(SelfGuild);
    }

    /// <summary>
    /// Applicants and players without an entry get 0. Of five posts, one of them own and two others
    /// no newer than ReadMagTime, two are counted. A SelfMember that is not null proves that
    /// SelfGuild is not null either.
    /// </summary>
    private void CountUnread() => MessageTab.SetCount(
        SelfMember is { } self && !self.IsJoiner() ? SelfGuild!.GuildMsgMasters.Count(post => post.NotRead(self.CharacterId, self.ReadMagTime)) : 0);
}
