using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using static BattleSpace.BattleBase;

namespace Client.Tests.Battle.Controller;

public class MoveRangeTests : SkirmishTest
{
    [Fact]
    public void FriendsMakeWayAndOpponentsStopAMoveUnlessItPassesBehindThem()
    {
        Wall(4, 1, 10, gap: 5);
        var (hero, _) = (Fighter(UnitType.Player, 3, 5, rap: 2), Fighter(UnitType.Player, 4, 5));
        var enemy = Fighter(UnitType.Enemy, 5, 6);
        Assert.Contains(Battle.GetAllFindMovePath(hero), path => path.vTo == At(5, 5));
        Assert.DoesNotContain(Battle.GetAllFindMovePath(hero), path => path.vTo == At(6, 5));
        Assert.Contains(Battle.GetAllFindMovePathEndPointIncludeEnemy(hero), path => path.vTo == At(6, 5));
        enemy.aUnitMoveDirect = MoveDirect.UP;
        Assert.Contains(Battle.GetAllFindMovePath(hero), path => path.vTo == At(6, 5));
        Assert.Empty(Battle.GetAllZOCsForUnit(Fighter(UnitType.Other, 1, 1)));
    }

    [Theory]
    [InlineData(0, 0), InlineData(1, -2), InlineData(3, -2), InlineData(4, -4), InlineData(6, -4)]
    public void EveryGoThatIsBegunCostsTwo(int steps, int cost) =>
        Assert.Equal(cost, GetMoveBeforeUseRAP(Fighter(UnitType.Player, 1, 1), new FindMoveData { nCostStep = steps }));

    [Fact]
    public void DistancesGoAroundWallsButThroughUnits()
    {
        Wall(4, 1, 10, gap: 8);
        var hero = Battle.m_NowFocusUnit = Fighter(UnitType.Player, 3, 5);
        var (behind, inGap, fallen) = (Fighter(UnitType.Enemy, 5, 5), Fighter(UnitType.Other, 4, 8), Fighter(UnitType.Enemy, 2, 5));
        fallen.UpdateHP(-9999, 1, false);
        Assert.Equal(0, Battle.DistanceOfTwoPos(hero.m_Pos, hero.m_Pos));
        Assert.Equal(new Dictionary<int, List<BattleUnit>> { [8] = [behind], [4] = [inGap] }, Battle.GetTargetDistance(hero));
    }

    [Fact]
    public void AnEnemyWithNoFreeCellToStrikeFromIsNoTarget()
    {
        Battle.m_NowFocusUnit = Fighter(UnitType.Player, 1, 1);
        Fighter(UnitType.Player, 1, 3);
        Fighter(UnitType.Enemy, 1, 4).aUnitMoveDirect = MoveDirect.UP;
        Play(Battle.ShowMoveCells());
        Assert.Contains(Battle.m_FocusUnitFMD, path => path.vTo == At(1, 4));
        Assert.Empty(Marked(cell => cell.IsAtk));
    }

    [Fact]
    public void ARangeSpreadsRingByRing()
    {
        Battle.m_NowFocusUnit = Fighter(UnitType.Player, 1, 1);
        Fighter(UnitType.Player, 2, 1);
        Fighter(UnitType.Enemy, 1, 5);
        Fighter(UnitType.Enemy, 6, 1);
        var range = Battle.StartRoutine(Battle.ShowMoveCells());
        Assert.True(Cell(1, 1).IsMove && !Cell(1, 2).IsMove);
        StepUntilDone(range);
        Assert.Equal((true, false, -2), (Cell(4, 1).IsMove, Cell(4, 1).IsMoveFar, Cell(4, 1).m_NowCostRAP));
        Assert.Equal((true, -4), (Cell(3, 3).IsMoveFar, Cell(3, 3).m_NowCostRAP));
        Assert.False(Cell(2, 1).IsMove);
        // The other one is two goes away, which leave nothing to strike with.
        Assert.Equal([At(1, 5)], Marked(cell => cell.IsAtk));

        Battle.SetCtrlState(CtrlState.ViewMove);
        Battle.m_MoveTmpPos = At(1, 1);
        Play(Battle.UnitMovinginViewMove(At(3, 3)));
        Assert.Equal((At(1, 1), At(3, 3), CtrlState.ViewMove), (Battle.m_NowFocusUnit.m_Pos, Battle.m_MoveTmpPos, Battle.ctrlState));
        Assert.Empty(Marked(cell => cell.IsAtk));
        Play(Battle.UnitMovinginViewMove(At(1, 3)));
        Assert.Equal([At(1, 5)], Marked(cell => cell.IsAtk));
    }

