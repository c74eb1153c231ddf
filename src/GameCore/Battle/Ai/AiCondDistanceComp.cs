/*
 * Holds the side, comparison and distance of a target distance condition, parsed from text.
 */
namespace GameCore.BattleGameCore;

/// <summary>Targets of a side at a distance, in cells.</summary>
public class AiCondDistanceComp : IAiCond
{
    public readonly CompSymbol Symbol;
    public readonly uint Value;
    public readonly TargetSide Side;

    /// <summary>
    /// The single &amp; runs all three parses, even after one has failed.
    /// </summary>
    public AiCondDistanceComp(string side, string symbol, string value) =>
        IsValid = TargetSides.TryParse(side, out Side) & CompSymbols.TryParse(symbol, out Symbol) & AiNumber.TryParse(value, out Value);

    public bool IsValid { get; }
}
