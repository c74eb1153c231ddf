/*
 * Gathers the enemies and skills that a player can meet in the sample, and checks that together
 * they use the kinds of rule that battle knows. The static fields build on one another: layouts
 * give births, births and events give enemies, and enemies, heroes, equipment and monsters give
 * skills. EveryKindOfRuleIsMet compares these with the values of the enums and with a list of
 * special cases. The other tests go through the whole skill tables instead, met or not, and look
 * at buffs, levels and descriptions.
 */
using Assets.Modules.Battle;
using Client.Tests.Battle.Events;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.SkillGameCore;
using GameCore.Tests.Sample;
using Vyr.Units;
using static Assets.Modules.Battle.MapUnitBirthPos;

namespace Client.Tests.Sample;

/// <summary>The sample shows every rule of battle. Only what a player meets counts: a row that no stage, hero or monster names does not.</summary>
public sealed class SampleRuleTests
{
    /// <summary>
    /// The fields below read this one and each other while they are initialized, so their order
    /// matters: Settings, Births, Enemies, Skills.
    /// </summary>
    private static readonly GameSettingContext Settings = SampleData.Settings;
    private static readonly MapUnitBirthPos[] Births = [.. SampleEventTests.Layouts.Values.SelectMany(layout => layout.BirthPoints)];

    /// <summary>
    /// A birth point can name up to three units, and an event can bring one more. Ids are made
    /// distinct before the lookup, and OfType drops the nulls of ids that have no row.
    /// </summary>
    private static readonly EnemySetting[] Enemies =
    [
        .. Births.SelectMany(birth => new[] { birth.uHeroID, birth.uHero2ID, birth.uHero3ID })
            .Concat(SampleEventTests.Layouts.Values.SelectMany(layout => layout.Events).Select(place => place.GetParamHeroID()))
            .Distinct().Select(Settings.Enemys.Find).OfType<EnemySetting>(),
    ];

    /// <summary>
    /// The same skill may appear several times, which does no harm where only its presence is asked
    /// for. Heroes whose SortNum is 0 are left out. Of each skill group only the first row is
    /// taken, so a rule that appears only at a later level doesn't count as met through a hero.
    /// </summary>
    private static readonly SkillSetting[] Skills =
    [
        .. Enemies.SelectMany(enemy => new[] { enemy.AtkSkill, enemy.SkillId1, enemy.SkillId2, enemy.SpSkill, enemy.PassiveSkill, enemy.TacticsSkill })
            .Concat(Settings.HeroStatus.SelectMany(status => new[] { status.TalentSkillId, status.TacticsSkillId }))
            .Concat(Settings.HeroEquips.Select(piece => (uint)piece.AddSkill))
            .Concat(Settings.Monsters.SelectMany(monster => monster.AllRandomSkills.Select(skill => skill.SkillId)))
            .Select(Settings.Skills.Find).OfType<SkillSetting>(),
        .. Settings.Heros.Where(hero => hero.SortNum != 0).SelectMany(hero => hero.SkillGroups.Append(hero.AoyiGroupId)).Select(group => Settings.GroupOfSkill[group][0]),
    ];

    /// <summary>
    /// Fails when the sample loses its last example of a rule, or when an enum gains a value that
    /// the sample doesn't show yet.
    /// </summary>
    [Fact]
    public void EveryKindOfRuleIsMet()
    {
        // Effects before and after the damage are pooled, so a kind that is used on either side
        // counts.
        var effects = Skills.SelectMany(EffectsOf).ToList();
        // Enemies that share an AI group add its rows once, and a group without rows adds nothing.
        var rules = Enemies.Select(enemy => enemy.AiGroupId).Distinct().SelectMany(group => Settings.BattleAis.TryFindGroup(group, out var rows) ? rows : []).ToList();
        // Only rules whose act is a skill have a SkillID and a SelectRule1 to look at, hence the
        // separate list.
        var choices = rules.Select(rule => rule.AiAct).OfType<AiActSkill>().ToList();
        (string What, bool IsMet)[] others =
        [
            ("a cost in HP", Skills.Any(skill => skill.CostHp > 0)),
            ("a cost in a share of HP", Skills.Any(skill => skill.CostHpPercent > 0)),
            ("an effect before the damage", Skills.Any(skill => skill.IsAtk && skill.BonusThenDmgDataS[0].bonusEffect != BonusEffect.None)),
            ("a territory against opponents", Skills.Any(skill => skill is { Skilltype: SkillType.Territory, aTarget: SkillEffectTarget.Enemy })),
            ("a rule that names its skill", choices.Exists(act => act.SkillID != 0)),
            ("an enemy with a special", Enemies.Any(enemy => enemy.SpSkill != 0)),
            ("an enemy with tactics", Enemies.Any(enemy => enemy.TacticsSkill != 0)),
            ("a hero as an enemy", Enemies.Any(enemy => enemy.dataType == EnemySetting.DataType.Hero)),
            ("a drop for a quest", Enemies.Any(enemy => enemy.DropDropQuestItemDatas.Any(drop => Settings.Quests.Find(drop.uQuestID) != null))),
            ("a third side from the start", Births.Any(birth => birth.cBirthType == BirthType.Other)),
            ("a chance to appear", Births.Any(birth => birth.nAppearProb != 0)),
            ("a lent hero", Settings.Stages.SelectMany(stage => stage.helping_hero).Any(id => Settings.Enemys.Find(id) != null)),
            ("a hero who must stay behind", Settings.Stages.Any(stage => stage.uLockHeros.Count > 0)),
        ];

        // Everything missing is collected before the assertion, so one run names all the gaps.
        // Each enum is compared with the values met, and each special case adds its words when its
        // condition is false.
        string[] missing =
        [
            .. Missing(effects.Select(effect => effect.bonusEffect)), .. Missing(effects.Select(effect => effect.bonusIF)),
            .. Missing(effects.Select(effect => effect.bonusTar)), .. Missing(Skills.SelectMany(BuffsOf).Select(id => Settings.Buffs.Find(id)!.Buff_type)),
            .. Missing(Skills.Select(skill => skill.aTarget)), .. Missing(Skills.Select(skill => skill.costType)),
            .. Missing(Skills.Select(skill => skill.Skilltype)), .. Missing(Skills.Select(skill => skill.SpreadShape)),
            .. Missing(rules.Select(rule => rule.CondType)), .. Missing(rules.Select(rule => rule.ActType)),
            .. Missing(choices.Select(act => act.SelectRule1)), .. Missing(Births.Select(birth => birth.aDefaultAT)),
            .. others.Where(other => !other.IsMet).Select(other => other.What),
        ];
        Assert.True(missing.Length == 0, $"No player meets: {string.Join(", ", missing)}");
    }

