/*
 * Sets the equipment slot limit of 4 as a compile-time constant.
 */
namespace GameCore.HeroEquipsGameCore;

public static class HeroEquipDefine
{
    public const int MAX_EQUIP_SLOT = 4;
}
