/*
 * Plays the path of a stage through the tools and the battle, by pressing the same controls a user
 * would. The first test draws a map, sets units and events on it, exports both and then fights
 * that stage; the second goes the other way and feeds the log of a running battle to the replay
 * tool. Both work on a ContentCopy made before the test body runs and disposed in Release.
 */
using Assets.Modules.Battle;
using BattleSpace;
using Client.Tests.Battle.Window;
using Vyr.Engine;
using Vyr.Tools;
using Vyr.Ui;
using static Client.Tests.Tools.MapEditorPlay;

namespace Client.Tests.Tools;

/// <summary>From a tool into a battle, and from a battle into a tool.</summary>
public sealed class StageMakingTests : BattleFlowTest
{
    private const uint Enemy = 30008090, Friend = 20004182;

    private readonly ContentCopy _files;

    public StageMakingTests() => _files = new ContentCopy();

    [Fact]
    public void A_drawn_stage_is_fought()
    {
        ContentCopy.StartTool<MapEditor>();
        LoadMap("10001");
        NewGrid(5, 3);
        Click(3, 2);
        Press("CellSetMove", "ExportBattleInfo", "StageEditorSwitchBtn");
        Click(1, 1);
        // The shift click stretches the choice from (1, 1) to (1, 3), three cells for the player.
        // With the enemy's cell at (5, 2) they make the 4 places in the log line, and the board
        // later counts 3 player birth partys.
        Click(1, 3, Key.LeftShift);
        Press("PlayerSetBtn");
        Click(5, 2);
        Type("EnemyIDInputs1", Enemy);
        Press("EnemySetBtn");
        Click(2, 1);
        Type("EventParamInput1", 1);
        Type("EventParamInput2", Friend);
        Press("EventSetBtn");
        Click(5, 3);
        Press("EventTypeRadio");
        // The first parameter is the round: the friend with 1 stands on the board in round 1, this
        // enemy with 2 joins only in round 2.
        Type("EventParamInput1", 2);
        Type("EventParamInput2", Enemy);
        Press("EventSetBtn");
        Type("ExportStageInput", FirstStage);
        Press("ExportStageInfo");
        Player.Press<AlertYesNo>("OKClickBtn");
        Assert.Equal("戰場訊息 100101.txt 已產生, 出生點:4,事件:2,魔獸數量:0 (saved: places, events, monsters)", LogLine);
        Editor.Object.Destroy();

        EnterHub();
        Enter();
        Assert.Equal((new GridPos(5, 3), false, 3), (Board.MapSize, Board.m_BattleMap.GetBattlePoint(3, 2)!.canMove, Board.m_PlayerBirthPartys.Count));
        Launch();
        Assert.Equal(new GridPos(5, 2), Assert.Single(Board.GetEnemyBattleUnitList).m_Pos);
        Assert.Equal(1, Board.m_nRound);
        Assert.Contains(Board.AllAliveUnits, unit => (unit.HeroId, unit.m_Pos) == (Friend, new GridPos(2, 1)));
        Wnd.onClickAutoBtn();
        Player.WaitFor(() => Board.GetEnemyBattleUnitList.Count == 2);
        Assert.Equal((2, Enemy), (Board.m_nRound, Board.GetEnemyBattleUnitList[1].HeroId));
    }

    [Fact]
    public void The_log_of_a_battle_brings_its_start_back()
    {
        Enter();
        Launch();
        var start = Lineup(Board);
        Wnd.onClickAutoBtn();
        // The lineup has to differ from the start before the log is taken, or a replay that merely
        // showed the current state would pass too.
        Player.WaitFor(() => !Lineup(Board).SequenceEqual(start));
        Player.Press(Key.F9);

        var replay = ContentCopy.StartTool<BattleReplay>();
        Player.Type<BattleReplay>("LoadReplayText", "no log");
        Player.Press<BattleReplay>("LoadReplayBtn");
        Assert.True(Player.Sees<BattleReplay>("BadLogNote"));
        Assert.Null(replay.m_battleBase);
        Player.Type<BattleReplay>("LoadBattleInfoInput", "10002");
        Player.Press<BattleReplay>("LoadBattleInfoBtn");
        Player.Press<BattleReplay>("BackBtn");
        Assert.Equal("10002", replay.m_battleBase!.m_InfoData!.uID);
        Player.Type<BattleReplay>("LoadReplayText", Clipboard.Text);
        Player.Press<BattleReplay>("LoadReplayBtn");
        Player.WaitFor(() => Player.Sees<BattleReplay>("StageName"));

        Assert.Equal(start, Lineup(replay.m_battleBase!));
        Assert.All(replay.m_battleBase!.AllUnitList, unit => Player.WaitFor(() => unit.View is { IsLoad: true }));

        // Players come before enemies and order counts, so two lineups are equal only if ids and
        // positions match pairwise.
        static (uint, GridPos)[] Lineup(BattleBase board) => [.. board.AllPlayerUnitList.Concat(board.GetEnemyBattleUnitList).Select(unit => (unit.HeroId, unit.m_Pos))];
    }

    protected override void Release()
    {
        _files.Dispose();
        base.Release();
    }
}
