namespace BattleSpace;

/// <summary>The side that a unit fights on.</summary>
public enum UnitType : byte
{
    None = 0,
    Player = 1,
    Enemy = 2,

    /// <summary>Neither the player's nor the enemy's; open to the effects of both.</summary>
    Other = 3,
}
