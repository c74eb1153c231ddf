/*
 * Gives the map tests their starting position, their waits and short names for the map's parts.
 * Reach signs the player in at a chosen step of the story and returns once the hero stands on his
 * point; Win replaces the fighting of a launched battle and returns with the map ready. The static
 * accessors read the live main screen at each call, so they need the hub to be open.
 */
using Assets.Modules.Battle;
using Assets.Modules.Maps;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.Hub;

namespace Client.Tests.World.Map;

/// <summary>A player before the world map.</summary>
public abstract class MapTest : SignedInScreenTest
{
    protected const uint Village = 1002;
    protected const uint Shore = 1011;
    protected const uint Wood = 1012;
    protected const uint Mine = 1013;
    protected const uint Reef = 1014;
    protected const uint Colosseum = 1016;

    protected static MapWnd Wnd => MainScreen.Instance!.MapWnd!;

    protected static MapScreen Map => Wnd.MapScreen;

    protected static string Title => TopStatusBar.Instance!.WindowTitle.Content;

    protected static uint[] Points => [.. Map.stageAreas.Select(point => point.m_ID)];

    /// <summary>
    /// A point that is not on the map makes FindPoint return null, and the press fails with an
    /// exception.
    /// </summary>
    protected static Spot Point(uint id, MapPoint.PointType type = MapPoint.PointType.StageArea) => Map.FindPoint(id, type)!.Object.Children[0];

    /// <summary>
    /// StandingPoint can already name the target while the hero is on his way, so his position and
    /// the end of the walk are awaited as well.
    /// </summary>
    protected static void AwaitHeroOn(uint id) => Player.WaitFor(() =>
        Map.StandingPoint is { } point && point.m_ID == id && Map.MapHeroAni.Object.LocalPosition == point.Object.LocalPosition
        && Map.m_WalkAniState == MapScreen.WalkAniState.Stay);

    protected static void GoBack() => Player.Press<TopStatusBar>("ReturnBtn");

    protected static string[] ListedStages()
    {
        Player.WaitFor(() => Player.Sees<MapWnd>("StageView") && !Wnd.Lock);
        // Sorting by Index gives the order of the list, whatever order the cells are held in.
        return [.. Wnd.Object.Find("StageView")!.Get<ListView>()!.Cells.OrderBy(cell => cell.Index).Select(cell => cell.Cell.Find("StageName")!.Get<Text>()!.Content)];
    }

    protected static string NameOf(uint stage) => Settings.Stages.Find(stage)!.Name;

    /// <summary>Waits for the battle and tells the server that it was won; the fight itself has its own tests.</summary>
    protected static void Win(uint stage)
    {
        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true });
        // The stage is checked first, since a victory reported for another battle would hide a
        // wrong launch.
        Assert.Equal(stage, Get<BattleManager>().StageID);
        Get<BattleManager>().SendBattleFinish(new C2M_BattleFinish { Id = Guid.NewGuid(), uStageID = stage, pResult = "2", endTurn = 3 });
        Player.WaitFor(() => Get<MapManager>().StageIsPass(stage));
        EnterHub();
        Player.WaitFor(() => Map.IsInitFinish);
    }

    /// <summary>Comes back at a step of the story, with all story stages won up to one.</summary>
    protected void Reach(uint flag, uint lastWon, uint standingOn = Shore, uint eventFlag = 0)
    {
        // The place is saved before the player comes back, because the map reads it when it is set
        // up. It must be a point that the given flag opens, or the last wait runs out.
        Get<Vyr.Runtime.PlayerSetting>().CommonSetting!.StayStageAreaId = standingOn;
        Get<Vyr.Runtime.PlayerSetting>().SavePref();
        // Takes in ids up to and including lastWon: 100203 leaves out the event's 100290, and 0
        // gives an empty record.
        var won = Settings.Stages.Where(stage => stage.StageType == StageType.Main_Simple && stage.Id <= lastWon).Select(stage => stage.Id).ToArray();
        ComeBackWith(record =>
        {
            (record.Character.MainTalkFlag, record.Character.EventPointFlag, record.Character.Level) = (flag, eventFlag, 30);
            record.Stages = [.. won.Select(id => new StageData { CharacterId = record.Character.Id, StageId = id, Rate = 1 })];
        });
        AwaitHeroOn(standingOn);
    }
}
