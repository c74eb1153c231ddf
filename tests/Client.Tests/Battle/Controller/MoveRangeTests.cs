/*
 * Checks how far units can walk and strike, and how the board's cells are marked to show it. Tests
 * place fighters, make one of them the focus unit and run the marking routines, which read that
 * unit and leave their result in the cells and in m_FocusUnitFMD. Later routines build on this
 * state, so the order of calls matters: the move cells come before a trial move, and a path is
 * chosen before it is walked. Marked and Cell read the outcome.
 */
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
        // The gap is the one way through, and the friend stands in it. (6, 5) is exactly the 3
        // steps that 2 points buy, so only the enemy beside (5, 5) can keep the hero from it.
        Wall(4, 1, 10, gap: 5);
        var (hero, _) = (Fighter(UnitType.Player, 3, 5, rap: 2), Fighter(UnitType.Player, 4, 5));
        var enemy = Fighter(UnitType.Enemy, 5, 6);
        Assert.Contains(Battle.GetAllFindMovePath(hero), path => path.vTo == At(5, 5));
        Assert.DoesNotContain(Battle.GetAllFindMovePath(hero), path => path.vTo == At(6, 5));
        Assert.Contains(Battle.GetAllFindMovePathEndPointIncludeEnemy(hero), path => path.vTo == At(6, 5));
        // Facing UP, the enemy has (5, 5) at its back, and the hero no longer has to stop there.
        enemy.aUnitMoveDirect = MoveDirect.UP;
        Assert.Contains(Battle.GetAllFindMovePath(hero), path => path.vTo == At(6, 5));
        Assert.Empty(Battle.GetAllZOCsForUnit(Fighter(UnitType.Other, 1, 1)));
    }

    /// <summary>
    /// A go covers 3 steps here: 3 steps are one go and cost 2, the 4th begins another and makes it
    /// 4. The result is negative, a change to the points rather than a price.
    /// </summary>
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
        // Around the wall: 3 up to the gap's row, 2 across, 3 down make 8, straight through the
        // unit in the gap, which itself is 3 + 1 = 4 away. The fallen enemy is missing.
        Assert.Equal(new Dictionary<int, List<BattleUnit>> { [8] = [behind], [4] = [inGap] }, Battle.GetTargetDistance(hero));
    }

    [Fact]
    public void AnEnemyWithNoFreeCellToStrikeFromIsNoTarget()
    {
        Battle.m_NowFocusUnit = Fighter(UnitType.Player, 1, 1);
        Fighter(UnitType.Player, 1, 3);
        // The enemy looks away so that its zone doesn't interfere. Of the cells beside it, (1, 3)
        // is taken and (2, 4) is 4 steps away, which uses up all 4 points before a strike.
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
        // The routine is started but not yet stepped further, so only the first ring, the unit's
        // own cell, is marked.
        var range = Battle.StartRoutine(Battle.ShowMoveCells());
        Assert.True(Cell(1, 1).IsMove && !Cell(1, 2).IsMove);
        StepUntilDone(range);
        // (4, 1) is 3 steps away through the friend, one go. (3, 3) is 4 steps away, so it counts
        // as far and costs 4.
        Assert.Equal((true, false, -2), (Cell(4, 1).IsMove, Cell(4, 1).IsMoveFar, Cell(4, 1).m_NowCostRAP));
        Assert.Equal((true, -4), (Cell(3, 3).IsMoveFar, Cell(3, 3).m_NowCostRAP));
        Assert.False(Cell(2, 1).IsMove);
        // The other one is two goes away, which leave nothing to strike with.
        Assert.Equal([At(1, 5)], Marked(cell => cell.IsAtk));

        Battle.SetCtrlState(CtrlState.ViewMove);
        Battle.m_MoveTmpPos = At(1, 1);
        // A move in this state is only a trial: m_MoveTmpPos changes while the unit's real
        // position stays. The walk to (3, 3) would take all 4 points, so no target remains.
        Play(Battle.UnitMovinginViewMove(At(3, 3)));
        Assert.Equal((At(1, 1), At(3, 3), CtrlState.ViewMove), (Battle.m_NowFocusUnit.m_Pos, Battle.m_MoveTmpPos, Battle.ctrlState));
        Assert.Empty(Marked(cell => cell.IsAtk));
        Battle.m_NowFocusUnit.SetRAP(6);
        Play(Battle.UnitMovinginViewMove(At(2, 3)));
        Play(Battle.UnitMovinginViewMove(At(3, 3)));
        Assert.Equal([At(1, 5)], Marked(cell => cell.IsAtk));
        Battle.m_NowFocusUnit.SetRAP(4);
        // Back to 4 points: (1, 3) is within the first go, and so is (1, 4) next to the enemy,
        // which leaves 2 points for the strike.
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

    /// <summary>
    /// A strike costs 2 points, so 4 points allow two on a neighbour and 3 points one. The two
    /// danger marks exclude each other on a cell.
    /// </summary>
    [Theory]
    [InlineData(4, true), InlineData(3, false)]
    public void AnEnemyThatCanStrikeTwiceIsTheGreatestDanger(int rap, bool twice)
    {
        Fighter(UnitType.Player, 5, 6);
        Battle.m_NowFocusUnit = Fighter(UnitType.Enemy, 5, 5, rap: rap);
        Play(Battle.ShowMoveCells());
        Assert.Equal((twice, !twice), (Cell(5, 6).IsEnemyVeryDanger, Cell(5, 6).IsEnemyDanger));
        Assert.True(Cell(5, 2).IsEnemyDanger && !Cell(5, 5).IsEnemyDanger);

        Battle.GetAllMoveCellsByUnitType(UnitType.Enemy, out var go, out var once, out var plural);
        Assert.Equal(twice, plural.Contains(At(5, 6)));
        // Unlike the marks, the sets overlap: a cell in plural is in once too. The cells to go to
        // end with the unit's own and leave out those held by others.
        Assert.Contains(At(5, 6), once);
        Assert.Equal((At(5, 5), false), (go[^1], go.Contains(At(5, 6))));
    }

    [Theory]
    [InlineData(UnitType.Player), InlineData(UnitType.Other)]
    public void OfNeitherAMonsterThatActsAloneNorAThirdSideIsAnythingShown(UnitType side)
    {
        Battle.m_NowFocusUnit = Fighter(side, 5, 5, isLed: false);
        Fighter(UnitType.Enemy, 5, 6);
        Play(Battle.ShowMoveCells());
        // The paths are still found; only the marks are held back. An empty board alone would not
        // show that the routine ran.
        Assert.NotEmpty(Battle.m_FocusUnitFMD);
        Assert.Empty(Marked(cell => cell.IsMove || cell.IsAtk || cell.IsEnemyDanger || cell.IsEnemyVeryDanger));
    }

    [Fact]
    public void WhoHoversOverAClosedCellCanBeAimedAtThere()
    {
        // The gap of 0 lies outside 1 to 10, so the whole column is locked, including the cell
        // where the enemy is.
        Wall(3, 1, 10, gap: 0);
        Battle.m_NowFocusUnit = Fighter(UnitType.Player, 2, 2);
        Fighter(UnitType.Enemy, 3, 2);
        Play(Battle.ShowMoveCells());
        Assert.Equal([At(3, 2)], Marked(cell => cell.IsAtk));
        var strike = new BSkill(BSKType.HeroSKill, Strike, 0, Battle.m_Settings);
        Play(Battle.ShowSkillCells(strike));
        Assert.Equal([At(3, 2)], Marked(cell => cell.IsSkill && cell.m_Pos.x == 3));
        Assert.NotNull(new SkillPlan(Battle, Battle.m_NowFocusUnit, strike).AimAt(At(3, 2)));
    }

    [Fact]
    public void ASkillIsNearFromWhereTheUnitHasWalkedToAndFarAfterAnotherGo()
    {
        var hero = Battle.m_NowFocusUnit = Fighter(UnitType.Player, 1, 1, rap: 6, move: 1);
        Play(Battle.ShowMoveCells());
        Battle.ResetCellsStatus(true, true);
        // The skill is measured from this trial position, not from where the unit really stands.
        // Near are the cells at most 1 from (2, 1), far are those at 2, after one more step.
        Battle.m_MoveTmpPos = At(2, 1);
        Play(Battle.ShowSkillCells(new BSkill(BSKType.HeroSKill, Heal, 0, Battle.m_Settings)));
        Assert.Equal([At(1, 1), At(2, 1), At(3, 1), At(2, 2)], Marked(cell => cell is { IsCure: true, IsCureFar: false }));
        Assert.Equal([At(4, 1), At(1, 2), At(3, 2), At(2, 3)], Marked(cell => cell.IsCureFar));

        Battle.ResetCellsStatus(true, true);
        // The walk to (2, 1) takes 2 of the 3 points, and the one left doesn't pay for Heal.
        hero.SetRAP(3);
        Play(Battle.ShowSkillCells(new BSkill(BSKType.HeroSKill, Heal, 0, Battle.m_Settings)));
        Assert.Empty(Marked(cell => cell.IsCure));
    }

    [Fact]
    public void TheWalkOfTheAiCountsAtOnce()
    {
        var enemy = Battle.m_NowFocusUnit = Fighter(UnitType.Enemy, 5, 5);
        Battle.m_FocusUnitFMD = Battle.GetAllFindMovePath(enemy);
        // The path is refused until the state is ViewMove, even though the cell is within reach. A
        // cell out of reach is refused in that state too.
        Assert.False(Battle.CheckFocusUnitCanMoveThenShowStep(At(7, 5), out _));
        Battle.SetCtrlState(CtrlState.ViewMove);
        Assert.False(Battle.CheckFocusUnitCanMoveThenShowStep(At(10, 10), out _));
        Assert.True(Battle.CheckFocusUnitCanMoveThenShowStep(At(7, 5), out _));
        var ends = 0;
        Battle.OnCtrlStateChange += () => ends++;
        // No goal is passed here: the walk follows the path that the successful check has chosen.
        // InitialPos moves along, so the walk is final and not a trial.
        Play(Battle.UnitMovePos(enemy, true, false));
        Assert.Equal((At(7, 5), At(7, 5), MoveDirect.RIGHT, 1), (enemy.m_Pos, enemy.InitialPos, enemy.aUnitMoveDirect, ends));
    }

    [Fact]
    public void FourTimesTheCellsCostAtMostFiveTimesAsMuch()
    {
        // A move of 99 puts the whole board within reach, so the work depends on the board's size
        // alone.
        Battle.m_NowFocusUnit = Fighter(UnitType.Player, 1, 1, move: 99);
        var (small, large) = (Cost(10), Cost(20));
        // Work that grows with the cells would give 4 times the bytes, work that grows with their
        // square 16 times. The limit of 5 leaves some room for the first and catches the second.
        Assert.True(large <= 5 * small, $"{small} against {large} bytes");

        // Memory stands for work here: unlike time it is the same on a busy machine.
        long Cost(int side)
        {
            Map.InitEmptyMap(At(side, side));
            // A first run takes the one-time allocations out of the measurement. One MoveNext is
            // enough, since the search is finished by then, as the count of paths below confirms.
            Battle.ShowMoveCells().MoveNext();
            var before = GC.GetAllocatedBytesForCurrentThread();
            Battle.ShowMoveCells().MoveNext();
            Assert.Equal(side * side, Battle.m_FocusUnitFMD.Count);
            var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            return bytes;
        }
    }

    private BattleCell Cell(int x, int y) => Battle.GetBattleCell(x, y)!;

    /// <summary>
    /// Keeps the order of AllCells, row by row with x running first. The expected lists are written
    /// in that order.
    /// </summary>
    private GridPos[] Marked(Func<BattleCell, bool> mark) => [.. Battle.AllCells.Where(mark).Select(cell => cell.m_Pos)];

    /// <summary>
    /// Closes a column from one row to another. The gap is set to NORMAL explicitly; a gap outside
    /// the rows leaves the wall whole.
    /// </summary>
    private void Wall(int x, int from, int to, int gap)
    {
        for (var y = from; y <= to; y++)
            Map.GetBattlePoint(x, y)!.m_PointType = y == gap ? PointType.NORMAL : PointType.LOCK;
    }
}
