namespace GameCore.BattleGameCore;

public static class SkillNotFoundRules
{
    /// <summary>Any other text, such as "不施放", means that the action fails.</summary>
    public static bool TryParse(string? text, out SkillNotFoundRule rule)
    {
        rule = text == "自動選擇" ? SkillNotFoundRule.AutoSelect : SkillNotFoundRule.None;
        return true;
    }
}
