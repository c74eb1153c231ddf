/*
 * Holds the side that a target must be on, parsed from text.
 */
namespace GameCore.BattleGameCore;

public class AiCondTargetSide : IAiCond
{
    public readonly TargetSide Side;

    public AiCondTargetSide(string side) => IsValid = TargetSides.TryParse(side, out Side);

    public bool IsValid { get; }
}
