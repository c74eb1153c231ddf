namespace Assets.Modules.Battle;

/// <summary>How a unit with a 3D figure is turned at first.</summary>
public enum AngleType : byte
{
    /// <summary>Along its facing.</summary>
    Default = 0,

    Random = 1,
    Custom3D = 2,
}
