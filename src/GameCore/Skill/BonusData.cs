namespace GameCore.SkillGameCore;

/// <summary>One effect of a skill. The battle rules read the value texts, whose form depends on condition and effect.</summary>
public class BonusData(BonusIF condition, string conditionValue, BonusTar target, BonusEffect effect, string effectValue, int duration)
{
    public BonusIF bonusIF = condition;
    public string pIFVal = conditionValue;
    public BonusTar bonusTar = target;
    public BonusEffect bonusEffect = effect;
    public string pBonusEffectVal = effectValue;
    public int Bonus_dur = duration;
}
