namespace Vyr.Battle.Ground;

/// <summary>What a battle's land is covered with.</summary>
public enum GroundFloor
{
    Turf,

    /// <summary>Bare earth or rock, strewn with pebbles.</summary>
    Rubble,
    Planks,
    Slabs,
    Cobbles,
}
