/*
 * Holds the side, comparison and threshold of a unit count condition. All three texts are parsed,
 * and one failure makes it invalid.
 */
namespace GameCore.BattleGameCore;

/// <summary>Compares how many units a side has.</summary>
public class AiCondUnitCountComp : IAiCond
{
    public readonly CompSymbol Symbol;
    public readonly uint Value;
    public readonly TargetSide Side;

    public AiCondUnitCountComp(string side, string symbol, string value) =>
        IsValid = TargetSides.TryParse(side, out Side) & CompSymbols.TryParse(symbol, out Symbol) & AiNumber.TryParse(value, out Value);

    public bool IsValid { get; }
}
