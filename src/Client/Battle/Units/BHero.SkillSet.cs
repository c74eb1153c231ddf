/*
 * Gives a new unit its skills, each with a kind and an index. CalcSkill picks the routine for the
 * unit's type, and all of them end in GiveSkill, which hands the skill to UpdateSkill. Heroes read
 * heroStatus and m_BadgeS, so the row and the badges have to be loaded first. One index runs on
 * through the optional skills, so the order of the calls decides which number each of them gets.
 */
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <remarks>A skill keeps its place among the unit's skills even where another one could not be given.</remarks>
public partial class BHero
{
    private const int FullAoyi = 100;

    /// <summary>The power at which the special skill is ready; 0 for units without one.</summary>
    public int m_MaxAoyi { get; private set; }

    /// <summary>
    /// A unit whose row is missing gets no skills; a hero needs its record as well.
    /// </summary>
    private void CalcSkill(GameSettingContext settings, HeroEquipData[] equipDatas)
    {
        if (dataType == DataType.Enemy && xmlEnemy is { } enemy)
            GiveEnemySkills(settings, enemy);
        else if (dataType == DataType.Monster && xmlMonster is { } monster)
            GiveMonsterSkills(settings, monster.AtkSkill);
        else if (dataType == DataType.Hero && xmlHero is { } hero && dbHero is { } record)
            GiveHeroSkills(settings, hero, record, equipDatas);
    }

    private void GiveEnemySkills(GameSettingContext settings, EnemySetting enemy)
    {
        GiveSkill(settings, BSKType.AtkSkill, enemy.AtkSkill, 0);
        GiveSkill(settings, BSKType.HeroSKill, enemy.SkillId1, 1);
        GiveSkill(settings, BSKType.HeroSKill, enemy.SkillId2, 2);
        // Places 0 to 2 are taken even if those skills are unknown. Tactics thus get 3 without a
        // special skill and 4 with one.
        var index = 3;
        // Without a row for the special skill the gauge's maximum stays 0.
        if (settings.Skills.Find(enemy.SpSkill) != null)
        {
            GiveSkill(settings, BSKType.SPSKill, enemy.SpSkill, index++);
            m_MaxAoyi = FullAoyi;
        }
        GiveSkillIfKnown(settings, BSKType.TacticsSkill, enemy.TacticsSkill, ref index);
        GiveSkillIfKnown(settings, BSKType.TalentSKill, enemy.PassiveSkill, ref index);
    }

    private void GiveMonsterSkills(GameSettingContext settings, uint attack)
    {
        GiveSkill(settings, BSKType.AtkSkill, attack, 0);
        // The attack holds place 0, so the recorded skills start at 1.
        foreach (var (index, skill) in (dbMonster?.SkillDatas ?? []).Index())
            GiveSkill(settings, BSKType.HeroSKill, skill.SkillId, index + 1);
    }

    private void GiveHeroSkills(GameSettingContext settings, HeroSetting hero, HeroData record, HeroEquipData[] equipDatas)
    {
        GiveSkill(settings, BSKType.AtkSkill, hero.AtkSkillID, 0);
        GiveSpecialSkill(settings, hero, record);
        // The attack has place 0 and the special skill place 1, whether or not they could be
        // given.
        var index = 2;
        foreach (var group in hero.SkillGroups)
        {
            var skills = SkillsOf(settings, group);
            // A group with nothing learned gives its first skill, and an empty one still uses up a
            // place with id 0. A learned skill is given only if it belongs to the group.
            if (record.GetSkillData(group) is not { } learned)
                GiveSkill(settings, BSKType.HeroSKill, skills.FirstOrDefault()?.Id ?? 0, index++);
            else if (skills.Any(skill => skill.Id == learned.SkillId))
                GiveSkill(settings, BSKType.HeroSKill, learned.SkillId, index++);
        }
        GiveSkillIfKnown(settings, BSKType.TalentSKill, heroStatus?.TalentSkillId ?? 0, ref index);
        GiveBadgeSkills(settings, ref index);
        GiveSkillIfKnown(settings, BSKType.TacticsSkill, heroStatus?.TacticsSkillId ?? 0, ref index);
        // Pieces without a row are dropped. The running index keeps their skills from replacing
        // the hero's own talent, which has the same kind.
        foreach (var piece in equipDatas.Select(equip => settings.HeroEquips.Find(equip.EquipId)).OfType<HeroEquipSetting>())
            GiveSkill(settings, BSKType.TalentSKill, (uint)piece.AddSkill, index++);
    }

    private void GiveSpecialSkill(GameSettingContext settings, HeroSetting hero, HeroData record)
    {
        var skill = record.GetSkillData(hero.AoyiGroupId)?.SkillId ?? SkillsOf(settings, hero.AoyiGroupId).FirstOrDefault()?.Id;
        // The badges' cost is taken off only where a skill was found: a cost of 20 leaves 80.
        m_MaxAoyi = skill == null ? FullAoyi : FullAoyi - BadgeAoyiSkillCost;
        GiveSkill(settings, BSKType.SPSKill, skill ?? 0, 1);
    }

    private void GiveBadgeSkills(GameSettingContext settings, ref int index)
    {
        // Badges without a group are dropped before counting, so place 0 is the first group that
        // is found, not necessarily the first badge.
        foreach (var (place, group) in m_BadgeS.Values.Select(badge => badge.GetGroupSetting(settings)).OfType<BadgeGroupSetting>().Index())
        {
            foreach (var skill in group.AllSkill.Select(settings.Skills.Find).OfType<SkillSetting>())
            {
                var kind = skill.Skilltype != SkillType.ACTIVE ? BSKType.BadgePassiveSkill : place == 0 ? BSKType.BadgeSkill1 : BSKType.BadgeSkill2;
                GiveSkill(settings, kind, skill.Id, index++);
            }
        }
    }

    /// <summary>
    /// The index moves on only when the skill has a row, so an unknown id leaves no gap.
    /// </summary>
    private void GiveSkillIfKnown(GameSettingContext settings, BSKType kind, uint id, ref int index)
    {
        if (settings.Skills.Find(id) != null)
            GiveSkill(settings, kind, id, index++);
    }

    /// <summary>
    /// The answer of UpdateSkill is ignored: a refused skill just leaves its index empty.
    /// </summary>
    private void GiveSkill(GameSettingContext settings, BSKType kind, uint id, int index) =>
        UpdateSkill(new BSkill(kind, id, index, settings), true);

    private static List<SkillSetting> SkillsOf(GameSettingContext settings, uint group) => settings.GroupOfSkill.GetValueOrDefault(group) ?? [];
}
