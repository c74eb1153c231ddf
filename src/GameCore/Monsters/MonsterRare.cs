/*
 * Ranks monster rarity from N, the default value, to SSR.
 */
namespace GameCore.MonstersGameCore;

public enum MonsterRare : byte
{
    N = 0,
    R = 1,
    SR = 2,
    SSR = 3,
}
