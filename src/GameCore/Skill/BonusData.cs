namespace GameCore.SkillGameCore;

/// <summary>One effect of a skill. The form of the value texts depends on condition and effect; what cannot be read gives nothing.</summary>
public class BonusData(BonusIF condition, string conditionValue, BonusTar target, BonusEffect effect, string effectValue, int duration)
{
    public BonusIF bonusIF = condition;
    public string pIFVal = conditionValue;
    public BonusTar bonusTar = target;
    public BonusEffect bonusEffect = effect;
    public string pBonusEffectVal = effectValue;
    public int Bonus_dur = duration;

    public T? ReadCondition<T>()
        where T : struct, ISpanParsable<T> => Read<T>(pIFVal);

    public T? ReadEffect<T>()
        where T : struct, ISpanParsable<T> => Read<T>(pBonusEffectVal);

    /// <summary>The ids that the effect names, in their order.</summary>
    public IEnumerable<uint> ReadIds() => (pBonusEffectVal ?? "").Split('/', StringSplitOptions.RemoveEmptyEntries).Select(Read<uint>).OfType<uint>();

    private static T? Read<T>(string? text)
        where T : struct, ISpanParsable<T> => NumberText.TryParse(text, out T value) ? value : null;
}
