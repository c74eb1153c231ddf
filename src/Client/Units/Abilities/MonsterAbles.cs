using Assets.Modules.Battle;
using GameCore.ItemsGameCore;

namespace Vyr.Units;

/// <summary>A monster's numbers, as the rows of the growth pages show them.</summary>
public static class MonsterAbles
{
    /// <summary>Those that feeding raises.</summary>
    public static IReadOnlyList<AbleEntry> GetFed(BHero monster) => [.. Enum.GetValues<AbleObj.Able>().Select(able => Get(monster, able))];

    /// <param name="gain">What feeding would add.</param>
    public static AbleEntry Get(BHero monster, AbleObj.Able able, float gain = 0) => AbleEntry.Of(TypeOf(able), gain + UnitAbles.ValueOf(monster, TypeOf(able)));

    /// <summary>What one of the item adds.</summary>
    public static IReadOnlyList<(AbleObj.Able Able, float Gain)> GetGains(ItemSetting food) =>
        [.. (food.AbleObjs.FirstOrDefault()?.AllAbles ?? []).Select(able => (able.Able, able.Values.FirstOrDefault()))];

    public static AbleType TypeOf(AbleObj.Able able) => able switch
    {
        AbleObj.Able.Hp => AbleType.Hp,
        AbleObj.Able.Atk => AbleType.Atk,
        AbleObj.Able.PhysicalDef => AbleType.PhysicalDef,
        AbleObj.Able.MagicDef => AbleType.MagicDef,
        _ => AbleType.None,
    };
}
