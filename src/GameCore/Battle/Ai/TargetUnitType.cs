/*
 * Tells kinds of unit apart; TargetUnitTypes.TryParse yields None for unknown text.
 */
namespace GameCore.BattleGameCore;

public enum TargetUnitType : byte
{
    None = 0,
    Hero = 1,
    Monster = 2,
    Enemy = 3,
}
