using Assets.Modules.Battle;
using GameCore;
using GameCore.SkillGameCore;
using Vyr.Units;

namespace BattleSpace;

/// <summary>Which skills of a unit get a button, and where they come from.</summary>
public static class SkillSources
{
    public static IEnumerable<BSkill> ActiveSkills(this BHero unit, BSKType kind) => unit.GetSkillS(kind).Where(skill => skill.SkillType == SkillType.ACTIVE);

    /// <summary>The first of the unit's badges that gives the skill.</summary>
    public static BadgeSkillComparison? BadgeOf(this BHero unit, BSkill skill, GameSettingContext settings) =>
        BadgeSkillComparison.Of(unit.badgeS, settings).Find(badge => badge.ConformSkillId(skill.uXID));
}
