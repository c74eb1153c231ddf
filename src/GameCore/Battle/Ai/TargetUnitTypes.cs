/*
 * Turns the Chinese word for a kind of unit into a TargetUnitType by exact match.
 */
namespace GameCore.BattleGameCore;

public static class TargetUnitTypes
{
    public static bool TryParse(string? text, out TargetUnitType type)
    {
        type = text switch
        {
            "英雄" => TargetUnitType.Hero,
            "魔物" => TargetUnitType.Monster,
            "敵方" => TargetUnitType.Enemy,
            _ => TargetUnitType.None,
        };
        // Unlike the parsers of SkillSelectRules and TargetSides, this one returns false for null
        // or unknown text.
        return type != TargetUnitType.None;
    }
}
