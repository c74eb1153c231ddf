using GameCore.BadgesGameCore;

namespace GameCore.HerosGameCore;

/// <summary>One number for how strong a unit is. The order of the sums counts, since they are floats.</summary>
public static class CombatPower
{
    /// <param name="growth">From <see cref="GetGrowth"/>.</param>
    public static int Of(GameSettingContext settings, int attack, int hp, int physicalDef, int magicDef, float critChance, float growth)
    {
        var def = (magicDef + physicalDef) * 0.5f;
        var critDamage = settings.TryGetSysVal(SysValSetting.ID.CritDamageScal, out float damage) ? damage : 0;
        var crit = critDamage * critChance + (1 - critChance);
        double power = (double)attack / 15000 * hp * def / 20000 * (physicalDef + magicDef) * 0.5 * crit * growth;
        return (int)(Math.Abs(Math.Sqrt(power)) * 10);
    }

    /// <summary>What badges, skill levels and stars add.</summary>
    public static float GetGrowth(GameSettingContext settings, int stars, IEnumerable<BadgeData> worn, uint[] skillIds, uint? specialSkillId)
    {
        var badges = worn.Select(badge => settings.Badges.Find(badge.SettingId)).Where(badge => badge != null)
            .Select(badge => ((int)badge!.Rare + 0.1f) * 0.06666667f).ToArray();
        var special = specialSkillId is { } id ? LevelsAbove1(id) : 0;
        var learned = skillIds.Select(skill => LevelsAbove1(skill) is 9 ? 0.45f : LevelsAbove1(skill) * 0.05f).ToArray();
        var (badge1, badge2) = (badges.ElementAtOrDefault(0), badges.ElementAtOrDefault(1));
        var (learned1, learned2) = (learned.ElementAtOrDefault(0), learned.ElementAtOrDefault(1));
        var skillGrowth = badge2 + (badge1 + (special * 0.11111111f + (learned2 + (learned1 + 2.6f))));
        var starGrowth = badge2 + (badge1 + ((stars - 1) * 0.05f + 1));
        return skillGrowth * starGrowth;
    }

    /// <summary>The last digit of a skill's id is its level, 0 standing for 10.</summary>
    private static int LevelsAbove1(uint skillId) => (int)((skillId % 10 + 9) % 10);
}
