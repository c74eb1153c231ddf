namespace Assets.Modules.Battle;

/// <summary>Whether the attacker is seen from the front or from behind.</summary>
public enum TargetFrontBack
{
    Front = 0,
    Back = 1,
}
