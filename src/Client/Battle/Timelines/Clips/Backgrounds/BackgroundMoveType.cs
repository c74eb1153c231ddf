namespace Assets.Modules.Battle;

/// <summary>Where a background moves.</summary>
public enum BackgroundMoveType
{
    MoveOffset = 0,
    MoveToFixedPosition = 1,
    BackToOrigin = 2,
}
