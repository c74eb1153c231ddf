/*
 * Selects the point that ParticleMove takes as goal when it aims.
 */
namespace Assets.Modules.Battle;

/// <summary>Where an effect flies.</summary>
public enum ParticleMoveType
{
    MoveOffset = 0,
    MoveToAttacker = 1,
    MoveToAttackerGround = 2,
    MoveToDefender = 3,
    MoveToDefenderGround = 4,
    MoveToSkillCenter = 5,
    /// <summary>
    /// Ends in the default case of GoalOf, so it leads to the battle camera.
    /// </summary>
    ___NotUse = 6,
    MoveToWorld = 7,
    MoveToFixedObject = 8,
    BackToOrigin = 9,
    MoveToBetween = 10,
    MoveToBattleCamera = 11,
    MoveToSpecialCamera = 12,
    MoveToCutInCamera = 13,
}
