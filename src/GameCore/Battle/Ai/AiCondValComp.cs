/*
 * Holds a comparison and a whole-number threshold, shared by the RAP, DefendTimes and AttackTimes
 * conditions.
 */
namespace GameCore.BattleGameCore;

public class AiCondValComp : IAiCond
{
    public readonly CompSymbol Symbol;
    public readonly uint Value;

    public AiCondValComp(string symbol, string value) =>
        IsValid = CompSymbols.TryParse(symbol, out Symbol) & AiNumber.TryParse(value, out Value);

    public bool IsValid { get; }
}
