/*
 * ShakeEffect casts the distance from BattleCamera to a TargetCamera, so the three cameras must
 * stay in that enum's order.
 */
namespace Assets.Modules.Battle;

/// <summary>What is shaken.</summary>
public enum ShakeTarget
{
    Attacker = 0,
    Defender = 1,
    BattleCamera = 2,
    SpecialCamera = 3,
    CutInCamera = 4,
    ParticleKey = 5,
}
