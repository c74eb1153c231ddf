namespace GameCore.BattleGameCore;

/// <summary>The condition of a rule, read from its parameters.</summary>
public interface IAiCond
{
    /// <summary>Whether the parameters could be read.</summary>
    bool IsValid { get; }
}
