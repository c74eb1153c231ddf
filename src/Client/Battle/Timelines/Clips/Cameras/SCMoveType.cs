namespace Assets.Modules.Battle;

/// <summary>Where the special or the cut-in camera moves.</summary>
public enum SCMoveType
{
    Offset = 0,
    World = 1,
    BackToOrigin = 2,
}
