namespace Assets.Modules.Battle;

/// <summary>Where the attacker looks on the screen; <see cref="Origin"/> keeps it.</summary>
public enum TargetLeftRight
{
    Origin = 0,
    Left = 1,
    Right = 2,
}
