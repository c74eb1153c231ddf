/*
 * Checks a single unit on the board: where it faces and which cells it guards, when it has nothing
 * left to do, and how its gauges are bounded. Each test places its own units through TestBattle
 * and reads the state back directly after a change, without running turns.
 */
using Assets.Modules.Battle;
using BattleSpace;

namespace Client.Tests.Battle.Units;

public class BattleUnitTests : TestBattle
{
    /// <summary>
    /// From (2, 2) a unit guards its neighbours, written as x then y, except the one behind it. A
    /// diagonal tie such as (4, 4) goes to the vertical, (4, 3) to the longer horizontal, and its
    /// own cell gives LEFT.
    /// </summary>
    [Theory]
    [InlineData(4, 4, MoveDirect.UP, "32 12 23")]
    [InlineData(0, 0, MoveDirect.DOWN, "32 12 21")]
    [InlineData(4, 3, MoveDirect.RIGHT, "32 23 21")]
    [InlineData(1, 2, MoveDirect.LEFT, "12 23 21")]
    [InlineData(2, 2, MoveDirect.LEFT, "12 23 21")]
    public void UnitsGuardWhatTheySee(int x, int y, MoveDirect facing, string guarded)
    {
        var unit = Place(UnitType.Player, 2, 2);
        unit.ChangeDirectForBattle(new GridPos(x, y));
        Assert.Equal((facing, guarded), (unit.aUnitMoveDirect, string.Join(" ", unit.GetZOCPos().Select(pos => $"{pos.x}{pos.y}"))));
    }

    /// <summary>
    /// One RAP is too little to act and two are enough. Without RAP, a full gauge of 100 still
    /// keeps the turn open, while 99 does not.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 0, false)]
    [InlineData(1, 0, 0, true)]
    [InlineData(0, 100, 100, false)]
    [InlineData(0, 99, 100, true)]
    public void ATurnEndsWhenNothingIsLeftToDo(int rap, int aoyi, int maxAoyi, bool isEnd)
    {
        var unit = maxAoyi == 0 ? Place(UnitType.Enemy, 1, 1) : Place(UnitType.Enemy, 1, 1, TestUnits.Enemy());
        unit.SetRAP(rap);
        unit.UpdateAoyiPower(aoyi);
        Assert.Equal(isEnd, unit.IsEnd);
        unit.SetRAP(9);
        Assert.False(unit.IsEnd);
        Give(unit, 9);
        Assert.True(unit.IsEnd);
    }

    [Fact]
    public void AUnitThatIsPlacedAgainKeepsItsWounds()
    {
        var unit = Place(UnitType.Player, 1, 1);
        unit.UpdateHP(-40, 0, true);
        // HP lives in the BHero, so a new unit made from the same one starts at 100 - 40 = 60.
        Assert.Equal(60, Place(UnitType.Player, 2, 1, unit.m_BHero!).m_BHero!.m_HP);
    }

    [Fact]
    public void GaugesStayWithinTheirBounds()
    {
        var unit = Place(UnitType.Enemy, 1, 1);
        unit.UpdateRAP(99);
        Assert.Equal(9, unit.m_BHero!.m_RAP);
        unit.UpdateRAP(-99);
        Assert.Equal(0, unit.m_BHero.m_RAP);
        unit.UpdateHP(-1000, 4, true);
        unit.UpdateHP(50, 5, true);
        // HP stops at zero, so 50 more gives 50 and not -950. The round of death stays 4 although
        // HP returned in round 5.
        Assert.Equal((50, 4), (unit.m_BHero.m_HP, unit.DeadRound));
    }
}
