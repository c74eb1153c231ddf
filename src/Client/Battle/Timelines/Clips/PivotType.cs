namespace Assets.Modules.Battle;

/// <summary>The point about which a unit turns or grows.</summary>
public enum PivotType
{
    UnitCenter = 0,
    UnitGround = 1,
}
