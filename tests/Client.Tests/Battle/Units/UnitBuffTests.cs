/*
 * Tests the buffs held by one enemy without a battle around it: which of two stays, what shields
 * and bleeding do to numbers, and how buffs are removed or run out. Apply adds a row from
 * TestUnits.Settings and Held lists the ids of those still alive, in order. xUnit makes a new
 * instance for each case, so each starts with a fresh unit.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.SkillGameCore;

namespace Client.Tests.Battle.Units;

/// <summary>Which buffs a unit has. Rows 1 to 3 share a group; 2 has the lower weight, which wins.</summary>
public class UnitBuffTests
{
    private readonly BHero unit = TestUnits.Enemy();

    /// <summary>
    /// The same buff again takes the new duration, even a shorter one. A lower weight beats a
    /// longer duration, unless it has run out. With equal weights the newcomer needs more turns: 3
    /// against 3 keeps the first, 4 replaces it. Buff 9 is of another group and joins; 7 and 8
    /// displace the earlier buff though they name no group.
    /// </summary>
    [Theory]
    [InlineData(1, 3, 1, 2, "1")]
    [InlineData(1, 3, 2, 1, "2")]
    [InlineData(2, 1, 1, 9, "2")]
    [InlineData(2, 0, 1, 9, "1")]
    [InlineData(1, 3, 3, 3, "1")]
    [InlineData(1, 3, 3, 4, "3")]
    [InlineData(1, 3, 9, 1, "1 9")]
    [InlineData(6, 3, 7, 1, "7")]
    [InlineData(1, 3, 8, 1, "8")]
    public void TheBetterBuffOfAGroupStays(uint first, int firstTurns, uint second, int secondTurns, string held)
    {
        Apply(first, firstTurns);
        Apply(second, secondTurns);
        Assert.Equal(held, Held());
        if (first == second)
            Assert.Equal(secondTurns, unit.GetAliveBuffS().Single().DurTime);
    }

    /// <summary>
    /// Damage beyond the 11 points passes through: 50 - 11 = 39. Damage of exactly 11 uses the
    /// shield up and ends the buff.
    /// </summary>
    [Theory]
    [InlineData(50, 39, 0)]
    [InlineData(11, 0, 0)]
    [InlineData(5, 0, 6)]
    public void AShieldTakesWhatItCan(int damage, int left, int shield)
    {
        // Half of an attack of 13, and 5.
        var buff = Apply(4, 1);
        Assert.Equal(11, unit.Shield);
        buff.ReduceDamage(ref damage);
        Assert.Equal((left, shield, shield > 0), (damage, unit.Shield, buff.IsAlive));
    }

    /// <summary>
    /// A tenth of the HP left, but at most the 50 in the row: 300 gives 30, and 800 would give 80.
    /// </summary>
    [Theory]
    [InlineData(300, 30)]
    [InlineData(800, 50)]
    [InlineData(0, 0)]
    public void BleedingHurtsByTheHpLeft(int hp, int damage)
    {
        Apply(5, 1);
        unit.m_HP = hp;
        Assert.Equal(damage, unit.TurnEndHpDamage);
    }

    [Fact]
    public void TheLatestBuffsAreTakenFirstAndNeverThoseOfTheGround()
    {
        foreach (var (buff, field) in new[] { (9u, false), (4u, false), (5u, true), (6u, false) })
            Apply(buff, 5, field);
        // One of a talent, which would be back at once, and one that has run out.
        Apply(10, 0, permanent: true);
        Apply(1, 0);
        // Two are taken from the end, 6 and then 4. The expired 1, the permanent 10 and the 5 of
        // the ground are passed over without using up the count.
        unit.InactiveBuff(0, true, false, 2);
        Assert.Equal("9 5 10", Held());
        // Nine are asked for but only buff 9 can be taken, so a count that is too high does no
        // harm.
        unit.InactiveBuff(2, false, false, 9);
        Assert.Equal("5 10", Held());
        unit.ClearFieldBuff();
        Assert.Equal("10", Held());
    }

    [Fact]
    public void ABuffEndsInTheTurnsOfItsSide()
    {
        // One turn, counted in those of the enemy: the player's tick leaves it alone, the enemy's
        // first tick ends the effect, and the second removes its numbers.
        Apply(9, 1);
        Assert.True(unit.CannotAction && unit.CannotMove && !unit.CannotSkill);
        unit.TickBuffTurnEnd(BattleBase.TurnType.PLAYER);
        Assert.True(unit.CannotAction);
        unit.TickBuffTurnEnd(BattleBase.TurnType.ENEMY);
        Assert.False(unit.CannotAction);
        // Its numbers count until it is gone.
        unit.ReCalcBuffAttr();
        Assert.Single(unit.GetBuffAttrS(BuffType.FREEZE));
        unit.TickBuffTurnEnd(BattleBase.TurnType.ENEMY);
        unit.ReCalcBuffAttr();
        Assert.Empty(unit.GetBuffAttrS(BuffType.FREEZE));
    }

    /// <summary>
    /// The unit is both giver and taker, and the turns are counted in those of ENEMY. Zero turns
    /// without permanent gives a buff that has already run out.
    /// </summary>
    private BBuff Apply(uint id, int turns, bool field = false, bool permanent = false) => unit.ActiveBonusBuff(
        unit, TestUnits.Settings.Buffs.Find(id)!, true, turns, permanent, field, BattleBase.TurnType.ENEMY, UnitType.None);

    private string Held() => string.Join(" ", unit.GetAliveBuffS().Select(buff => buff.XID));
}
