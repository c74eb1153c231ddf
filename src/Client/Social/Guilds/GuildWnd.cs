/*
 * Shows one of two pages, by whether GuildManager holds a guild, and hears the answers to guild
 * commands. CheckGuild makes the choice at the start and after outcomes that may change it, while
 * UpdateGuild only redraws the guild's page; both read the record from the manager afresh. Close
 * goes through AskToLeave, then lets the page slide out, and only then closes the window itself.
 */
using Assets.Modules.Characters;
using Assets.Modules.Guilds;
using GameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;

namespace GuildSpace;

/// <summary>The guild's one window: the own guild, or the way to one. What comes of all guild commands is told here.</summary>
[Window("GUI/Guild/GuildWnd")]
public sealed partial class GuildWnd : MapWindow, ITutorialHost
{
    private const uint TitleString = 4020;
    private const uint OpeningStep = 10613;

    [Wired] private NotHaveGuildPage NotHaveGuildPage = null!;
    [Wired] private GuildInfoPage GuildInfoPage = null!;

    private readonly GuildManager GuildManager = Service<GuildManager>();
    private readonly Character Character = Service<Character>();

    public static GuildWnd? Instance => WindowHost.Find<GuildWnd>();

    public TutorialHost TutorialHost => TutorialHost.Guild;

    protected override string BarTitle => NotHaveGuildPage.Object.Active ? Settings.GetString(TitleString) : "";

    /// <summary>The own guild's page has a button of its own to leave by, which its settings hide.</summary>
    protected override bool HasWayBack => !GuildInfoPage.Object.Active;

    protected override IEnumerable<uint> Unsaved => GuildInfoPage.Unsaved.Concat(NotHaveGuildPage.Unsaved);

    public void SetTutorialEvent(TutorialSetting step)
    {
        // Without an open guide Instance is null and the pattern fails, so steps are passed on
        // only during the JoinGuild group.
        if (TutorialWnd.Instance is { Kind: TutorialKind.Dispersion, TutorialGroupId: (uint)DispersionTutorialGroup.JoinGuild })
            GuildInfoPage.SetTutorialEvent(step);
    }

    public override void Close() => AskToLeave(() =>
    {
        // Chosen inside the callback, as an outcome may have changed the page before it runs.
        GuildWndPage page = GuildInfoPage.Object.Active ? GuildInfoPage : NotHaveGuildPage;
        if (!page.IsRunning)
        {
            // A page that does not run cannot play its way out, so the window closes at once.
            base.Close();
            return;
        }

        if (page == NotHaveGuildPage)
            TopStatusBar.Instance.OrNone()?.ShowReturnBtn(false);
        // It is base.Close and not Close, which would begin the leaving again. Leave ignores a
        // second call while the slides still run.
        page.Leave(base.Close);
    });

    protected override void OnCreated()
    {
        GuildInfoPage.ReturnAction = Close;
        // The way to the war skips AskToLeave and the slides, unlike ReturnAction above.
        GuildInfoPage.GoToGuildWarAction = base.Close;
        Listen(GuildManager.RecvGuildAction, RecvGuildAction);
        Listen(GuildManager.RecvEditGuildName, RecvEditGuildName);
    }

    protected override void OnStart() => CheckGuild();

    protected override void OnDestroyed() => MainScreen.Instance.OrNone()?.SetSecretColor(Color.White);

    /// <summary>Chooses the page.</summary>
    private void CheckGuild()
    {
        // The guide waits for the window, also for a player whom an invitation has brought into a guild already.
        if (TutorialWnd.Instance is { Kind: TutorialKind.Dispersion, TutorialGroupId: (uint)DispersionTutorialGroup.Guild, TutorialId: OpeningStep } guide)
            guide.NextGuide();
        if (GuildManager.GetSelfGuild() is { } guild)
        {
            NotHaveGuildPage.Object.Active = false;
            // Set before the page is activated, because its OnEnabled draws from SelfGuild.
            // TakeBar follows the change, as BarTitle and HasWayBack depend on which page is
            // active.
            GuildInfoPage.SelfGuild = guild;
            GuildInfoPage.Object.Active = true;
            TakeBar();
        }
        else if (!NotHaveGuildPage.Object.Active)
        {
            // Reached only while the other page is not active. Enabling that page empties the form
            // for founding a guild, so further checks leave alone what is being written there.
            GuildInfoPage.Object.Active = false;
            GuildInfoPage.Empty();
            NotHaveGuildPage.Object.Active = true;
            TakeBar();
        }
    }

    private void UpdateGuild()
    {
        if (GuildManager.GetSelfGuild() is { } guild && GuildInfoPage.Object.Active)
            GuildInfoPage.UpdateData(guild);
    }

    private void StartJoinTutorial()
    {
        // The alert's button can call this when the window is gone, hence Alive. The guide is held
        // back if its flag is set, if another guide is open, or if there is no guild.
        if (this.Alive() && !Character.HaveTFlag((int)DispersionTutorialGroup.JoinGuild) && TutorialWnd.Instance == null && GuildManager.GetSelfGuild() != null)
            StartRoutine(TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Dispersion, (uint)DispersionTutorialGroup.JoinGuild, 0, null));
    }
}
