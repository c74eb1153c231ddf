/*
 * Names what UnitMove measures a unit's goal from.
 */
namespace Assets.Modules.Battle;

public enum UnitMoveType
{
    MoveOffset = 0,
    MoveToAttacker = 1,
    MoveToAttackerGround = 2,
    MoveToDefender = 3,
    MoveToDefenderGround = 4,
    MoveToSkillCenter = 5,
    /// <summary>
    /// UnitMove finds no goal for this value, so the unit stays put.
    /// </summary>
    ___NotUse = 6,
    MoveToWorld = 7,
    MoveToFixedObject = 8,
    BackToOrigin = 9,
    MoveToBattleCamera = 10,
    MoveToSpecialCamera = 11,
    MoveToCutInCamera = 12,
}
