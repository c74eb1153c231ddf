/*
 * Builds heroes, monsters, enemies and recorded units as BHero and compares their totals and skill
 * lists with numbers worked out by hand. Each kind goes through its own constructor, which takes
 * the settings and the unit's record, and the totals are then read from properties. Expected
 * values are often written as sums, so that a failing total can be traced to level, equipment,
 * badge or gene. Two helpers at the end build badge abilities.
 */
using Assets.Modules.Battle;
using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;

namespace Client.Tests.Battle.Units;

/// <summary>What units are worth, worked out by hand.</summary>
public class UnitStatusTests
{
    /// <summary>
    /// Four levels bring 40 HP, 8 attack and 4 defence, so each level is worth 10, 2 and 1. The
    /// added 1 and 4 come from the pieces worn when no equipment is given. Magic defence and the
    /// numbers on the last line do not change with the level.
    /// </summary>
    [Theory]
    [InlineData(1, 100, 50 + 1, 30 + 4)]
    [InlineData(5, 140, 58 + 1, 34 + 4)]
    public void AHeroGrowsByLevelAndWearsThePlainestPieces(int level, int hp, int atk, int def)
    {
        var hero = TestUnits.Hero(level);
        Assert.Equal((hp, atk, def, 20), (hero.TotalHPMax, hero.TotalAtkExcludeEquip, hero.TotalPhysicalDef, hero.TotalMagicDef));
        Assert.Equal((4, 10, 3, 1, 0.25f), (hero.TotalRAP, hero.TotalMaxRAP, hero.TotalMove, hero.TotalJump, hero.TotalCrit));
    }

    [Theory]
    // 20 + 2 × 5 more HP; a power of 1.5 + 2 × 0.7 counts as 2.
    [InlineData(2, 170, 2, 4)]
    [InlineData(3, 140, 1, 3)]
    public void APieceAboveItsLimitGivesNothing(int step, int hp, float power, int move)
    {
        var hero = TestUnits.Hero(5, [new HeroEquipData { EquipId = 2, EquipClass = (byte)EquipClass.Weapon, IsEquiped = true, Step = step }]);
        Assert.Equal((hp, power, move), (hero.TotalHPMax, hero.EquipPower, hero.TotalMove));
        // At step 3 the weapon's bonuses are gone, yet it stays in the list. Piece 3 was not given
        // and fills the other place.
        Assert.Equal([2u, 3u], hero.equipS.Select(equip => equip.EquipId));
    }

    [Fact]
    public void BadgesAddNumbersSharesCountsAndATitle()
    {
        var hero = TestUnits.Hero(5, null,
        [
            new BadgeData
            {
                // The 99 of the main ability appears nowhere in the expected sum, while the
                // attached value of 2.5 is multiplied by the badge's level. The last badge in the
                // list has no slot and adds nothing.
                SettingId = 1, Slot = 1, Level = 3,
                BadgeAbleDatas = [Able(BadgeAbleData.AbleClass.Main, BadgeAbleData.AbleType.Hp, 99), Attached(BadgeAbleData.AbleType.Hp, 2.5f)],
            },
            new BadgeData
            {
                SettingId = 2, Slot = 2,
                BadgeAbleDatas =
                [
                    Attached(BadgeAbleData.AbleType.HpPercent, 1), Attached(BadgeAbleData.AbleType.Luck, 9),
                    Attached(BadgeAbleData.AbleType.AddRapLimit, 3), Attached(BadgeAbleData.AbleType.AddRapLimit, 5), Attached(BadgeAbleData.AbleType.SpSkillSpCost, 7),
                ],
            },
            new BadgeData { SettingId = 1 },
        ]);
        // 7 at level 3, 2.5 × 3 as a whole number, 5 for "Bold ... Brave", and a tenth more of 140.
        Assert.Equal(7 + 7 + 5 + 154, hero.TotalHPMax);
        // These abilities count by their number and not by their Value: two AddRapLimit raise 10
        // to 12, and one SpSkillSpCost lowers 100 to 99.
        Assert.Equal((2u, 12, 99), (hero.BadgeTitleCombineData?.Id, hero.TotalMaxRAP, hero.m_MaxAoyi));
    }

    [Theory]
    // Growth of 20, half as much again with the second star; the gene gives half of all and 14 on top; then 3 of reinforcement.
    [InlineData(101, false, 14 + 195 + 3)]
    [InlineData(7, false, 14 + 195 + 3)]
    [InlineData(101, true, (14 + 195 + 3) / 2)]
    public void AMonsterGrowsByStarAndGene(uint gene, bool isOpponent, int hp)
    {
        // Traced for the first row: 100 and a growth of 20 × 1.5 make 130, half of that on top
        // makes 195, and 14 and 3 bring it to 212. An opponent's monster has half, 106. The name
        // comes from the settings, not from the record's "M".
        var monster = new BHero(TestUnits.Settings, new MonsterData
        {
            SettingId = 1, Level = 3, Star = 2, ReinHp = 3, Gene = gene, Name = "M",
            GeneDatas = [new MonsterGeneData { Slot = 1, Level = 2 }, new MonsterGeneData { Slot = 2 }, new MonsterGeneData { Slot = 3 }],
        }, isOpponent);
        Assert.Equal((hp, 3f, 10, "Slime"), (monster.TotalHPMax, monster.EquipPower, monster.TotalMaxRAP, monster.pName));
    }

