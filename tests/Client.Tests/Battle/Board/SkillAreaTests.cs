/*
 * Checks which cells a skill can be aimed at, which cells an aim then covers, and which units are
 * hit there. Most tests ask Areas for a dictionary from aim to covered cells and turn one side of
 * it into text with Describe. Since that text is compared whole, the order of the cells counts as
 * much as their presence.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;

namespace Client.Tests.Battle.Board;

/// <summary>Skills used from (5, 5).</summary>
public class SkillAreaTests : TestBattle
{
    /// <summary>
    /// The locked cell (7, 5) drops out only for the shape that looks at terrain. The two
    /// ShiftAttack shapes aim up to one cell less than their distance: 3 gives cells one and two
    /// away, 1 gives none.
    /// </summary>
    [Theory]
    [InlineData(SpreadShape.Diamond, 1, 0, "54 45 55 65 56")]
    [InlineData(SpreadShape.Square, 0, 1, "55")]
    [InlineData(SpreadShape.Line, 3, 1, "56 65 54 45")]
    [InlineData(SpreadShape.ShiftAttack_NotLookTerrain, 3, 0, "56 57 65 75 54 53 45 35")]
    [InlineData(SpreadShape.ShiftAttack_LookTerrain, 3, 0, "56 57 65 54 53 45 35")]
    [InlineData(SpreadShape.ShiftAttack_NotLookTerrain, 1, 0, "")]
    public void SkillsCanBeAimed(SpreadShape shape, uint distance, uint range, string cells)
    {
        Map.GetBattlePoint(7, 5)!.m_PointType = PointType.LOCK;
        Assert.Equal(cells, Describe(Areas(shape, distance, range).Keys));
    }

    /// <summary>
    /// For Line, the distance is the length and the range widens it to both sides: 3 long and 1 + 1
    /// + 1 wide makes 9 cells. ShiftAttack covers the cells passed on the way as well as the aim.
    /// </summary>
    [Theory]
    [InlineData(SpreadShape.Square, 0, 1, 5, 5, "44 54 64 45 55 65 46 56 66")]
    [InlineData(SpreadShape.Diamond, 1, 1, 5, 6, "55 46 56 66 57")]
    [InlineData(SpreadShape.Line, 3, 1, 5, 6, "56 66 46 57 67 47 58 68 48")]
    [InlineData(SpreadShape.ShiftAttack_NotLookTerrain, 3, 0, 5, 7, "56 57")]
    [InlineData(SpreadShape.ShiftAttack_NotLookTerrain, 4, 0, 8, 5, "75 65 85")]
    public void SkillsReachWhatIsAround(SpreadShape shape, uint distance, uint range, int x, int y, string cells) =>
        Assert.Equal(cells, Describe(Areas(shape, distance, range)[new GridPos(x, y)]));

    [Fact]
    public void HeightsAreOutOfReachOnlyForSomeSkills()
    {
        Map.GetBattlePoint(5, 6)!.m_PointHeight = -2;
        // The five are the user's own cell and its four neighbours. With the height check only the
        // raised neighbour is lost.
        Assert.Equal(5, Areas(SpreadShape.Diamond, 1, 0).Count);
        Assert.Equal(4, Areas(SpreadShape.Diamond, 1, 0, true).Count);
    }

    [Fact]
    public void SomeSkillsReachTheWholeBoard()
    {
        var areas = Areas(SpreadShape.FillMap, 0, 0);
        Assert.Equal((100, 100), (areas.Count, areas[new GridPos(10, 10)].Count));
    }

    [Theory]
    [InlineData(UnitType.Player, AtkType.Cure, "Player Other")]
    [InlineData(UnitType.Enemy, AtkType.Dmg, "Player Other")]
    [InlineData(UnitType.Player, AtkType.None, "")]
    public void SkillsKnowWhomTheyAreFor(UnitType user, AtkType kind, string reached)
    {
        var skill = new SkillSetting { SpreadShape = SpreadShape.Square, SpreadRange = 1, Atktype = kind };
        var attacker = Place(user, 5, 5);
        // At 0 HP the user is left out, although it stands inside its own square. Otherwise the
        // cure would name a second Player.
        attacker.m_BHero!.m_HP = 0;
        Place(UnitType.Player, 4, 5);
        Place(UnitType.Enemy, 6, 5);
        Place(UnitType.Other, 5, 6);
        // With no cast distance the own cell is the sole aim, so joining the areas can't list a
        // unit twice.
        var units = SkillAreas.GetSkillCastEffectUnits(skill, Battle, Map, attacker).SelectMany(area => area.Value);
        Assert.Equal(reached, string.Join(" ", units.Select(unit => unit.UnitType)));
    }

    [Fact]
    public void AnAttackBeginsAsNearAsPossible()
    {
        var skill = new SkillSetting { SpreadShape = SpreadShape.Diamond, CastDistance = 1 };
        // Sorted by steps from (2, 5): 45 is 2 away, 55 is 3, and the other three are 4 away and
        // keep the order in which they are aimed at.
        Assert.Equal("45 55 54 65 56", Describe(SkillAreas.GetFirstAtkPos(Battle, Map, skill, new GridPos(2, 5), 1, ForceType.Army, new GridPos(5, 5))));
    }

    private OrderedDictionary<GridPos, List<GridPos>> Areas(SpreadShape shape, uint distance, uint range, bool checksHeight = false) =>
        SkillAreas.GetSkillCastEffectPos(Battle, Map, new GridPos(5, 5), shape, range, distance, 1, ForceType.Army, checksHeight, false);

    /// <summary>
    /// Writes (5, 4) as 54. This can be read back only while both coordinates have one digit.
    /// </summary>
    private static string Describe(IEnumerable<GridPos> cells) => string.Join(" ", cells.Select(pos => $"{pos.x}{pos.y}"));
}
