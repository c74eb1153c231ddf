/*
 * Checks the numbers, texts and picture names by which units and skills are shown, without a
 * signed-in player or a scene. Each test builds a hero or skill, or takes one from the test or
 * sample settings, and compares what the display methods return with a value worked out
 * beforehand. Exact strings are expected, line breaks included, so a change of wording shows up
 * here.
 */
using Assets.Modules.Battle;
using Client.Tests.Battle.Units;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using GameCore.Tests.Sample;
using Vyr.Units;

namespace Client.Tests.Units;

public class UnitDisplayTests
{
    [Fact]
    public void CombatPowerIsOneNumber()
    {
        // 10 × √(1500/15000 × 2000 × 200/20000 × 400 × 0.5 × 2.6), without skills, badges and critical hits.
        var unit = new BHero(TestUnits.Settings, new EnemySetting { level = 1, HP = 2000, Atk = 1500, PhysicalDef = 150, MagicDef = 250 });
        // The product under the root is 1040, its root about 32.249, and ten times that 322.49, of
        // which 322 is shown. A missing hero counts as 0 instead of throwing, hence the call on
        // null below.
        Assert.Equal(322, unit.HeroPower(TestUnits.Settings));
        Assert.Equal(0, ((BHero?)null).HeroPower(TestUnits.Settings));
    }

    [Fact]
    public void AHeroCanBeSeenAtItsBest()
    {
        var best = TestUnits.Settings.Heros.Find(1)!.GetMaxStatusHero(TestUnits.Settings)!;
        Assert.Equal((5, 5, 2u), (best.Level, best.nStar, best.equipS[0].EquipId));
        var hero = SampleData.Settings.Heros.First();
        var sample = hero.GetMaxStatusHero(SampleData.Settings)!;
        // The yardstick is the same hero with one star at level 1, so the comparison holds
        // whatever figures the sample gives him.
        Assert.True(sample.HeroPower(SampleData.Settings) > new BHero(SampleData.Settings, new HeroData(Guid.Empty, Guid.Empty, hero.Id, 1) { Level = 1 }, null, null).HeroPower(SampleData.Settings));
    }

    /// <summary>
    /// In these rows the names for the targets Player and All end in "h" and those for Enemy do
    /// not. Shape, distance and range pick the number: a Diamond at distance 3 gives 03 with range
    /// 1 and 02 with range 0.
    /// </summary>
    [Theory]
    [InlineData(SpreadShape.Square, 0, 2, SkillEffectTarget.Player, "IconSkillMap35h")]
    [InlineData(SpreadShape.Diamond, 3, 1, SkillEffectTarget.Enemy, "IconSkillMap03")]
    [InlineData(SpreadShape.Diamond, 3, 0, SkillEffectTarget.All, "IconSkillMap02h")]
    [InlineData(SpreadShape.Line, 3, 0, SkillEffectTarget.Enemy, "IconSkillMap12")]
    [InlineData(SpreadShape.Line, 1, 1, SkillEffectTarget.Enemy, "IconSkillMap21")]
    [InlineData(SpreadShape.FillMap, 3, 1, SkillEffectTarget.Enemy, "IconSkillMap07")]
    public void APictureTellsWhereASkillReaches(SpreadShape shape, uint distance, uint range, SkillEffectTarget target, string name) =>
        Assert.Equal(name, new SkillSetting { SpreadShape = shape, CastDistance = distance, SpreadRange = range, aTarget = target }.AreaPicName());

    [Fact]
    public void SkillsDescribeThemselves()
    {
        var settings = SampleData.Settings;
        var skill = Skill(0.53f, 1, "0.3", "2");
        Assert.Equal(
            "[Normal] [Physical] \nEnemies in the area: 53% attack damage. 30% chance: pushed back 2 cells if there is room.",
            skill.SkillDesc(DamageType.Physic, settings, false, false));
        // The differences come from the two calls of Skill: 0.6 - 0.53 is 7% damage, 2 - 1 one
        // step of area, 3 - 2 one cell of push. The chance is 0.3 in both and is therefore not
        // mentioned.
        Assert.Equal("At Lv.2:\nDamage +7%\nArea +1\n\nAfter the hit: \nPushes +1 cell\n", skill.SkillDifferenceDesc(Skill(0.6f, 2, "0.3", "3", 12), settings, false));
        Assert.Equal("", skill.SkillDifferenceDesc(skill, settings, false));
        // This changes the skill the checks above rely on, so it has to come after them. An effect
        // in BonusThenDmgDataS is told before the damage, one in DmgThenBonusDataS after it.
        skill.BonusThenDmgDataS[0] = new BonusData(BonusIF.SkillNone, "", BonusTar.Self, BonusEffect.RemoveLastDebuff, "1", 0);
        Assert.Contains("1 bad effect. Enemies in the area", skill.SkillDesc(DamageType.Physic, settings, false, false));

        // A song without power of its own says by its effects whom it reaches, and how much each is.
        Assert.Equal("Allies in the area: Courage (Attack +20%) for 3 turns; 2 action points at once.", Effects(1001011));
        // Nobody is named twice in a row.
        Assert.Equal(
            "All allies: heals 160% attack+120. Removes 3 bad effects; Bubble Shield (Absorbs damage up to 150% of the caster's attack) for 2 turns.", Effects(1001131));

        // The first line holds the tags, such as [Normal] [Physical], so the sentence to compare
        // is the second, at index 1.
        string Effects(uint id) => settings.Skills.Find(id)!.SkillDesc(DamageType.Physic, settings, false, false).Split('\n')[1];

        static SkillSetting Skill(float scale, uint range, string chance, string cells, uint id = 11)
        {
            var skill = new SkillSetting
            {
                Id = id, Atktype = AtkType.Dmg, aTarget = SkillEffectTarget.Enemy, SpreadShape = SpreadShape.Square, SpreadRange = range, ATKScale = scale,
            };
            skill.OnLoadFinished();
            // The effect is put straight into its slot, and only once OnLoadFinished has run.
            skill.DmgThenBonusDataS[0] = new BonusData(BonusIF.SkillProb, chance, BonusTar.SkillTar, BonusEffect.Knock, cells, 0);
            return skill;
        }
    }

    /// <summary>
    /// The small figure is not proportional: twice the cost, 10000 for 5000, shows 7 and not 8.
    /// Asked for a hero skill, the same setting returns its cost unchanged.
    /// </summary>
    [Theory]
    [InlineData(5000, 4)]
    [InlineData(10000, 7)]
    [InlineData(1500, 2)]
    public void TacticsShowASmallCost(int cost, int shown)
    {
        Assert.Equal(shown, new SkillSetting { Cost = cost }.ShowCost(BSKType.TacticsSkill));
        Assert.Equal(cost, new SkillSetting { Cost = cost }.ShowCost(BSKType.HeroSKill));
    }
}
