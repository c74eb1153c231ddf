/*
 * Puts buff attributes on one enemy and checks how BHero's totals add, bound, convert and lock
 * them. xUnit creates the class anew for each case, so buffs from one case do not reach the next.
 * A test adds its attributes with AddBuffAttr and then reads the totals, which must take account
 * of them together.
 */
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.SkillGameCore;

namespace Client.Tests.Battle.Units;

/// <summary>An enemy with 100 of everything, under buffs. The numbers were worked out by hand.</summary>
public class UnitTotalsTests
{
    private readonly BHero unit = new(TestUnits.Settings, new EnemySetting
    {
        level = 1, HP = 100, Atk = 100, PhysicalDef = 50, MagicDef = 50, RAP = 4, MaxRAP = 10, Move = 5, Jump = 2, Luck = 0.1f,
    });

    /// <summary>
    /// Scales are summed before they are applied: 0.8 and 0.5 would give 230, but attack stops at
    /// double. At the other end -1.5 is held near a fifth of the base. ALL_STATUS_ADD gives 100 ×
    /// 1.5 + 7 = 157, and DEF_ADD leaves attack alone.
    /// </summary>
    [Theory]
    [InlineData(BuffType.ATK_ADD, new[] { 0.8f, 0.5f }, 0, 200)]
    // A little less than 20 as a float.
    [InlineData(BuffType.ATK_ADD, new[] { -1f, -0.5f }, 0, 19)]
    [InlineData(BuffType.ALL_STATUS_ADD, new[] { 0.5f }, 7, 157)]
    [InlineData(BuffType.DEF_ADD, new[] { 0.5f }, 7, 100)]
    public void BonusesOnAttackHaveTheirBounds(BuffType type, float[] scales, float add, int attack)
    {
        foreach (var scale in scales)
            unit.AddBuffAttr(new BBuffAttr { Type = type, fScale = scale });
        unit.AddBuffAttr(new BBuffAttr { Type = type, fAdd = add });
        Assert.Equal(attack, unit.TotalAtkExcludeEquip);
    }

    [Fact]
    public void BonusesOnHpHaveNone()
    {
        unit.AddBuffAttr(new BBuffAttr { Type = BuffType.HP_MAX_ADD, fScale = 1.3f });
        Assert.Equal(230, unit.TotalHPMax);
        // The sum is now 1.3 - 9 = -7.7, far below nothing, and HP stops at 1.
        unit.AddBuffAttr(new BBuffAttr { Type = BuffType.HP_MAX_ADD, fScale = -9 });
        Assert.Equal(1, unit.TotalHPMax);
    }

    /// <summary>
    /// With a base of 5, -8 ends at 0, 96.7 is cut to 100, and 2.9 gives 7.9, which counts as 7.
    /// </summary>
    [Theory]
    [InlineData(-8f, 0)]
    [InlineData(96.7f, 100)]
    [InlineData(2.9f, 7)]
    public void MovesAreWholeAndNotEndless(float add, int move)
    {
        unit.AddBuffAttr(new BBuffAttr { Type = BuffType.MOVE_ADD, fAdd = add });
        Assert.Equal(move, unit.TotalMove);
    }

    [Fact]
    public void ConversionsTakeFromTheNumbersBeforeBuffs()
    {
        unit.AddBuffAttr(new BBuffAttr { Type = BuffType.ATK_ADD, fScale = 1 });
        unit.AddBuffAttr(Transform(AbleConvertTo.Move));
        unit.AddBuffAttr(Transform(AbleConvertTo.Def));
        // The rate is one point for ten of attack. Both defences gain 10, which fits the plain
        // attack of 100, while Move gains 20, which fits the doubled 200.
        Assert.Equal((25, 60, 60), (unit.TotalMove, unit.TotalPhysicalDef, unit.TotalMagicDef));

        static BBuffAttr Transform(AbleConvertTo to) => new()
        {
            Type = BuffType.ABLE_TRANSFORM, AbleConvertFrom = AbleConvertFrom.Atk, ableConvertRatioFrom = 10, AbleConvertTo = to, ableConvertRatioTo = 1,
        };
    }

    /// <summary>
    /// The lock is a share of the base of 50, and the buff alone would give 100. So 1.2 caps at 60,
    /// 0 leaves the minimum of 1, and 3 allows 150, which raises nothing.
    /// </summary>
    [Theory]
    [InlineData(1.2f, 0, 60)]
    [InlineData(0, 0, 1)]
    [InlineData(3, 0, 100)]
    public void LocksCapWhateverTheBonuses(float scale, float add, int defence)
    {
        unit.AddBuffAttr(new BBuffAttr { Type = BuffType.PDEF_ADD, fScale = 1 });
        unit.AddBuffAttr(new BBuffAttr { Type = BuffType.ABLE_MAX_LOCK, AbleConvertFrom = AbleConvertFrom.PDef, fScale = scale, fAdd = add });
        Assert.Equal((defence, 50), (unit.TotalPhysicalDef, unit.TotalMagicDef));
    }

    /// <summary>
    /// The lower of recovery and cap counts in the last two rows. In the first a cap of 1 still
    /// lets 2 through.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 2)]
    [InlineData(3, 2, 2)]
    [InlineData(1, 2, 1)]
    public void RecoveryOfActionPointsCanBeLocked(float recovery, float cap, int expected)
    {
        unit.AddBuffAttr(new BBuffAttr { Type = BuffType.TURN_END_RAP_RECOVERY, fAdd = recovery });
        unit.AddBuffAttr(new BBuffAttr { Type = BuffType.ABLE_MAX_LOCK, AbleConvertFrom = AbleConvertFrom.RapRecovery, fAdd = cap });
        Assert.Equal(expected, unit.TurnEndBuffRapRecover);
    }

    /// <summary>
    /// Chances are in thousandths and the highest scale wins without adding up: 0.25 and 0.5 give
    /// 500. A scale of 0 stands for a certain counter, 1000, which differs from having no buff.
    /// </summary>
    [Theory]
    [InlineData(new float[0], false, 0)]
    [InlineData(new[] { 0f }, true, 1000)]
    [InlineData(new[] { 0.25f, 0.5f }, true, 500)]
    public void TheBestChanceOfACounterCounts(float[] scales, bool canCounter, int chance)
    {
        foreach (var scale in scales)
            unit.AddBuffAttr(new BBuffAttr { Type = BuffType.COUNTER, fScale = scale });
        Assert.Equal((canCounter, chance, false, 0), (unit.CanCounter, unit.GetCounterProb, unit.CanSupport, unit.GetSupporuProb));
    }
}
