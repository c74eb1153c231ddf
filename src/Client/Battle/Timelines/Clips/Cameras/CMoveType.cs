namespace Assets.Modules.Battle;

/// <summary>What the battle camera moves to.</summary>
public enum CMoveType
{
    Offset = 0,
    Attacker = 1,
    Defender = 2,
    SkillCenter = 3,
    World = 4,
    FixedObject = 5,
    BackToOrigin = 6,
    BetweenToSkillCenter = 7,
    BetweenToDefender = 8,
}
