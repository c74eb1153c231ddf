namespace Assets.Modules.Battle;

public enum PointType : byte
{
    /// <summary>No unit may enter the cell.</summary>
    LOCK = 0,

    NORMAL = 1,
}
