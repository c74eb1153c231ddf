/*
 * Runs the war map from opening to return. Show starts ShowAni, which covers the screen, hides the
 * main screen and asks for the guild's war info. Recv passes the answer to SetData, whose
 * UpdatePage routine fills the texts and stage points. Close starts Back, which covers again,
 * restores the main screen and destroys the window. The routines stored in _show, _animation and
 * _back keep these steps from overlapping.
 */
using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Guilds;
using Assets.Modules.ServerValues;
using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using Vyr.Hub;
using static GameCore.GuildsGameCore.GuildAction;

namespace GuildSpace;

/// <summary>
/// The map of the guild war, with the player's honor, tickets and the time left. It is a canvas of its own that takes the place of
/// the main screen, and pop-ups open on it meanwhile.
/// </summary>
[Window("GUI/GuildWar/GuildWarMapWnd", StandsAlone = true)]
public sealed partial class GuildWarMapWnd : Window
{
    private const uint TicketString = 4324;
    private const uint HelpTitleString = 9317;
    private const uint HelpString = 9318;
    private const float FadeTime = 0.5f;

    [Wired(".")] private CanvasGroup CanvasGroup = null!;
    [Wired] private Button BackBtn = null!;
    [Wired] private Button GuildDetailBtn = null!;
    [Wired] private Button GuildRankingBtn = null!;
    [Wired] private Button HelpBtn = null!;
    [Wired] private Text TotalHonorVal = null!;
    [Wired] private SceneObject NotHaveTotalHonor = null!;
    [Wired] private Text RemainDay = null!;
    [Wired] private Text Ticket = null!;
    [Wired] private DescriptArea DescriptArea = null!;

    private readonly GuildManager m_GuildManager = Service<GuildManager>();
    private readonly Character m_Character = Service<Character>();
    private readonly LoadingCanvas m_Loading = Service<LoadingCanvas>();
    /// <summary>
    /// Null until the first war info arrives, which ShowAni takes as a reason to close.
    /// </summary>
    private GuildWarData? m_GuildWarData;
    /// <summary>
    /// _back is never cleared: once leaving has begun, the window counts as busy until it is
    /// destroyed.
    /// </summary>
    private Routine? _show, _animation, _back;

    public bool IsFromMap { get; private set; }

    private static bool IsWarRunning => Service<ServerValueManager>().IsWarRunning();

    /// <summary>Taps and buttons that would move something rest meanwhile.</summary>
    private bool IsBusy => _animation is { IsRunning: true } || _back != null;

    /// <summary>
    /// Reuses a map that is already open, so there aren't two side by side.
    /// </summary>
    public static void Open(bool fromMap) => (WindowHost.Find<GuildWarMapWnd>() ?? WindowHost.Open<GuildWarMapWnd>())?.Show(fromMap, resetLoading: true);

    /// <param name="resetLoading">Puts up the loading overlay first.</param>
    public void Show(bool fromMap, bool resetLoading)
    {
        // A second call while the map is being shown or left is ignored, along with its fromMap
        // value.
        if (_show is { IsRunning: true } || _back != null)
            return;
        IsFromMap = fromMap;
        // Keeps the map invisible until ShowAni has put up the overlay and hidden the main screen.
        CanvasGroup.Alpha = 0;
        Object.Active = true;
        _show = StartRoutine(ShowAni(resetLoading));
    }

    /// <param name="resetHeroPos">Puts the hero on the leftmost point.</param>
    public void SetData(GuildWarData? guildWarData, bool resetHeroPos)
    {
        // Missing data keeps the last known war info and the page as it is.
        if (guildWarData == null)
        {
            EngineLog.Error("war group data is null");
            return;
        }

        m_GuildWarData = guildWarData;
        StartRoutine(UpdatePage(resetHeroPos));
    }

    /// <summary>
    /// Repeated calls start only one Back. Unlike the back button, this doesn't wait for
    /// animations, so losing the guild can close the map in the middle of one.
    /// </summary>
    public override void Close() => _back ??= StartRoutine(Back());

    private void Animate(IEnumerator show) => _animation = StartRoutine(show);

    protected override void OnCreated()
    {
        CanvasGroup.Alpha = 0;
        BackBtn.Clicked = () =>
        {
            if (!IsBusy)
                Close();
        };
        GuildDetailBtn.Clicked = () =>
        {
            // Does nothing until the war info is there.
            if (m_GuildWarData != null)
                WindowHost.Open<GuildHonorInfoWnd>()?.SetData(m_GuildWarData);
        };
        GuildRankingBtn.Clicked = () => WindowHost.Open<WarRankingWnd>();
        HelpBtn.Clicked = ClickHelp;
        Listen(m_GuildManager.RecvGuildAction, Recv);
        CreateHero();
        CreatePages();
    }

