using Assets.Modules.Battle;
using GameCore;
using GameCore.HeroEquipsGameCore;

namespace Vyr.Units;

public static class HeroOtherExtensions
{
    public static string IconPath(this HeroEquipSetting equip) => $"Assets/Bundles/IconEquip/{equip.PicName}.png";

    /// <summary>The picture of the unit's stars.</summary>
    public static string ExceedName(this BHero unit) =>
        $"HeroExceed_{(unit.dataType == BHero.DataType.Monster ? unit.dbMonster?.Star : unit.dbHero?.Star) ?? 0}";

    /// <summary>The frame of a rank; the two lowest share one, and an unknown rank has none.</summary>
    public static string GetIconRankName(int rank) => rank == 0 ? GetIconRankName(1) : Ranked.Name("icon_herorank_", rank, 6);

    /// <summary>One number for how strong a unit is.</summary>
    public static int HeroPower(this BHero? unit, GameSettingContext settings)
    {
        if (unit == null)
            return 0;
        var (magicDef, physicalDef) = (unit.TotalMagicDef, unit.TotalPhysicalDef);
        var def = (magicDef + physicalDef) * 0.5f;
        var critDamage = settings.TryGetSysVal(SysValSetting.ID.CritDamageScal, out float damage) ? damage : 0;
        var crit = critDamage * unit.TotalCrit + (1 - unit.TotalCrit);
        double power = (double)unit.TotalAtkIncludeEquip / 15000 * unit.TotalHPMax * def / 20000 * (physicalDef + magicDef) * 0.5 * crit * GetGrowth(unit, settings);
        return (int)(Math.Abs(Math.Sqrt(power)) * 10);
    }

    /// <summary>What badges, skill levels and stars add.</summary>
    private static float GetGrowth(BHero unit, GameSettingContext settings)
    {
        var badges = unit.badgeS.Select(badge => settings.Badges.Find(badge.SettingId)).Where(badge => badge != null)
            .Select(badge => ((int)badge!.Rare + 0.1f) * 0.06666667f).ToArray();
        var skills = unit.GetSkillDataS();
        var special = skills.LastOrDefault(skill => skill.BSKType == BSKType.SPSKill) is { } found ? LevelsAbove1(found) : 0;
        var learned = skills.Where(skill => skill.BSKType == BSKType.HeroSKill)
            .Select(skill => LevelsAbove1(skill) is 9 ? 0.45f : LevelsAbove1(skill) * 0.05f).ToArray();
        var (badge1, badge2) = (badges.ElementAtOrDefault(0), badges.ElementAtOrDefault(1));
        var (learned1, learned2) = (learned.ElementAtOrDefault(0), learned.ElementAtOrDefault(1));
        var skillGrowth = badge2 + (badge1 + (special * 0.11111111f + (learned2 + (learned1 + 2.6f))));
        var starGrowth = badge2 + (badge1 + ((unit.nStar - 1) * 0.05f + 1));
        return skillGrowth * starGrowth;
    }

    /// <summary>The last digit of a skill's id is its level, 0 standing for 10.</summary>
    private static int LevelsAbove1(BSkillData skill) => (int)((skill.uXID % 10 + 9) % 10);
}
