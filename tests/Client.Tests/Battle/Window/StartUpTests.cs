/*
 * Brings battles up to their first states and checks what the board holds there. Open stands in
 * for the server: it hands BattleManager a start message built by the test, loads the map scene
 * and returns once the window is ready for that stage. The tests then work on Board and Wnd, which
 * belong to the battle just opened. Only the test of broken files starts through MapManager,
 * because there the start itself has to fail and lead back to the hub.
 */
using Assets.Modules.Battle;
using Assets.Modules.Maps;
using BattleSpace;
using Engine.Tests;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Battle.Window;

public sealed class StartUpTests : BattleFlowTest
{
    [Fact]
    public void EveryStageComesToItsDeployment()
    {
        foreach (var stage in Settings.Stages.Where(stage => stage.BattleInfo != ""))
        {
            Open(stage, stage.StageType switch { StageType.PVP => BattleType.MonsterPvp, StageType.Dungeon => BattleType.Dungeon, _ => BattleType.Normal });
            Assert.Equal(BattleBase.CtrlState.PrepareToSetPlayerUnit, Board.ctrlState);
        }
    }

    [Fact]
    public void ADungeonPartyBeginsWithTheTacticsOfItsBestSurvivor()
    {
        // The expected 4000 is neither the first nor the largest value: the hero with HpLost 100
        // is passed over despite his 9000, and of the two left 4000 beats 300.
        Open(Settings.Stages.First(stage => stage.StageType == StageType.Dungeon), BattleType.Dungeon, Hero(100, 9000), Hero(99, 4000), Hero(0, 300));
        Assert.Equal(4000u, Board.m_TeamTactics);

        static DungeonData Hero(uint lost, uint tactics) => new() { Type = (byte)DungeonData.UnitType.Hero, HpLost = lost, Tactic = tactics };
    }

    [Fact]
    public void InTheArenaThePlayerLeadsMonstersAndARetreatIsALoss()
    {
        Open(Settings.Stages.Find(PvpDefine.MonsterPvpStageId)!, BattleType.MonsterPvp);
        Board.SetPlayerUnit(Board.m_PlayerCells.First(), new BHero(Settings, Monster(), bPVP: true));
        Wnd.ChangeState(BattleBase.CtrlState.BattleStart);
        Player.WaitFor(() => Board.m_nRound == 1 && !Wnd.m_bIsAniming);
        Player.Pass(1);
        Player.Press<BattleWnd>("TurnEndButton");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => Board.m_nRound == 2 && !Wnd.m_bIsAniming && Player.CanPress<BattleWnd>("MenuButton"));
        Player.Pass(1);
        Player.Press<BattleWnd>("MenuButton");

        // With the network off before the retreat, the result is read from WaitSendProtocol and
        // not from anything a server answers.
        Network.Enabled = false;
        Wnd.OnClickRetreatBtn();
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => Wnd.IsOver);
        Assert.True(Wnd.WaitSendProtocol is { pResult: "1", DeferMonsterPvpPlayer: not null, BattleHeroDatas: [{ SettingId: 30001 }] });
    }

    /// <summary>
    /// In the first row the JSON is whole and the complaint is about length. In the other two the
    /// JSON breaks off, once in the map's file and once in the stage's.
    /// </summary>
    [Theory]
    [InlineData("BattleVyr/10001", "{}#1#2", "BattleMapData Length error")]
    [InlineData("BattleVyr/10001", "{#1", "BattleInfo FromJson Failed.")]
    [InlineData("StageInfoVyr/100101", "{\"cBirthType\":", "MapUnitBirthPos FromJson Error")]
    public void ABrokenFileIsToldAndLeadsHome(string name, string text, string complaint)
    {
        using var folder = new TempFolder();
        var path = Path.Combine(folder.Root, "Bundles", name + ".txt");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        var broken = new ContentFolder(folder.Root);
        Scenes.Loaded += Break;
        try
        {
            Get<MapManager>().SendBattleStart(FirstStage, BattleType.Normal);
            Assert.Equal(Settings.GetString(136), Player.ReadMessage());
        }
        finally
        {
            // The handler goes first: a scene loaded after the source was removed would otherwise
            // add it again, and later tests would read the broken file.
            Scenes.Loaded -= Break;
            Asset.RemoveSource(broken);
        }

        AwaitHub();
        Assert.Contains(Errors, error => error.Contains(complaint));
        Forgive(complaint, "loadmap fail", "lacks a side");
        Assert.Equal(0u, Get<BattleManager>().StageID);
        // A battle opened from the intact content shows that the failed start left nothing behind
        // that blocks the next one.
        Enter();

        // Each scene opens its bundles anew, and what came last counts.
        void Break(Scene scene, SceneMode mode) => Asset.AddSource(broken);
    }

    /// <summary>
    /// Each call makes a new Guid, so the player's monster and the opponent's stay two different
    /// ones although they share the setting 30001.
    /// </summary>
    private static MonsterData Monster() => new(Guid.NewGuid(), Character.Id, 30001) { Level = 5, Star = 1, Gene = 101 };

    /// <summary>Past the server, which opens only what the player has earned.</summary>
    private static void Open(StageSetting stage, BattleType type, params DungeonData[] dungeon)
    {
        Get<BattleManager>().SetSrtting(new M2C_BattleStart
        {
            uStageID = stage.Id, battleType = type, DungeonDatas = dungeon, AtkerMonsterPvpPlayer = new(),
            DeferMonsterPvpPlayer = new() { PartyDatas = [new(Guid.Empty, Guid.Empty, (byte)PartyType.Def, 9, 5, 0, Monster())] },
        });
        Routine.StartFree(Get<LoadingCanvas>().LoadScene($"Bundles/BattleMap/map{stage.BattleInfo}/map{stage.BattleInfo}"));
        // Being ready is not enough: when stages are opened in a row, the window of the one before
        // may still be the instance, so its stage is compared too.
        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true } window && window.m_StageSetting == stage);
    }
}
