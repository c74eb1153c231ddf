/*
 * Takes the player to the window that a battle or a story left in BattleManager.toTargetWnd.
 * RunDispersionTutorial starts CheckAfterBattleChangeWnd once no side tutorial is due; it waits
 * for the map, lets GoTo pick the way, and brings the news only if GoTo returned false. Loading
 * has to be reported as complete on each path, because the routine then waits for IsLoaded.
 */
using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Guilds;
using Assets.Modules.ServerValues;
using GameCore.GuildsGameCore;
using GameCore.TalkRelatedGameCore;
using GuildSpace;
using MapSpace;
using SettingSpace;
using Vyr.Engine;
using Vyr.Tutorial;

namespace Vyr.Hub;

// Where a battle or a story wanted the player to go next.
public sealed partial class MainScreen
{
    private const uint MonsterPVP_StartTutorialId = 10824;

    /// <summary>
    /// False as long as the map window or its screen is null, so the wait also covers the time
    /// before InterfaceInitialize has made them.
    /// </summary>
    private bool IsMapReady => MapWnd is { IsInitFinish: true, MapScreen.IsInitFinish: true };

    private IEnumerator CheckAfterBattleChangeWnd()
    {
        yield return Wait.Until(() => IsMapReady);
        var target = BattleManager.toTargetWnd;
        // Cleared as soon as it is read, so one battle leads to its window once and a later run
        // finds None.
        BattleManager.toTargetWnd = ToTargetWnd.None;
        if (target == ToTargetWnd.Pvp && !Character.HaveTFlag((int)DispersionTutorialGroup.MonsterPVP))
            yield return TutorialWnd.CreateSingleton(
                StatusAreaWnd, TutorialKind.Dispersion, (uint)DispersionTutorialGroup.MonsterPVP, MonsterPVP_StartTutorialId, null);
        // True can come before the window is there: MoveLeft and MoveRight open it only on
        // arrival. They return false while a page is moving, and then the news come instead.
        var opensWindow = GoTo(target);
        // A village and a dungeon say by themselves when they are there.
        if (target is not (ToTargetWnd.Village or ToTargetWnd.Dungeon))
            LoadingCanvas.SetLoad(100, 100);
        yield return Wait.Until(() => IsLoaded);
        if (!opensWindow)
            ShowNews();
        BattleManager.RunAfterToTargetWnd?.Invoke();
    }

    /// <summary>Opens the window; false if there is none to open.</summary>
    private bool GoTo(ToTargetWnd target)
    {
        switch (target)
        {
            case ToTargetWnd.Hero:
                return MoveLeft(() => RoomWnd?.OpenHeroWnd());
            case ToTargetWnd.Monster:
                return MoveLeft(() => RoomWnd?.OpenMonsterWnd(false));
            case ToTargetWnd.Draw:
                TopStatusBar.Instance!.OpenDrawCard(0);
                return true;
            case ToTargetWnd.GuildWar:
                return ReturnToGuildWar();
            case ToTargetWnd.Pvp:
                return MoveRight(OpenPvpWnd);
            case ToTargetWnd.Review:
                ReviewWnd.Open();
                return true;
            case ToTargetWnd.History:
                WindowHost.Open<HistorySelectWnd>()?.SetForBattleREturn(BattleManager.uSelectHistoryStageArea);
                return true;
            case ToTargetWnd.Village:
                MapWnd!.ToTargetVillage(BattleManager.villageId, () => LoadingCanvas.SetLoad(100, 100));
                return true;
            case ToTargetWnd.Dungeon:
                StartRoutine(GoToDungeon());
                return true;
            case ToTargetWnd.WeekActivity:
                return GoToWeekActivity(BattleManager.param);
            // None ends here too, which is the plain return to the map, followed by the news.
            default:
                return false;
        }
    }

    private IEnumerator GoToDungeon()
    {
        yield return DungeonWnd.Create(OpenAdventureWnd);
        // Creation may end without a window; the map then keeps its buttons and side pages.
        // Loading is completed either way, though GoTo has long returned true.
        if (WindowHost.Find<DungeonWnd>() != null)
            SetInterfaceAction(false);
        LoadingCanvas.SetLoad(100, 100);
    }

    private bool ReturnToGuildWar()
    {
        var guilds = Service<GuildManager>();
        if (Service<ServerValueManager>().IsWarRunning() && guilds.GetSelfMember(Character.Id, out _) != null)
        {
            OpenGuildWarMapWnd(fromMap: false);
            return true;
        }

        // Reached without a running war or without the player among the members; asks the server
        // for the player's guild and leaves the map open to the news.
        guilds.SendGuildCmd(new GuildCmd { cmdType = (byte)GuildCmd.CmdType.GetSelfGuild });
        return false;
    }

    private bool GoToWeekActivity(uint stageArea)
    {
        // The event may have ended during the battle.
        if (Settings.WeeklyActivitys.FirstOrDefault(activity => activity.StageAreaId == stageArea) is not { } activity
            || !activity.ActivityIsOpen(ServerTimeManager.ServerTime))
            return false;
        // CloseActivityPage shows the page buttons again through SetInterfaceAction when the
        // activity's page is closed.
        TopStatusBar.Instance!.ShowPageBtn(false);
        TopStatusBar.Instance.OpenWeeklyActivityWnd(activity, CloseActivityPage);
        return true;
    }
}
