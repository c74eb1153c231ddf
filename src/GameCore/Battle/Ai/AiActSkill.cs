/*
 * Reads the parameters of a skill action: the skill, what to do when it cannot be used, and three
 * selection rules. Unlike the conditions, it does not use the parse results, so IsValid keeps its
 * default of true.
 */
namespace GameCore.BattleGameCore;

public class AiActSkill : AiAct
{
    /// <summary>0 when any skill of the kind will do.</summary>
    public readonly uint SkillID;

    public readonly SkillNotFoundRule NotFoundRule;
    public readonly SkillSelectRule SelectRule1;
    public readonly SkillSelectRule SelectRule2;
    public readonly SkillSelectRule SelectRule3;

    public AiActSkill(string skillId, string notFoundRule, string selectRule1, string selectRule2, string selectRule3)
    {
        // An empty text leaves SkillID at 0, which lets any skill of the kind be used.
        AiNumber.TryParse(skillId, out SkillID);
        SkillNotFoundRules.TryParse(notFoundRule, out NotFoundRule);
        SkillSelectRules.TryParse(selectRule1, out SelectRule1);
        SkillSelectRules.TryParse(selectRule2, out SelectRule2);
        SkillSelectRules.TryParse(selectRule3, out SelectRule3);
    }
}
