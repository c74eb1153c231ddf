/*
 * Grades badges by rarity, which decides their level cap and growth.
 */
namespace GameCore.BadgesGameCore;

public enum BadgeRare : byte
{
    N = 0,
    R = 1,
    SR = 2,
    SSR = 3,
}
