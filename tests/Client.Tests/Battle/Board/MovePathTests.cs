/*
 * Checks the search for walking paths on small boards by comparing which cells come back, how
 * many, and by which steps. The tests shape the map and place units first, because terrain and
 * units decide the result. Search holds the ordinary call with its defaults, while scripted moves
 * and the way to a single goal go to the map directly.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;

namespace Client.Tests.Battle.Board;

public class MovePathTests : TestBattle
{
    /// <summary>
    /// From the corner, 4 points buy 6 steps, and the cells at distance 0 to 6 number 1 + 2 + ... +
    /// 7 = 28. With 10 points, 15 steps miss only the 3 + 2 + 1 cells at the far corner. A single
    /// point buys no step.
    /// </summary>
    [Theory]
    // 3 cells for two action points; the board is 10 by 10, and the start counts too.
    [InlineData(1, 1, 1)]
    [InlineData(2, 1, 10)]
    [InlineData(4, 1, 28)]
    [InlineData(10, 1, 94)]
    [InlineData(4, 5, 75)]
    public void EveryCellInReachIsFoundOnce(int rap, int start, int count)
    {
        var paths = Search(Place(UnitType.Player, start, start), rap);
        Assert.Equal(count, paths.Select(path => path.vTo).Distinct().Count());
        Assert.Equal(count, paths.Count);
        // Replays the steps from the start, so a path whose steps don't lead to its own end fails
        // even if the counts are right.
        Assert.All(paths, path => Assert.Equal(path.vTo, path.passSteps.Aggregate(path.vFrom, (pos, step) => pos + step.Direct.ToStep())));
        Assert.Equal((0, new GridPos(start, start)), (paths[^1].nCostStep, paths[^1].vTo));
    }

    /// <summary>
    /// A jump limits climbing but not descending: 2 up stops the walker, 3 down doesn't. The flier
    /// passes the locked cell x without being able to end there, hence 4 of 5.
    /// </summary>
    [Theory]
    // Cells (1, 1) to (5, 1) in a row, with these heights in layers; a jump of 1.
    [InlineData("0 1 2 3 4", ForceType.Army, 5)]
    [InlineData("0 2 0 0 0", ForceType.Army, 1)]
    [InlineData("3 0 0 0 0", ForceType.Army, 5)]
    [InlineData("0 2 0 x 0", ForceType.Air, 4)]
    [InlineData("0 0 x 0 0", ForceType.Army, 2)]
    public void UnitsClimbAsTheyCan(string heights, ForceType force, int reached)
    {
        Map.InitEmptyMap(new GridPos(5, 1));
        foreach (var (x, height) in heights.Split(' ').Index())
        {
            // Index counts from 0 and the board from 1. Height is stored negated, so 2 layers up
            // become -2.
            var point = Map.GetBattlePoint(x + 1, 1)!;
            if (height == "x")
                point.m_PointType = PointType.LOCK;
            else
                point.m_PointHeight = -int.Parse(height);
        }
        Assert.Equal(reached, Search(Place(UnitType.Player, 1, 1, Walker(force)), 8).Count);
    }

    [Fact]
    public void MovesEndAtEnemiesAndInTheirZones()
    {
        Map.InitEmptyMap(new GridPos(6, 1));
        var unit = Place(UnitType.Player, 1, 1);
        var friend = Place(UnitType.Player, 2, 1);
        Assert.Equal(6, Search(unit, 4).Count);
        // A unit that may not be crossed still has its cell in the result; only the cells behind
        // it are missing. A zone works alike: (4, 1) is entered, (5, 1) is not.
        Assert.Equal(2, Search(unit, 4, other => other != friend).Count);
        Assert.Equal(4, Search(unit, 4, zones: [new GridPos(4, 1)]).Count);
    }

    [Fact]
    public void ScriptsMoveUnitsOverAnything()
    {
        Map.GetBattlePoint(1, 1)!.m_Point4WayType = [WayType.CANTMOVE, WayType.CANTMOVE, WayType.CANTMOVE, WayType.CANTMOVE];
        Map.GetBattlePoint(2, 1)!.m_PointHeight = -9;
        var unit = Place(UnitType.Player, 1, 1);
        Assert.Single(Search(unit, 4));
        // Zero points, closed sides and a height of 9 would each stop an ordinary walk.
        var paths = Map.GetAllFindMovePath(unit, unit.m_Pos, 0, Battle.GetBattleUnitByPos, _ => true, new HashSet<GridPos>(), [], [], true, 2);
        Assert.Contains(paths, path => path.vTo == new GridPos(3, 1) && path.passSteps[0] == new MoveStep(MoveDirect.RIGHT, WayType.MOVE));
    }

    /// <summary>
    /// Three ways of 3 steps lead to (3, 2), and the one that begins with UP wins. Staying put
    /// gives a path without steps, which differs from null, no path.
    /// </summary>
    [Theory]
    [InlineData(3, 2, "UP, RIGHT, RIGHT")]
    [InlineData(1, 1, "")]
    [InlineData(10, 10, null)]
    public void OfEquallyShortWaysTheFirstCounts(int x, int y, string? steps)
    {
        var path = Map.GetFindMovePath(Place(UnitType.Player, 1, 1), new GridPos(1, 1), new GridPos(x, y), [], new HashSet<GridPos>(), false);
        Assert.Equal(steps, path == null ? null : string.Join(", ", path.passSteps.Select(step => step.Direct)));
    }

    private List<FindMoveData> Search(BattleUnit unit, int rap, Func<BattleUnit, bool>? canCross = null, HashSet<GridPos>? zones = null) =>
        Map.GetAllFindMovePath(unit, unit.m_Pos, rap, Battle.GetBattleUnitByPos, canCross ?? (_ => true), zones ?? [], [], [], false, 2);

    private static EnemySetting Walker(ForceType force) => new() { level = 1, HP = 9, Move = 3, Jump = 1, Forcetype = force };
}
