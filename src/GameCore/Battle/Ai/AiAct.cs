namespace GameCore.BattleGameCore;

/// <summary>The action of a rule, read from its parameters.</summary>
public class AiAct
{
    /// <summary>Whether the parameters could be read.</summary>
    public virtual bool IsValid { get; set; } = true;
}
