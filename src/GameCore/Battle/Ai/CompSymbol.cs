namespace GameCore.BattleGameCore;

/// <summary>How a value compares with a threshold.</summary>
public enum CompSymbol : byte
{
    None = 0,

    /// <summary>Greater.</summary>
    G = 1,

    GE = 2,
    E = 3,
    LE = 4,

    /// <summary>Less.</summary>
    L = 5,
}
