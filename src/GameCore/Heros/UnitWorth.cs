using GameCore.BadgesGameCore;
using GameCore.HeroEquipsGameCore;

namespace GameCore.HerosGameCore;

/// <summary>What a unit is worth before buffs. The order of the sums counts, since they are floats.</summary>
public readonly record struct UnitWorth(float Hp, float Atk, float PhysicalDef, float MagicDef, float Crit)
{
    private const float LeastHp = 50;

    public static UnitWorth OfHero(HeroStatusSetting status, int level, EquipBonus equipment, BadgeBonus badges)
    {
        return new UnitWorth(
            Grow(badges.Hp, equipment.Hp, status.GrowHp, status.BaseHp, badges.HpPercent),
            Grow(badges.Atk, equipment.Atk, status.GrowAtk, status.BaseAtk, badges.AtkPercent),
            Grow(badges.PhysicalDef, equipment.PhysicalDef, status.GrowPhysicalDef, status.BasePhysicalDef, badges.PhysicalDefPercent),
            Grow(badges.MagicDef, equipment.MagicDef, status.GrowMagicDef, status.BaseMagicDef, badges.MagicDefPercent),
            status.BaseLuck + badges.Crit + equipment.Crit);

        float Grow(float badge, float equip, float grow, float start, float percent) =>
            badge + (equip + (grow * (level - 1) + start) * (1 + percent));
    }

    /// <summary>What attacks are multiplied by: a whole number, and never 0.</summary>
    public static int GetWholePower(float power) => (int)power == 0 ? 1 : (int)power;

    /// <summary>No unit is worth less than this.</summary>
    public UnitWorth KeepFloors() =>
        new(MathF.Max(Hp, LeastHp), MathF.Max(Atk, 1), MathF.Max(PhysicalDef, 1), MathF.Max(MagicDef, 1), MathF.Max(Crit, 0));
}
