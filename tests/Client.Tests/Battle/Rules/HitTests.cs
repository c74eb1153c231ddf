/*
 * Checks what follows once the damage of a blow is known: HP and shields, kills, gains for the
 * attacker, pushes, buffs and the chance of capture. The constructor places two equal units side
 * by side, and the tests change them with buffs or points before the blow. Hit skips the damage
 * formula: it wraps a chosen value in a DefenderInfo and lets CalculatePostAttackBuffEffect apply
 * it, with knocks collecting where units are pushed. Skill and Bonus build the skill whose bonuses
 * are at work.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.SkillGameCore;

namespace Client.Tests.Battle.Rules;

/// <summary>What a hit does to both sides.</summary>
public class HitTests : TestBattle
{
    /// <summary>
    /// Both sides share this row, so a test that needs a difference has to make it with buffs, HP
    /// or points.
    /// </summary>
    private static readonly EnemySetting Row = new() { level = 1, HP = 200, Atk = 100, RAP = 4, MaxRAP = 9, Jump = 1, DmgType = GameCore.DamageType.Physic };

    private readonly BattleUnit attacker;
    private readonly BattleUnit defender;
    /// <summary>
    /// Filled by Hit, keyed by the cell where a pushed unit ends; it stays empty when nobody moves.
    /// </summary>
    private readonly Dictionary<GridPos, BattleUnit> knocks = [];

    public HitTests()
    {
        attacker = Place(UnitType.Player, 5, 5, Row);
        defender = Place(UnitType.Enemy, 6, 5, Row);
    }

    /// <summary>
    /// The shield is 100 / 2 + 5 = 55, so 120 leaves 200 - 65 = 135 HP and 40 takes nothing. Buff
    /// 12 keeps the last HP where 300 would kill.
    /// </summary>
    [Theory]
    // HP lost, draws, and the exchanges that rules of the computer may ask for.
    [InlineData("", 120, 80, 1, 1)]
    [InlineData("11", 120, 200, 0, 1)]
    [InlineData("13", 120, 200, 1, 0)]
    // A shield of half the attack and 5.
    [InlineData("4", 120, 135, 1, 1)]
    [InlineData("4", 40, 200, 1, 1)]
    [InlineData("12", 300, 1, 1, 1)]
    [InlineData("", 300, 0, 1, 1)]
    public void BuffsStandBetweenDamageAndHp(string buffs, long damage, int hp, int draws, uint exchanges)
    {
        Give(defender, [.. buffs.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(uint.Parse)]);
        var result = Hit(damage);
        Assert.Equal((hp, draws, exchanges), (defender.m_BHero!.m_HP, Draws(), defender.Ai!.DefendTimes));
        // Damage beyond all HP is kept as a share of full HP: (300 - 200) / 200 = 0.5.
        Assert.Equal(hp == 0 ? 0.5f : 0, result.Damage!.OverDmg);
        // No number rises from who has blocked the blow.
        Assert.Equal(buffs == "13" ? 0 : damage, result.Damage.Value);
        Assert.Equal(exchanges, attacker.Ai!.AttackTimes);
    }

    [Fact]
    public void ADeadlyBlowPassesShields()
    {
        Give(attacker, 14);
        Give(defender, 4);
        Hit(1);
        Assert.False(defender.IsAlive);
        // The shield is still whole, so the kill came past it and not by using it up.
        Assert.Equal(55, defender.m_BHero!.Shield);
    }

    [Fact]
    public void ASkillCanBeDeadlyByItself()
    {
        Hit(1, new BonusData(BonusIF.SkillNone, "", BonusTar.SkillTar, BonusEffect.ImmediateKillRate, "1", 0));
        Assert.False(defender.IsAlive);
    }

    [Fact]
    public void TheAttackerGainsByWhatItDoes()
    {
        Give(attacker, 16, 17);
        // Starting from 50 HP and 1 point leaves room for the gains: 50 + 100 = 150 is under 200,
        // and 1 + 2 + 3 = 6 is under MaxRAP 9.
        attacker.UpdateHP(-150, 1, false);
        attacker.SetRAP(1);
        Hit(200, Bonus(BonusEffect.RapSteal, "3"));
        // Half of 200; 2 for the kill and 3 that were stolen, of the 4 that there were.
        Assert.Equal((150, 6, 1), (attacker.m_BHero!.m_HP, attacker.m_BHero.m_RAP, defender.m_BHero!.m_RAP));
    }

    /// <summary>
    /// The push starts at (6, 5), away from the attacker at (5, 5). A unit at (8, 5) stops it at 7,
    /// and one at (7, 5) prevents it, which the row writes as 0, 0. A distance of 9 ends at 10
    /// instead of 15.
    /// </summary>
    [Theory]
    [InlineData("2", "", 8, 5)]
    [InlineData("9", "", 10, 5)]
    [InlineData("2", "7 5", 0, 0)]
    [InlineData("2", "8 5", 7, 5)]
    public void UnitsArePushedUntilSomethingIsInTheWay(string distance, string other, int x, int y)
    {
        if (other.Length > 0)
            Place(UnitType.Other, other[0] - '0', other[2] - '0', Row);
        Hit(1, Bonus(BonusEffect.Knock, distance));
        Assert.Equal(x == 0 ? [] : [new GridPos(x, y)], knocks.Keys);
    }

    /// <summary>
    /// An empty string means a record without buffs, as when the target resists, while null means
    /// no record at all. Two buffs in one bonus, "1/9", still take a single draw.
    /// </summary>
    [Theory]
    [InlineData(BonusTar.SkillTar, "1/9", true, "1 9", 1)]
    [InlineData(BonusTar.SkillTar, "9", false, "", 1)]
    [InlineData(BonusTar.EnemyAll, "1", true, "1", 0)]
    [InlineData(BonusTar.SeflAround8Enemy, "1", true, null, 0)]
    public void SkillsGiveBuffsToThoseWhoDoNotResist(BonusTar target, string buffs, bool isOpen, string? shown, int draws)
    {
        if (!isOpen)
            Give(defender, 15);
        var skill = Skill(new BonusData(BonusIF.SkillNone, "", target, BonusEffect.Buff, buffs, 3));
        var records = Battle.m_BattleCalc.CalculateDmgThenBonusBuff(Battle, attacker, skill, [defender], new Dictionary<Guid, DefenderInfo>());
        Assert.Equal(shown, records.Count == 0 ? null : string.Join(" ", records.Single().GetShowBuffs().Select(buff => buff.XID)));
        Assert.Equal(draws, Draws());
    }

    /// <summary>
    /// The part for excess damage is 100 times overDmg, but no more than 100, as the row with 9
    /// shows.
    /// </summary>
    [Theory]
    // 300 of 1000, 2 levels below, 50 for the damage beyond all HP.
    [InlineData(1, 0.5f, 300 - 20 + 50)]
    [InlineData(1, 9f, 300 - 20 + 100)]
    [InlineData(7, 0.5f, 0)]
    public void MonstersCanBeCaught(uint monster, float overDmg, int chance)
    {
        var prey = Place(UnitType.Enemy, 1, 1, new EnemySetting { level = 3, HP = 9, MonsterId = monster });
        Assert.Equal(chance, Battle.m_BattleCalc.GetCaptureProb(attacker, prey, overDmg));
        Assert.Equal(0, Battle.m_BattleCalc.GetCaptureProb(attacker, Place(UnitType.Player, 2, 2), overDmg));
    }

    [Theory]
    [InlineData(7, 77, 1000)]
    [InlineData(7, 78, 0)]
    [InlineData(0, 77, 0)]
    public void WithoutABlowOnlyTheLessonsMonsterIsCaught(uint lesson, uint enemy, int chance)
    {
        var prey = Place(UnitType.Enemy, 1, 1, new EnemySetting { Id = enemy, level = 3, HP = 9, MonsterId = 1 });
        // The lesson is read through the context, so this test needs rules of its own. A chance of
        // 1000 in 1000 is certain.
        var rules = new BattleCalcs(new BattleContext(Battle.m_Settings, Manager) { TutorialGroup = () => lesson });
        Assert.Equal(chance, rules.GetCaptureProb(null, prey, 0));
    }

    private DefenderInfo Hit(long damage, params BonusData[] bonuses)
    {
        var result = new DefenderInfo(defender, new DamageValueInfo { atkType = AtkType.Dmg, Value = damage });
        Battle.m_BattleCalc.CalculatePostAttackBuffEffect(Battle, attacker, BSKType.AtkSkill, Skill(bonuses), [result], knocks);
        return result;
    }

    private static SkillSetting Skill(params BonusData[] bonuses)
    {
        var skill = new SkillSetting { Id = 1, Atktype = AtkType.Dmg, aTarget = SkillEffectTarget.Enemy };
        skill.OnLoadFinished();
        // Bonuses go in after OnLoadFinished, straight into the skill's array; CopyTo throws if
        // there are more than it holds.
        bonuses.CopyTo(skill.DmgThenBonusDataS, 0);
        return skill;
    }

    private static BonusData Bonus(BonusEffect effect, string value) => new(BonusIF.SkillNone, "", BonusTar.SkillTar, effect, value, 0);
}
