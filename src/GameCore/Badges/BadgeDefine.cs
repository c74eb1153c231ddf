/*
 * Sets the highest equip slot number and the fallback badge capacity.
 */
namespace GameCore.BadgesGameCore;

public static class BadgeDefine
{
    public const int MAX_EQUIP_SLOT = 2;
    public const int MAX_BADGE_COUNT = 100;
}
