using Assets.Modules.Battle;
using GameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;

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
        var skills = unit.GetSkillDataS();
        var growth = CombatPower.GetGrowth(
            settings, unit.nStar, unit.badgeS, [.. skills.Where(skill => skill.BSKType == BSKType.HeroSKill).Select(skill => skill.uXID)],
            skills.LastOrDefault(skill => skill.BSKType == BSKType.SPSKill)?.uXID);
        return CombatPower.Of(settings, unit.TotalAtkIncludeEquip, unit.TotalHPMax, unit.TotalPhysicalDef, unit.TotalMagicDef, unit.TotalCrit, growth);
    }
}
