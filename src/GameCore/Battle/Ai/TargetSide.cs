namespace GameCore.BattleGameCore;

/// <summary>A side as the acting unit sees it.</summary>
public enum TargetSide : byte
{
    None = 0,
    Enemy = 1,
    Ours = 2,
    Other = 3,
    OurHeros = 4,
}
