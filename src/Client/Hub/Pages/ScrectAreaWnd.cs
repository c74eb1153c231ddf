/*
 * Leads from four buttons to the shop, guild, history and arena windows. Each public method first
 * asks SystemGate, and the guild also waits for a server answer; then Enter moves the main screen
 * right, darkens the area and opens the window. OnCreated shows the locks from the same trigger
 * settings that the methods check at a press. OnStart connects the buttons and may start the
 * history tutorial.
 */
using Assets.Modules.Characters;
using Assets.Modules.Guilds;
using GameCore;
using GameCore.GuildsGameCore;
using GameCore.ServerValuesGameCore;
using GameCore.TalkRelatedGameCore;
using GuildSpace;
using MapSpace;
using PvpSpace;
using ShopSpace;
using Vyr.Engine;
using Vyr.Tutorial;
using Vyr.World;

namespace Vyr.Hub;

/// <summary>The secret area on the right page: shop, guild, chronicle and arena, which the story opens one by one.</summary>
public sealed class ScrectAreaWnd : GameComponent
{
    /// <summary>An edge of the area stays in sight beside its windows; all black, it would look like a hole.</summary>
    private static readonly Color Dusk = Color.Parse("#9A90B8");

    [Wired] private Button ShopBtn = null!;
    [Wired] private SceneObject ShopLock = null!;
    [Wired] private Button GuildBtn = null!;
    [Wired] private SceneObject GuildLock = null!;
    [Wired] private Button HistoryBtn = null!;
    [Wired] private SceneObject HistoryLock = null!;
    [Wired] private Button MonsterPVPBtn = null!;
    [Wired] private SceneObject MonsterPVPLock = null!;
    [Wired] private SceneObject GuildAlertObj = null!;
    [Wired(".")] private TweenAlpha TweenA = null!;

    private readonly GuildManager GuildManager = Service<GuildManager>();
    private readonly Character Character = Service<Character>();

    public void OpenShopWnd()
    {
        // IsAsking is tested first, so a press during a pending request does nothing and does not
        // reach the gates. The shop needs both its server switch and its story trigger.
        if (!IsAsking && SystemGate.MayEnter(ServerSwitchData.Type.ShopSystem)
            && SystemGate.MayEnter(SysValSetting.ID.Shop_Open_Need_MainTrigger, SharedStrings.SecretAreaClosed))
            Enter(() => WindowHost.Open<ShopWnd>());
    }

    /// <summary>The guild may have changed since the login, so the server is asked first.</summary>
    public void OpenGuildWnd()
    {
        if (!SystemGate.MayEnter(ServerSwitchData.Type.GuildSystem)
            || !SystemGate.MayEnter(SysValSetting.ID.Guild_Open_Need_MainTrigger, SharedStrings.OpensLater))
            return;
        // The window opens from the answer's callback, not from the press. IsOwnGuild picks out
        // the answer that belongs to this request.
        Ask<M2C_GuildAction>(
            () => GuildManager.SendGuildCmd(new GuildCmd { cmdType = (byte)GuildCmd.CmdType.GetSelfGuild }),
            _ => Enter(() => WindowHost.Open<GuildWnd>()), isAnswer: IsOwnGuild);
    }

    public void OpenHistoryWnd()
    {
        // The crystal area is shown through the arrival callback, after the move; the window may
        // not exist by then, hence the null check.
        if (!IsAsking && SystemGate.MayEnter(SysValSetting.ID.History_Open_Need_MainTrigger, SharedStrings.OpensLater))
            Enter(OpenHistory, () => HistorySelectWnd.Instance?.ShowCrystalArea());
    }

    public void OpenMonsterPVPWnd()
    {
        if (!IsAsking && SystemGate.MayEnter(SysValSetting.ID.MonsterPVP_Open_Need_MainTrigger, SharedStrings.ArenaClosed))
            Enter(() => WindowHost.Open<PvpWnd>()?.ShowMonsterPvp());
    }

    protected override void OnCreated()
    {
        // A lock shows while its trigger check fails. The four are set once, at creation.
        ShopLock.Active = !StageExtensions.SystemOpenMainTriggerCheck(SysValSetting.ID.Shop_Open_Need_MainTrigger);
        GuildLock.Active = !StageExtensions.SystemOpenMainTriggerCheck(SysValSetting.ID.Guild_Open_Need_MainTrigger);
        HistoryLock.Active = !StageExtensions.SystemOpenMainTriggerCheck(SysValSetting.ID.History_Open_Need_MainTrigger);
        MonsterPVPLock.Active = !StageExtensions.SystemOpenMainTriggerCheck(SysValSetting.ID.MonsterPVP_Open_Need_MainTrigger);
    }

    /// <summary>
    /// The history tutorial starts only if the Guild flag is set, the History flag is not, and the
    /// history trigger has been reached.
    /// </summary>
    protected override void OnStart()
    {
        ShopBtn.Clicked = OpenShopWnd;
        GuildBtn.Clicked = OpenGuildWnd;
        HistoryBtn.Clicked = OpenHistoryWnd;
        MonsterPVPBtn.Clicked = OpenMonsterPVPWnd;
        TweenA.ResetToPlay();
        GuildAlertObj.Active = GuildManager.NeedShowScrectAreaWndAlert(Character.Id);
        // The guide leads through the door, so it must be open.
        if (Character.HaveTFlag((int)DispersionTutorialGroup.Guild) && !Character.HaveTFlag((int)DispersionTutorialGroup.History)
            && StageExtensions.SystemOpenMainTriggerCheck(SysValSetting.ID.History_Open_Need_MainTrigger))
            StartRoutine(TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Dispersion, (uint)DispersionTutorialGroup.History, 0, null));
    }

    private static void OpenHistory()
    {
        // The map changes to history mode only if the window has really opened.
        if (WindowHost.Open<HistorySelectWnd>() != null)
            MainScreen.Instance?.MapScreen?.SetToHistoryMode(true);
    }

    /// <summary>
    /// One GetSelfGuild action among several is enough; an answer with no actions gives false.
    /// </summary>
    private static bool IsOwnGuild(M2C_GuildAction answer) => answer.GuildActionS.Any(action => action.m_ActType == GuildAction.ActType.GetSelfGuild);

    /// <summary>Opens a window over the map and goes there, while the area falls dark.</summary>
    private void Enter(Action open, Action? arrived = null)
    {
        // MoveRight both starts the move and tells whether it was accepted. If it refuses, the
        // area keeps its colour and nothing opens.
        if (MainScreen.Instance is not { } screen || !screen.MoveRight(arrived, bDotCloseReturn: true))
            return;
        screen.SetSecretColor(Dusk);
        open();
    }
}
