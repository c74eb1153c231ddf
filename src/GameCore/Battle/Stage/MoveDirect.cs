namespace Assets.Modules.Battle;

/// <summary>A step to a neighbouring cell, and the side that a unit faces. Up is +y, right is +x.</summary>
public enum MoveDirect : byte
{
    UP = 0,
    DOWN = 1,
    LEFT = 2,
    RIGHT = 3,
}
