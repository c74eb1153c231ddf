/*
 * Selects the parent that ParticleFollow gives to an effect.
 */
namespace Assets.Modules.Battle;

/// <summary>What an effect is hung under.</summary>
public enum TargetType
{
    Attacker = 0,
    AttackerGround = 1,
    Defender = 2,
    DefenderGround = 3,
    Center = 4,
    /// <summary>
    /// Yields no parent, so ParticleFollow leaves the effect where it hangs.
    /// </summary>
    __NotUSE = 5,
    World = 6,
    FixedObject = 7,
    Between = 8,
    BattleCamera = 9,
    SpecialCamera = 10,
    CutInCamera = 11,
}
