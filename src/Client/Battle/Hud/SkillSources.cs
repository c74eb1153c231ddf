using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.SkillGameCore;

namespace BattleSpace;

/// <summary>Which skills of a unit get a button, and where they come from.</summary>
public static class SkillSources
{
    public static IEnumerable<BSkill> ActiveSkills(this BHero unit, BSKType kind) => unit.GetSkillS(kind).Where(skill => skill.SkillType == SkillType.ACTIVE);

    /// <summary>The first of the unit's badges that gives the skill.</summary>
    public static (BadgeSetting Badge, BadgeGroupSetting Group)? BadgeOf(this BHero unit, BSkill skill, GameSettingContext settings)
    {
        foreach (var worn in unit.badgeS)
        {
            if (worn.GetSetting(settings) is { } badge && worn.GetGroupSetting(settings) is { } group && group.AllSkill.Contains(skill.uXID))
                return (badge, group);
        }
        return null;
    }
}
