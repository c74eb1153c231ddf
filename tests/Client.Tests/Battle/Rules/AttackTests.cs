/*
 * Checks damage, critical hits and healing by running BattleCalcs on a small board and comparing
 * the outcome with numbers worked out by hand. Pair places an attacker and a neighbour to be hit,
 * Give adds buffs to one of them, and Calc hands both to CalculateAttackResult with a skill made
 * in the test. Draws, from the base class, tells how many random numbers were taken, so the tests
 * also pin when chance is consulted.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Norv.Utilities;

namespace Client.Tests.Battle.Rules;

/// <summary>
/// What skills are said to do, worked out by hand. Elements count 1.5 and 0.5 (light and dark 2), a layer of height 10% damage
/// and 5% critical hits, which double the damage.
/// </summary>
public class AttackTests : TestBattle
{
    [Theory]
    [InlineData(HeroElement.Earth, HeroElement.Water, 1.5f)]
    [InlineData(HeroElement.Earth, HeroElement.Air, 0.5f)]
    [InlineData(HeroElement.Light, HeroElement.Dark, 2f)]
    [InlineData(HeroElement.Light, HeroElement.Light, 1f)]
    [InlineData(HeroElement.None, HeroElement.Dark, 1f)]
    public void ElementsHaveTheirRivals(HeroElement attack, HeroElement defend, float scale) =>
        Assert.Equal(scale, BattleCalcs.GetElementScale(Battle.m_Settings, (int)attack, (int)defend));

    /// <summary>
    /// With 2 as the base, 3 × 2 + 5 gives 11, and 10 × 2 gives 20, which two layers above the
    /// target raise to 24 and two below lower to 16. A negative scale by itself keeps its sign, but
    /// with 1 added the result is 0 instead of -5.
    /// </summary>
    [Theory]
    // 250 against 100 counts as 2.
    [InlineData(1, 0, 0, 0, 2)]
    [InlineData(3, 5, 0, 0, 11)]
    [InlineData(10, 0, 2, 0, 24)]
    [InlineData(10, 0, 0, 2, 16)]
    [InlineData(-3, 1, 0, 0, 0)]
    [InlineData(-3, 0, 0, 0, -6)]
    public void DamageDependsOnDefenceAndHeight(float scale, float add, int height, int targetHeight, int damage)
    {
        var (attacker, defender) = Pair();
        // Heights are stored negated, so a point two layers up holds -2.
        Map.GetBattlePoint(1, 1)!.m_PointHeight = -height;
        Map.GetBattlePoint(2, 1)!.m_PointHeight = -targetHeight;
        var skill = new SkillSetting { Atktype = AtkType.Dmg, DmgType = SkillDamageType.Physic, ATKScale = scale, ATKAdd = add };
        Assert.Equal(damage, Calc(attacker, skill, false, defender).DamageValue);
        Assert.Equal(0, Draws());
    }

    /// <summary>
    /// The last row reaches certainty by height: 0.9 and two layers of 5% make 1, and 20 with 20%
    /// more is 24, doubled 48.
    /// </summary>
    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(0, 0, false)]
    [InlineData(0.9f, 2, true)]
    public void CriticalHitsTakeOneDrawWhateverTheChance(float rate, int height, bool isCrit)
    {
        var (attacker, defender) = Pair();
        Map.GetBattlePoint(1, 1)!.m_PointHeight = -height;
        var skill = new SkillSetting { Atktype = AtkType.Dmg, DmgType = SkillDamageType.Physic, ATKScale = 10, CriticalRate = rate };
        var result = Calc(attacker, skill, true, defender);
        Assert.Equal((isCrit, 1), (result.IsCrit, Draws()));
        Assert.Equal(isCrit ? 40 + 4 * height : 20, result.DamageValue);
    }

    /// <summary>A buff's fixed part counts twice, and 8% with 1% is 90 in 1000, though their sum lies a trace below.</summary>
    [Theory]
    [InlineData(0.08f, 0.01f, "8%", 89)]
    [InlineData(0.05f, 0, "20%", 199, 18u)]
    public void ChancesOfCriticalHitsAreNamedAndKept(float luck, float rate, string named, int last, params uint[] buffs)
    {
        var (attacker, defender) = (Place(UnitType.Player, 1, 1, new EnemySetting { level = 1, HP = 100, Atk = 250, Luck = luck }), Pair().Defender);
        Give(attacker, buffs);
        Assert.Equal(named, UnitAbleObj.GetAbleValue(attacker.m_BHero!, UnitAbleObj.AbleType.Luck));
        var skill = new SkillSetting { Atktype = AtkType.Dmg, ATKScale = 10, CriticalRate = rate };
        // A second generator foretells the draws of the battle's own, so both must begin with the
        // same seed.
        var stream = new MersenneTwister(0);
        Assert.Equal((true, false), (Strikes(last), Strikes(last + 1)));

        bool Strikes(int drawn)
        {
            // The battle's generator moves on for each number that doesn't match, but the match
            // itself is left for Calc to draw. As Calc takes one number, both are level again for
            // the second call. At 90 in 1000, a drawn 89 strikes and 90 doesn't.
            while (stream.Next() % 1000 != drawn)
                Manager.BattleRandom.Next();
            return Calc(attacker, skill, true, defender).IsCrit;
        }
    }

    [Fact]
    public void NothingHurtsTheInvincible()
    {
        var (attacker, defender) = Pair();
        Give(defender, 11);
        // A certain critical hit isn't even rolled for: the result is empty and no number is
        // drawn.
        var result = Calc(attacker, new SkillSetting { Atktype = AtkType.Dmg, ATKScale = 10, CriticalRate = 1 }, true, defender);
        Assert.Equal((0, 1f, false, 0), (result.DamageValue, result.ElementRate, result.IsCrit, Draws()));
    }

    [Fact]
    public void HealingGrowsWithTheOneWhoIsHealed()
    {
        var (attacker, defender) = Pair();
        // The buff sits on the healed unit. The sum is 205.5, of which the half is dropped.
        Give(defender, 10);
        // 3 + (10 + 125) × 1.5
        Assert.Equal(205, Calc(attacker, new SkillSetting { Atktype = AtkType.Cure, ATKScale = 0.5f, ATKAdd = 10 }, true, defender).DamageValue);
    }

    [Fact]
    public void HitsShareTheWholeValue()
    {
        var result = new DefenderInfo(null, new DamageValueInfo { Value = 100 });
        Assert.Equal(100, result.GetHurt(1, 1));
        for (var i = 0; i < 3; i++)
            result.AddJumpHPWeight(1, 1);
        // The same arguments give different parts, so GetHurt keeps count of the hits, and the
        // last one takes what rounding left over: 100 - 33 - 33 = 34.
        Assert.Equal([33, 33, 34], Enumerable.Range(0, 3).Select(_ => result.GetHurt(1, 1)));
    }

    /// <summary>
    /// The two defences differ widely so that a mix-up shows: 250 against 7 would count as 35, not
    /// 2.
    /// </summary>
    private (BattleUnit Attacker, BattleUnit Defender) Pair() => (
        Place(UnitType.Player, 1, 1, new EnemySetting { level = 1, HP = 100, Atk = 250 }),
        Place(UnitType.Enemy, 2, 1, new EnemySetting { level = 1, HP = 100, PhysicalDef = 100, MagicDef = 7 }));

    private DefenderInfo Calc(BattleUnit attacker, SkillSetting skill, bool draws, BattleUnit defender) =>
        Battle.m_BattleCalc.CalculateAttackResult(Battle, attacker, attacker.m_Pos, skill, draws, [defender]).Single();
}
