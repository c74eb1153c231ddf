namespace GameCore.BattleGameCore;

/// <summary>Compares hit points with a share of their maximum and a flat amount.</summary>
public class AiCondRateValComp : IAiCond
{
    public readonly CompSymbol Symbol;

    /// <summary>Per mille of the maximum.</summary>
    public readonly uint Rate1000;

    public readonly int Volume;

    public AiCondRateValComp(string symbol, string rate1000, string volume) =>
        IsValid = CompSymbols.TryParse(symbol, out Symbol) & AiNumber.TryParseOptional(rate1000, out Rate1000) & AiNumber.TryParseOptional(volume, out Volume);

    public bool IsValid { get; }
}
