/*
 * Lists the equipment slots once, in ascending order of their values, for loops that need a fixed
 * order.
 */
namespace GameCore.HeroEquipsGameCore;

public static class EquipClasses
{
    public static IReadOnlyList<EquipClass> All { get; } = Enum.GetValues<EquipClass>();
}
