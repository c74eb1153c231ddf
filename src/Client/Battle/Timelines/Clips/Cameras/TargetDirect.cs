namespace Assets.Modules.Battle;

/// <summary>A side of the attacker, as quarter turns from its front left.</summary>
public enum TargetDirect
{
    FrontLeft = 0,
    FrontRight = 1,
    BackRight = 2,
    BackLeft = 3,
}
