/*
 * Holds the comparison and threshold of a random condition. With "<=" and 300, the draws 1 to 300
 * pass.
 */
namespace GameCore.BattleGameCore;

/// <summary>Compares a draw from 1 to 1000.</summary>
public class AiCondRandomComp : IAiCond
{
    public readonly CompSymbol Symbol;
    public readonly uint Value;

    public AiCondRandomComp(string symbol, string value) =>
        IsValid = CompSymbols.TryParse(symbol, out Symbol) & AiNumber.TryParse(value, out Value);

    public bool IsValid { get; }
}