    [Fact]
    public void AnEnemyGrowsByItsOwnRow()
    {
        var enemy = TestUnits.Enemy();
        Assert.Equal((50, 13, 1f, 3, 6), (enemy.TotalHPMax, enemy.TotalAtkExcludeEquip, enemy.EquipPower, enemy.TotalMove, enemy.TotalRAP));
        Assert.Equal((99, 1, 103u, 0), (enemy.Rare, enemy.nStar, enemy.AI, enemy.GetEnemyMonsterRank));
        // Two enemies from the same row must still be told apart, so each gets an Id of its own.
        Assert.NotEqual(enemy.Id, TestUnits.Enemy().Id);
    }

    /// <summary>
    /// The fraction is cut towards zero and a result of 0 is replaced by 1: both 0.7 and -0.5
    /// become 1. Negative whole numbers stay, so -1.5 gives -1.
    /// </summary>
    [Theory]
    [InlineData(0.7f, 1)]
    [InlineData(2.9f, 2)]
    [InlineData(-0.5f, 1)]
    [InlineData(-1.5f, -1)]
    public void PowerIsWholeAndNeverNone(float power, float expected) => Assert.Equal(
        expected, new BHero(TestUnits.Settings, new EnemySetting { level = 1, OutputPower = power }).EquipPower);

    [Fact]
    public void SkillsKeepTheirPlaces()
    {
        var hero = TestUnits.Hero(1, [new HeroEquipData { EquipId = 2 }], [new BadgeData { SettingId = 1, Slot = 2 }, new BadgeData { SettingId = 2, Slot = 1 }],
            [new HeroSkillData(Guid.Empty, 2, 22), new HeroSkillData(Guid.Empty, 3, 999)]);
        // A learned skill that its group does not know is left out without a gap; a group without skills leaves one.
        Assert.Equal(
            "AtkSkill 11 0, SPSKill 51 1, HeroSKill 22 2, TalentSKill 61 4, BadgeSkill1 81 5, BadgePassiveSkill 82 6, BadgeSkill2 81 7, TacticsSkill 71 8, TalentSKill 62 9",
            Describe(hero));
        Assert.Equal(100, hero.m_MaxAoyi);
        // An enemy has another order than a hero: its hero skill comes at place 1 and its special
        // at place 3.
        Assert.Equal("AtkSkill 11 0, HeroSKill 21 1, SPSKill 51 3, TalentSKill 61 4", Describe(TestUnits.Enemy()));

        // Writes type, id and place of each skill, so that a gap in the places shows up in the
        // compared text.
        static string Describe(BHero unit) => string.Join(", ", unit.GetSkillDataS().Select(skill => $"{skill.BSKType} {skill.uXID} {skill.nIndex}"));
    }

    [Fact]
    public void AUnitWithoutRecordsIsOnlyToBeLookedAt()
    {
        var figure = new BHero(7, HeroElement.Dark);
        Assert.Equal((false, "", Guid.Empty, 7u, 1), (figure.bExist, figure.pName, figure.Id, figure.fakeID, figure.TotalHPMax));
        // The cast gives the null a type, by which the compiler picks the constructor for heroes.
        Assert.False(new BHero(TestUnits.Settings, (HeroData?)null, null, null).bExist);
    }

    [Fact]
    public void ARecordedUnitTellsItsOwnNumbers()
    {
        // Totals come straight from the record: 77 is the HP, 5 the most action points, and the
        // list from 40 on holds attack, defences, move and jump. In "11,11,x" the repeated id
        // counts once and the unreadable one is skipped.
        var log = new BattleLogHeroData($"{Guid.NewGuid()}/2/1/3/77/5/40,0,12,13,1,4,2/11,11,x/3/4");
        var unit = new BHero(TestUnits.Settings, log);
        Assert.Equal((77, 40, 12, 13, 4, 2, 5), (unit.TotalHPMax, unit.TotalAtkExcludeEquip, unit.TotalPhysicalDef, unit.TotalMagicDef, unit.TotalMove, unit.TotalJump, unit.TotalMaxRAP));
        Assert.Equal([11u], unit.AllSkill.Select(skill => skill.uXID));
    }

    private static BadgeAbleData Attached(BadgeAbleData.AbleType type, float value) => Able(BadgeAbleData.AbleClass.Attach, type, value);

    /// <summary>
    /// The record stores its enums as bytes, hence the casts.
    /// </summary>
    private static BadgeAbleData Able(BadgeAbleData.AbleClass ableClass, BadgeAbleData.AbleType type, float value) => new()
    {
        ableClass = (byte)ableClass, ableType = (byte)type, valueGroup = (byte)BadgeAbleData.ValueGroup.Medium, Value = value,
    };
}
