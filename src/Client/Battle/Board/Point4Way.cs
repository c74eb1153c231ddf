namespace Assets.Modules.Battle;

/// <summary>The sides of a cell, as they stand in its list of ways.</summary>
public enum Point4Way : byte
{
    Up = 0,
    Down = 1,
    Left = 2,
    Right = 3,
}
