namespace GameCore.BattleGameCore;

public static class SkillSelectRules
{
    /// <summary>Any other text means no rule and is no mistake.</summary>
    public static bool TryParse(string? text, out SkillSelectRule rule)
    {
        rule = text switch
        {
            "最少RAP消耗" => SkillSelectRule.LessRap,
            "最大攻擊倍率" => SkillSelectRule.MoreEffect,
            "最大作用人數" => SkillSelectRule.MoreRange,
            "最大屬性優勢" => SkillSelectRule.ElementSuperior,
            _ => SkillSelectRule.None,
        };
        return true;
    }
}
