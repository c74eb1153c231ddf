namespace GameCore.BattleGameCore;

/// <summary>How well a battle was won; F is none.</summary>
public enum BattleRate : byte
{
    F = 0,
    C = 1,
    B = 2,
    A = 3,
    S = 4,
}
