namespace Assets.Modules.Battle;

/// <summary>Where an effect is placed, and what it follows.</summary>
public enum ParticlePositionType
{
    Attacker = 0,
    AttackerGround = 1,
    Defender = 2,
    DefenderGround = 3,
    SkillCenter = 4,
    __NotUSE = 5,
    World = 6,
    FixedObject = 7,
    Between = 8,
    BattleCamera = 9,
    SpecialCamera = 10,
    CutInCamera = 11,
}
