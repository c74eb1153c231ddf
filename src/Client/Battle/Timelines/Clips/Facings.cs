using System.Numerics;
using BattleSpace;

namespace Assets.Modules.Battle;

/// <summary>Turns offsets that are written for a unit facing left. The world and the board have different axes.</summary>
public static class Facings
{
    /// <summary>About the world's y.</summary>
    public static Vector3 TurnInWorld(this MoveDirect facing, Vector3 offset) => facing switch
    {
        MoveDirect.UP => new Vector3(offset.Z, offset.Y, -offset.X),
        MoveDirect.DOWN => new Vector3(-offset.Z, offset.Y, offset.X),
        MoveDirect.RIGHT => new Vector3(-offset.X, offset.Y, -offset.Z),
        _ => offset,
    };

    /// <summary>About the board's z, which is its height.</summary>
    public static Vector3 TurnOnBoard(this MoveDirect facing, Vector3 offset) => facing switch
    {
        MoveDirect.UP => new Vector3(offset.Y, -offset.X, offset.Z),
        MoveDirect.DOWN => new Vector3(-offset.Y, offset.X, offset.Z),
        MoveDirect.RIGHT => new Vector3(-offset.X, -offset.Y, offset.Z),
        _ => offset,
    };
}
