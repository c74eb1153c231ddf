namespace BattleSpace;

/// <summary>Whether a state shows the figure as it stands, from the front or from behind.</summary>
public enum BattleCharAnimatorDir : byte
{
    Original = 0,
    UseFrontOnly = 1,
    UseBackOnly = 2,
}