    /// <summary>
    /// If Recv closes the map during the wait for the answer, Back has taken over the overlay.
    /// Uncovering here as well would lift it too early, hence the check of _back at the end.
    /// </summary>
    private IEnumerator ShowAni(bool resetLoading)
    {
        if (resetLoading)
            yield return Cover();
        ShowMainScreen(false);
        CanvasGroup.Alpha = 1;
        if (m_GuildManager.GetSelfMember(m_Character.Id, out _) is { } member)
        {
            // Other guild actions may arrive in between. Only a message containing the successful
            // war info counts as the answer.
            yield return Ask<M2C_GuildAction>(
                () => m_GuildManager.SendGuildCmd(new GuildCmd(GuildCmd.CmdType.GetGuildWarInfo, member.GID)), isQuiet: true,
                isAnswer: answer => answer.GuildActionS.Any(action => action.m_ActType == ActType.GetGuildWarInfo_Success));
        }

        // Without a guild or an answer there is no map to show.
        if (m_GuildWarData == null)
            Close();
        else if (_back == null)
            Uncover();
    }

    private IEnumerator UpdatePage(bool resetHeroPos)
    {
        // Waits so that the points aren't rebuilt under a moving hero. During leaving the map
        // stays busy, so the update doesn't get past this.
        if (IsBusy)
            yield return Wait.While(() => IsBusy);
        var member = m_GuildManager.GetSelfMember(m_Character.Id, out var guild);
        // Without a member the comparison is false, so the player sees the no-honor mark, just as
        // with 0 honor.
        TotalHonorVal.Object.Active = member?.WarHonor > 0;
        TotalHonorVal.Content = $"{member?.WarHonor}";
        NotHaveTotalHonor.Active = !TotalHonorVal.Object.Active;
        RemainDay.Content = IsWarRunning ? Settings.GetWarTimeLeft(Service<ServerTimeManager>().ServerTime) : Settings.GetString(WarExtensions.NoWarString);
        Ticket.Content = Settings.Format(TicketString, member?.WarTicketCnt ?? 0);
        // Must come before the hero is placed, since it fills the list that is searched for the
        // leftmost point.
        SetStagePoint(guild);
        if (resetHeroPos && FindLeftmost(m_AllStagePoints) is { } first)
            PutHeroOn(first);
    }

    private IEnumerator Back()
    {
        // The main screen is restored behind the overlay, and the window is destroyed only after
        // it has reported itself done.
        yield return Cover();
        ShowMainScreen(true);
        Uncover();
        Object.Destroy();
    }

    /// <summary>The map reports by itself, so that the overlay stays when the main screen is done with it.</summary>
    private IEnumerator Cover()
    {
        // An overlay that is already fully up isn't started again.
        if (!m_Loading.IsShowLoadEnd)
            m_Loading.ShowLoading();
        // Reports 0 of 100 for this window. Uncover must later report 100 for the same object.
        m_Loading.SetSingleLoad(Object, 0, 100);
        // Callers change the screens after this, so it holds them back until the overlay is up or
        // loading has completed.
        yield return Wait.Until(() => m_Loading.IsShowLoadEnd || m_Loading.IsLoadComplete);
    }

    private void Uncover()
    {
        m_Loading.SetSingleLoad(Object, 100, 100);
        m_Loading.SetLoad(100, 100);
    }

    private static void ShowMainScreen(bool show)
    {
        if (MainScreen.Instance is not { } hub)
            return;
        // Hiding goes from 1 to 0 in half a second, while showing goes from 0 to 1 with no
        // duration.
        hub.MainCanvasTweenA(show ? 0 : 1, show ? 1 : 0, show ? 0 : FadeTime, 1);
        hub.MapScreen?.Object.Active = show;
        hub.MapScreen?.ShowWorldMapAxis(show);
        hub.RoomAreaEffect.OrNone()?.Active = show;
        hub.SecretAreaEffect.OrNone()?.Active = show;
        // Hiding ends here. The steps below only bring back what the main screen needs on return.
        if (!show)
        {
            // Null when there is no bar, in which case nothing is hidden.
            TopStatusBar.Instance?.Hide();
            return;
        }

        hub.ShowMapMoveArea(true);
        TopStatusBar.Instance?.Show();
        // The map buttons return only if the main screen has no other window open.
        TopStatusBar.Instance?.ShowMapButtons(!hub.HaveAnotherWnd());
    }

    private void ClickHelp()
    {
        DescriptArea.SetDescriptAreaText(HelpTitleString, HelpString);
        DescriptArea.Object.Active = true;
    }

    private void Recv(GuildAction action)
    {
        EngineLog.Info($"Guild war hears {action.m_ActType}");
        // Tested on every action, so the map closes as soon as one arrives and the player is no
        // longer in a guild.
        if (m_GuildManager.GetSelfMember(m_Character.Id, out _) == null)
            Close();
        else if (action is { m_ActType: ActType.Query or ActType.GetGuildWarInfo_Success, GuildWarDatas: [var entry, ..] })
            SetData(entry, resetHeroPos: action.m_ActType == ActType.GetGuildWarInfo_Success);
    }
}
