/*
 * Gives hero rarity as one byte, which HeroSetting reads from the rare attribute by member name.
 */
namespace GameCore.HerosGameCore;

public enum HeroRare : byte
{
    N = 0,
    R = 1,
    SR = 2,
    SSR = 3,
    UR = 4,
    SUR = 5,
}
