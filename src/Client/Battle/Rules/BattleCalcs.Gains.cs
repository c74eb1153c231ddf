/*
 * Pays the attacker after CalculatePostAttackBuffEffect has gone through all defenders: life steal
 * for attacks only, then the special gauge, then RAP. The two gauges add a share per kill to what
 * RollSteals takes from each defender. Steals roll chances, so the order of these calls and loops
 * is part of the battle's result.
 */
using BattleSpace;
using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <remarks>What the attacker gains by a hit.</remarks>
public partial class BattleCalcs
{
    /// <summary>
    /// Called once per attacking skill with the damage of all defenders summed, so the gauge gain
    /// does not grow with their number and comes even if the damage is 0.
    /// </summary>
    private void GainByDamage(BattleBase battle, BattleUnit attacker, BHero user, SkillSetting skill, long damage)
    {
        user.GetBuffBonus(BuffType.LIFESTEAL, out var stolen, out _);
        var rate = stolen + skill.LifeStealRate;
        // Cut toward zero: a rate of 0.25 on 30 damage heals 7, and a heal below 1 is dropped.
        var heal = (int)(rate * damage);
        if (damage >= 1 && rate > 0 && heal >= 1)
            attacker.UpdateHP(heal, battle.m_nRound, true);
        if (!IsTutorialBattle1)
            attacker.UpdateAoyiPower(WithAoyiBonus(user, AOYIPOWER_HIT));
    }

    private void GainAoyi(
        BattleBase battle, BattleUnit attacker, BHero user, BSKType kind, IReadOnlyList<DefenderInfo> results, HitEffects effects, int kills)
    {
        user.GetBuffBonus(BuffType.KILL_AOYI_RECOVERY, out _, out var perKill);
        // The cast binds before the product: 2.5 per kill and 3 kills give 6, not 7.
        var gain = (int)perKill * kills;
        if (battle is { m_IsCounterMode: false, m_IsSupportMode: false })
            gain += kind == BSKType.AtkSkill ? AtkRecoverAP : SkillRecoverAP;
        if (effects.AoyiSteals.Count > 0)
        {
            // Goes by the results, not by what landed, so a blocked defender is robbed too. The
            // roll is made even when the defender's gauge is empty, which keeps the draws
            // independent of it.
            foreach (var defender in results.Select(result => result.Control).OfType<BattleUnit>())
            {
                // Nobody can lose more than there is.
                var taken = Math.Min(defender.m_BHero?.m_AoyiPower ?? 0, RollSteals(effects.AoyiSteals));
                if (taken <= 0)
                    continue;
                gain += taken;
                defender.UpdateAoyiPower(-taken);
            }
        }
        if (!IsTutorialBattle1)
            attacker.UpdateAoyiPower(gain);
    }

    private void GainRap(BattleUnit attacker, BHero user, IReadOnlyList<DefenderInfo> results, HitEffects effects, int kills)
    {
        user.GetBuffBonus(BuffType.KILL_RAP_RECOVERY, out _, out var perKill);
        var gain = (int)perKill * kills;
        if (effects.RapSteals.Count > 0)
        {
            foreach (var defender in results.Select(result => result.Control).OfType<BattleUnit>())
            {
                // The attacker gains all of it, whatever the defender had.
                var taken = RollSteals(effects.RapSteals);
                gain += taken;
                defender.UpdateRAP(-taken);
            }
        }
        attacker.UpdateRAP(gain);
    }

    private int RollSteals(List<BonusData> steals)
    {
        var sum = 0;
        foreach (var steal in steals)
        {
            // An unconditional steal counts without a roll; otherwise the condition is read as the
            // chance. Each steal is judged alone and successes add up: 10 and 5 give 15.
            if (steal.ReadEffect<int>() is { } value && (steal.bonusIF == BonusIF.SkillNone || (steal.ReadCondition<float>() is { } chance && Roll(chance))))
                sum += value;
        }
        return sum;
    }
}
