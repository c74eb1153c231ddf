namespace Assets.Modules.Battle;

/// <summary>The camera whose backgrounds move or turn.</summary>
public enum BackgroundMoveTarget
{
    BattleCamera = 0,
    SpecialCamera = 1,
    CutInCamera = 2,
}
