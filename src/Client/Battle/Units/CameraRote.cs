namespace BattleSpace;

/// <summary>The quarter turn of the board's camera.</summary>
public enum CameraRote : byte
{
    _0 = 0,
    _90 = 1,
    _180 = 2,
    _270 = 3,
}
