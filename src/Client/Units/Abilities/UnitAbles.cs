using Assets.Modules.Battle;

namespace Vyr.Units;

/// <summary>The numbers of a hero or monster, with all that adds to them.</summary>
public static class UnitAbles
{
    /// <summary>All of them, in the order of the detail windows.</summary>
    private static readonly AbleType[] Sheet =
    [
        AbleType.Hp, AbleType.Atk, AbleType.Power, AbleType.Luck, AbleType.PhysicalDef, AbleType.MagicDef,
        AbleType.Move, AbleType.Jump, AbleType.AddRapLimit, AbleType.AddRapRecover,
    ];

    public static AbleEntry[] Of(BHero unit, IEnumerable<AbleType> types) => [.. types.Select(type => AbleEntry.Of(type, ValueOf(unit, type)))];

    /// <summary>All of them. Outside a battle health is always full.</summary>
    public static AbleEntry[] OfSheet(BHero unit) =>
        [.. Of(unit, Sheet).Select(able => able.Type == AbleType.Hp ? able with { Value = $"{able.Value}/{able.Value}" } : able)];

    public static float ValueOf(BHero unit, AbleType type) => type switch
    {
        AbleType.Hp => unit.TotalHPMax,
        AbleType.Atk => unit.TotalAtkExcludeEquip,
        AbleType.Power => unit.EquipPower,
        AbleType.Luck => unit.TotalCrit,
        AbleType.PhysicalDef => unit.TotalPhysicalDef,
        AbleType.MagicDef => unit.TotalMagicDef,
        AbleType.Move => unit.TotalMove,
        AbleType.Jump => unit.TotalJump,
        AbleType.AddRapLimit => unit.TotalMaxRAP,
        AbleType.AddRapRecover => unit.TotalRAP,
        _ => 0,
    };
}