    /// <summary>At each of its checks, a passive skill takes its row from all others who have it from the same unit.</summary>
    [Fact]
    public void NoPassiveSkillSharesABuffWithAnActiveOne() => Assert.Empty(
        Settings.Skills.Where(skill => skill.Skilltype == SkillType.ACTIVE).SelectMany(BuffsOf)
            .Intersect(Settings.Skills.Where(skill => skill.Skilltype != SkillType.ACTIVE).SelectMany(BuffsOf)));

    /// <summary>Whoever pays for a skill's next level reads what becomes better.</summary>
    [Fact]
    public void EveryLevelOfASkillReadsDifferently() => Assert.Empty(
        from levels in Settings.GroupOfSkill.Values
        from pair in levels.Zip(levels.Skip(1))
        where Read(pair.First) == Read(pair.Second)
        select $"{pair.Second}");

    /// <summary>Whether written by hand or put together from its effects.</summary>
    [Fact]
    public void EveryDescriptionOfASkillEndsWithAFullStop() => Assert.Empty(
        from skill in Settings.Skills
        let text = skill.GetSkillComment(DamageType.Physic, skill.Skilltype == SkillType.ACTIVE ? BSKType.HeroSKill : BSKType.TalentSKill, Settings)
        where !text.TrimEnd().EndsWith('.')
        select $"{skill.Id}: {text}");

    /// <summary>Some effects have no words: a skill that has one needs a comment.</summary>
    [Fact]
    public void NoDescriptionLeavesAnEffectOut() => Assert.Empty(
        from skill in Settings.Skills
        where skill.Comment == ""
        from effect in EffectsOf(skill)
        where effect.SetEffectDesc(Settings) == ""
        select $"{skill.Id}: {effect.bonusEffect}");

    /// <summary>
    /// Only effects of the kind Buff are asked for ids, since the ids are then looked up in the
    /// table of buffs. A buff used twice by a skill comes twice.
    /// </summary>
    internal static IEnumerable<uint> BuffsOf(SkillSetting skill) =>
        EffectsOf(skill).Where(effect => effect.bonusEffect == BonusEffect.Buff).SelectMany(effect => effect.ReadIds());

    /// <summary>
    /// What two neighbouring levels are compared by. They count as alike only if description,
    /// cooldown and cost are all equal, so a level that merely costs less is different enough.
    /// </summary>
    private static (string, int, int) Read(SkillSetting skill) =>
        (skill.SkillDesc(DamageType.Physic, Settings, false, false), skill.CDTime, skill.Cost);

    /// <summary>
    /// Joins the effects before the damage with those after it. Entries of the kind None are
    /// skipped, or they would be reported as effects without words.
    /// </summary>
    private static IEnumerable<BonusData> EffectsOf(SkillSetting skill) =>
        skill.BonusThenDmgDataS.Concat(skill.DmgThenBonusDataS).Where(effect => effect.bonusEffect != BonusEffect.None);

    /// <summary>
    /// Names the values of the enum that nobody met, with the type in front because the message
    /// mixes many enums. If SkillType.ACTIVE is met and SkillType.Territory is not, the result
    /// holds "SkillType.Territory". A value called None is left out by its name, whatever its
    /// number.
    /// </summary>
    private static IEnumerable<string> Missing<T>(IEnumerable<T> met)
        where T : struct, Enum => Enum.GetValues<T>().Except(met).Where(kind => $"{kind}" != "None").Select(kind => $"{typeof(T).Name}.{kind}");
}
