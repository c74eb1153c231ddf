/*
 * Fights on a stage with a chest and compares the practice server's answer with what happened on
 * the board. Begin brings back strong heroes, starts the battle and returns the server's start
 * reply. Its seeds let the tests repeat the server's draws and so work out the chest's content or
 * the most captures that can be paid. The last test leaves the payment aside and walks to the
 * chest with the pointer, through Hand.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.Ui;

namespace Client.Tests.Battle.Window;

/// <summary>The practice server pays what the player saw in the battle, and nothing that was made up.</summary>
public sealed class SpoilsFlowTests : BattleFlowTest
{
    /// <summary>
    /// Chest is both the text looked for in an event's pParam and the key of the content's row in
    /// SpecialValues.
    /// </summary>
    private const uint ChestStage = 100102, Chest = 901;

    private static GameSettingContext Rows => Get<GameSettingContext>();

    [Fact]
    public void AnAutoBattlesCapturesAndChestArePaid()
    {
        var seed = Begin();
        var finder = Board.GetPlayerBattleUnitList[0];
        var box = Wnd.m_AllBattleEventList.First(place => place.pParam.Contains($"{Chest}")).vPos;
        (Board.m_NowFocusUnit = finder).SetPos(box.x - 1, box.y, true);
        // The finder already stands beside the chest, so this state lets it take the chest without
        // a walk.
        Wnd.ChangeState(BattleBase.CtrlState.AutoCheckFloorObjIng);
        Play(() => Wnd.m_TempGetBoxs.Count == 1 && Board.ctrlState == BattleBase.CtrlState.ViewMove);
        var enemies = Board.GetEnemyBattleUnitList;
        var answer = Finish(Wnd.onClickAutoBtn);

        Assert.Equal(enemies.Where(unit => unit.Captured).Select(unit => unit.m_BHero!.xmlEnemy!.MonsterId).Order(), answer.GetNewMonsters.Order());
        var content = Rows.SpecialValues.Find(Chest)!;
        // A fresh generator with the same seed repeats the server's draw. The one index then picks
        // type, id and number together, and money is paid as item 1.
        var index = Probability.CumulativeDistribution(new MersenneTwister(seed.BoxSeed), content.TargetProbs);
        Assert.Contains(answer.GetItemDatas[0].GetItems,
            item => item.ItemId == (content.TargetTypes![index] == ObjType.Money ? 1 : content.TargetIds![index]) && item.Count == content.TargetNums![index]);
    }

    [Fact]
    public void MadeUpCapturesAndChestsAreLeftOut()
    {
        var seed = Begin();
        var enemy = Board.GetEnemyBattleUnitList[0].HeroId;
        var report = new C2M_BattleFinish
        {
            uStageID = ChestStage,
            pResult = "2",
            BattleHeroDatas = [.. Enumerable.Range(0, 100).Select(_ => new BattleHeroData { dataType = 2, EnemyId = enemy, Captured = true })],
            MonsterCaptured = [.. Enumerable.Range(0, 100).Select(_ => new CapturedCheck { uEnemyID = enemy, prob = CapturedCheck.Encode(1000) })],
            GetBoxes = [.. Enumerable.Repeat(Chest, 50), 902],
        };
        var most = Board.GetEnemyBattleUnitList.Count;
        var answer = Finish(() => Get<BattleManager>().SendBattleFinish(report));

        Rows.TryGetSysVal(SysValSetting.ID.CaptureLimit, out int limit);
        var stream = new MersenneTwister(seed.MonsterSeed);
        // Rolls once for each enemy on the board against the capture limit. The hundred claimed
        // captures can't bring more monsters than these rolls allow.
        Assert.InRange(answer.GetNewMonsters.Length, 0, Enumerable.Range(0, most).Count(_ => Probability.Prob1000(stream, limit)));
        Assert.InRange(answer.GetItemDatas[0].GetItems.Length, 1, 12);
    }

    [Fact]
    public void AChestTakenWithTheLastPointsShowsNoneLeftAndTheTurnCanEndAtOnce()
    {
        Begin();
        Player.Pass(1);
        var finder = Hand.Chosen;
        var box = Wnd.m_AllBattleEventList.First(place => place.pParam.Contains($"{Chest}")).vPos;
        var start = Board.AllCells.First(cell => StepsToBox(cell) == 2 && Board.GetAliveBattleUnitByPos(cell.m_Pos) == null && Board.m_BattleMap.CheckCellCanStayUnit(cell.m_Pos.x, cell.m_Pos.y));
        finder.SetPos(start.m_Pos.x, start.m_Pos.y, true);
        finder.SetRAP(2);
        // Chosen again after the move and the new points, because NearCells reads the flags that
        // the shown range sets on the cells.
        Hand.Choose(finder);
        Hand.Tap(Hand.NearCells().Where(cell => StepsToBox(cell) == 1));
        Player.Press<BattleWnd>("CmdEndMoveBtn");
        // The hero had 2 points and goes from two steps away to one step away. The panel must read
        // 0 as soon as the move is confirmed, before the chest has been collected.
        Assert.StartsWith("0/", Player.Read<BattleWnd>("BottomInfoRAP"));

        Player.WaitFor(() => Wnd.m_TempGetBoxs.Count == 1 && Player.CanPress<BattleWnd>("TurnEndButton"));
        Player.Press<BattleWnd>("TurnEndButton");
        Assert.Equal("End the turn?", Player.Read<AlertYesNo>("Message"));

        float StepsToBox(BattleCell cell) => SkillAreas.VerticalDistance(cell.m_Pos, box);
    }

    private M2C_BattleStart Begin()
    {
        // Heroes far above their prey capture most of it.
        ComeBackWith(record =>
        {
            record.Stages = [new StageData { CharacterId = record.Character.Id, StageId = FirstStage, Rate = (byte)BattleRate.S, ClearCnt = 1 }];
            Array.ForEach(record.Heros, hero => hero.Level = 60);
        });
        M2C_BattleStart? start = null;
        // Listens before Enter, so that the reply can't be missed. It must have come by the end of
        // Launch, as the callers read its seeds at once.
        new SceneObject("Listener").Add<Engine.Tests.Probe>().Listen(Get<BattleManager>().OnBattleStart, reply => start = reply);
        Enter(ChestStage);
        Launch();
        return start!;
    }
}
