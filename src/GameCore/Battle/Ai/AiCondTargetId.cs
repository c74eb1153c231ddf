/*
 * Holds the unit type and id that a target must have; the condition is valid only if both parse.
 */
namespace GameCore.BattleGameCore;

/// <summary>A target of one row.</summary>
public class AiCondTargetId : IAiCond
{
    public readonly TargetUnitType UnitType;
    public readonly uint Id;

    public AiCondTargetId(string unitType, string id) =>
        IsValid = TargetUnitTypes.TryParse(unitType, out UnitType) & AiNumber.TryParse(id, out Id);

    public bool IsValid { get; }
}
