namespace Assets.Modules.Battle;

/// <summary>How the angles of a camera's turn are meant.</summary>
public enum CRotationType
{
    Offset = 0,
    Fixed = 1,
    BackToOrigin = 2,
}
