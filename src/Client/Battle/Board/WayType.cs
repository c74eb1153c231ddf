namespace Assets.Modules.Battle;

/// <summary>How a unit may leave a cell towards one side.</summary>
public enum WayType : byte
{
    MOVE = 0,
    JUMP = 1,
    CANTMOVE = 2,
}
