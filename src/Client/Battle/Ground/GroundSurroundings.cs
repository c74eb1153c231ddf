namespace Vyr.Battle.Ground;

/// <summary>What lies beyond the board. Walls, cliffs and houses stand only on the sides that the camera looks towards.</summary>
public enum GroundSurroundings
{
    /// <summary>More land, up to the edge of the island.</summary>
    Land,

    /// <summary>The board is a ship's deck, with railings, masts and a bow. Deep water on it belongs to the sea.</summary>
    Sea,

    /// <summary>The walls of a hall.</summary>
    Walls,

    /// <summary>The same, lined with books.</summary>
    Shelves,

    /// <summary>The rough walls of a cave.</summary>
    Cave,

    /// <summary>A row of houses.</summary>
    Houses,
}
