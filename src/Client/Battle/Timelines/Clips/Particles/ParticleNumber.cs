namespace Assets.Modules.Battle;

/// <summary>How many copies of an effect are made.</summary>
public enum ParticleNumber
{
    Fixed = 0,
    Attacker = 1,
    Defender = 2,
}
