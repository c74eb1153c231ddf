/*
 * Grades an item's rarity; ItemSetting reads it from XML by member name, and N is the default.
 */
namespace GameCore.ItemsGameCore;

public enum ItemRarity : byte
{
    N = 0,
    R = 1,
    SR = 2,
    SSR = 3,
    UR = 4,
}
