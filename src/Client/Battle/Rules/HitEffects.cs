using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <summary>The effects of a skill that belong to its hit. What cannot be read has no effect.</summary>
internal sealed class HitEffects
{
    public HitEffects(IEnumerable<BonusData> bonuses)
    {
        foreach (var bonus in bonuses)
        {
            switch (bonus.bonusEffect)
            {
                case BonusEffect.ImmediateKillRate when bonus.ReadEffect<float>() is { } rate:
                    KillRate += rate;
                    KillChance = bonus.bonusIF == BonusIF.SkillNone ? 1 : KillChance + (bonus.ReadCondition<float>() ?? 0);
                    break;
                case BonusEffect.Knock:
                    Knocks.Add(bonus);
                    break;
                case BonusEffect.RapSteal:
                    RapSteals.Add(bonus);
                    break;
                case BonusEffect.AoyiPowerSteal:
                    AoyiSteals.Add(bonus);
                    break;
                case BonusEffect.RapGet:
                    RapGet += bonus.ReadEffect<int>() ?? 0;
                    break;
                case BonusEffect.AoyiPowerGet:
                    AoyiGet += bonus.ReadEffect<int>() ?? 0;
                    break;
            }
        }
    }

    /// <summary>How likely the hit is deadly, once the condition of that effect holds.</summary>
    public float KillRate { get; }

    public float KillChance { get; }

    public List<BonusData> Knocks { get; } = [];

    public List<BonusData> RapSteals { get; } = [];

    public List<BonusData> AoyiSteals { get; } = [];

    /// <summary>What those who are hit gain.</summary>
    public int RapGet { get; }

    public int AoyiGet { get; }
}