    [Fact]
    public void AHushedHeroStrikesWhoStandsBesideIt()
    {
        Give(Battle.m_NowFocusUnit = Fighter(UnitType.Player, 1, 1), Silenced);
        Fighter(UnitType.Enemy, 1, 2);
        Play(Battle.ShowMoveCells());
        Assert.Equal([At(1, 2)], Marked(cell => cell.IsAtk));
    }

    [Theory]
    [InlineData(4, true), InlineData(3, false)]
    public void AnEnemyThatCanStrikeTwiceIsTheGreatestDanger(int rap, bool twice)
    {
        Fighter(UnitType.Player, 5, 6);
        Battle.m_NowFocusUnit = Fighter(UnitType.Enemy, 5, 5, rap: rap, ai: Hunter);
        Play(Battle.ShowStrikeCells(null));
        Assert.Equal((true, twice), (Cell(5, 6).IsEnemyDanger, Cell(5, 6).IsEnemyVeryDanger));
        // Its next step would leave it nothing to strike with.
        Assert.Equal((twice, false), (Cell(5, 1).IsEnemyDanger, Cell(5, 5).IsEnemyDanger));

        Battle.GetAllMoveCellsByUnitType(UnitType.Enemy, out var go, out var once, out var plural);
        Assert.Equal(twice, plural.Contains(At(5, 6)));
        Assert.Contains(At(5, 6), once);
        Assert.Equal((At(5, 5), false), (go[^1], go.Contains(At(5, 6))));
    }

    [Fact]
    public void AHeroInAGapProtectsWhoStandsBehindItAndOpensTheGapIfItLeaves()
    {
        Wall(4, 1, 10, gap: 5);
        var (guard, ward) = (Fighter(UnitType.Player, 4, 5), Fighter(UnitType.Player, 2, 5));
        var enemy = Battle.m_NowFocusUnit = Fighter(UnitType.Enemy, 6, 5, rap: 6, ai: Hunter);
        Assert.Equal((true, false, false), Struck(null));
        Assert.Equal((true, false, true), Struck(guard));
        guard.IsStandBy = true;
        Assert.Equal((true, false, false), Struck(guard));
        guard.UpdateHP(-9999, 1, false);
        Assert.Equal((true, true, true), Struck(null));

        (bool Guard, bool Ward, bool Behind) Struck(BattleUnit? mover)
        {
            var cells = new StrikeRange(Battle, enemy, mover).Rings().SelectMany(ring => ring).ToHashSet();
            return (cells.Contains(guard.m_Pos), cells.Contains(ward.m_Pos), cells.Contains(At(3, 5)));
        }
    }

    [Theory]
    [InlineData(BattleType.Normal, true), InlineData(BattleType.MonsterPvp, false)]
    public void AMonsterBarsTheWayWhereThePlayerCommandsIt(BattleType type, bool mayLeave)
    {
        Manager.SetSrtting(new M2C_BattleStart { battleType = type });
        Wall(4, 1, 10, gap: 5);
        var (guard, ward) = (Fighter(UnitType.Player, 4, 5, ai: Hunter, isLed: false), Fighter(UnitType.Player, 2, 5, ai: Hunter, isLed: false));
        var enemy = Battle.m_NowFocusUnit = Fighter(UnitType.Enemy, 6, 5, rap: 6, ai: Hunter);
        var cells = new StrikeRange(Battle, enemy, null).Rings().SelectMany(ring => ring).ToHashSet();
        Assert.Equal((true, mayLeave), (cells.Contains(guard.m_Pos), cells.Contains(ward.m_Pos)));
    }

