/*
 * Tells the two sides of a battle apart; 0 is neither.
 */
namespace GameCore.BattleGameCore;

public enum BattleForce : byte
{
    Player = 1,
    Enemy = 2,
}
