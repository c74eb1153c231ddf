namespace Assets.Modules.Battle;

/// <summary>How the angles of a background's turn are meant.</summary>
public enum BackgroundRotationType
{
    Offset = 0,
    Fixed = 1,
    BackToOrigin = 2,
}