    [Fact]
    public void ASkillIsNearFromWhereTheUnitHasWalkedToAndFarAfterAnotherGo()
    {
        var hero = Battle.m_NowFocusUnit = Fighter(UnitType.Player, 1, 1, rap: 6, move: 1);
        Play(Battle.ShowMoveCells());
        Battle.ResetCellsStatus(true, true);
        Battle.m_MoveTmpPos = At(2, 1);
        Play(Battle.ShowSkillCells(new BSkill(BSKType.HeroSKill, Heal, 0, Battle.m_Settings)));
        Assert.Equal([At(1, 1), At(2, 1), At(3, 1), At(2, 2)], Marked(cell => cell is { IsCure: true, IsCureFar: false }));
        Assert.Equal([At(4, 1), At(1, 2), At(3, 2), At(2, 3)], Marked(cell => cell.IsCureFar));

        Battle.ResetCellsStatus(true, true);
        hero.SetRAP(3);
        Play(Battle.ShowSkillCells(new BSkill(BSKType.HeroSKill, Heal, 0, Battle.m_Settings)));
        Assert.Empty(Marked(cell => cell.IsCure));
    }

    [Fact]
    public void TheWalkOfTheAiCountsAtOnce()
    {
        var enemy = Battle.m_NowFocusUnit = Fighter(UnitType.Enemy, 5, 5);
        Battle.m_FocusUnitFMD = Battle.GetAllFindMovePath(enemy);
        Assert.False(Battle.CheckFocusUnitCanMoveThenShowStep(At(7, 5), out _));
        Battle.SetCtrlState(CtrlState.ViewMove);
        Assert.False(Battle.CheckFocusUnitCanMoveThenShowStep(At(10, 10), out _));
        Assert.True(Battle.CheckFocusUnitCanMoveThenShowStep(At(7, 5), out _));
        var ends = 0;
        Battle.OnCtrlStateChange += () => ends++;
        Play(Battle.UnitMovePos(enemy, true, false));
        Assert.Equal((At(7, 5), At(7, 5), MoveDirect.RIGHT, 1), (enemy.m_Pos, enemy.InitialPos, enemy.aUnitMoveDirect, ends));
    }

    [Fact]
    public void FourTimesTheCellsCostAtMostFiveTimesAsMuch()
    {
        Battle.m_NowFocusUnit = Fighter(UnitType.Player, 1, 1, move: 99);
        var (small, large) = (Cost(10), Cost(20));
        Assert.True(large <= 5 * small, $"{small} against {large} bytes");

        // Memory stands for work here: unlike time it is the same on a busy machine.
        long Cost(int side)
        {
            Map.InitEmptyMap(At(side, side));
            Battle.ShowMoveCells().MoveNext();
            var before = GC.GetAllocatedBytesForCurrentThread();
            Battle.ShowMoveCells().MoveNext();
            Assert.Equal(side * side, Battle.m_FocusUnitFMD.Count);
            var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            return bytes;
        }
    }

    private BattleCell Cell(int x, int y) => Battle.GetBattleCell(x, y)!;

    private GridPos[] Marked(Func<BattleCell, bool> mark) => [.. Battle.AllCells.Where(mark).Select(cell => cell.m_Pos)];

    private void Wall(int x, int from, int to, int gap)
    {
        for (var y = from; y <= to; y++)
            Map.GetBattlePoint(x, y)!.m_PointType = y == gap ? PointType.NORMAL : PointType.LOCK;
    }
}
