using BattleSpace;
using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <remarks>What happens when the hit has been shown: blocks, shields, the loss of HP, and what both sides gain by it.</remarks>
public partial class BattleCalcs
{
    /// <summary>What a unit gains for its special gauge by a skill that hurts, and by being hurt.</summary>
    private const int AOYIPOWER_HIT = 15;

    private const int AOYIPOWER_HITTED = 15;

    /// <param name="results">What <see cref="CalculateAttackResult"/> found.</param>
    /// <param name="knocks">Gets the units that are pushed, by the cell where they land.</param>
    public void CalculatePostAttackBuffEffect(
        BattleBase battle, BattleUnit attacker, BSKType kind, SkillSetting skill, IReadOnlyList<DefenderInfo> results, IDictionary<GridPos, BattleUnit> knocks)
    {
        if (attacker.m_BHero is not { } user)
            return;
        var effects = new HitEffects(skill.DmgThenBonusDataS);
        var hit = new HitTally();
        foreach (var result in results.OrderByDescending(result => result.Control == null ? 0 : SquaredDistance(attacker.m_Pos, result.Control.m_Pos)))
        {
            if (result is { Control: { m_BHero: { } target } defender, Damage: { } damage })
                Hit(battle, attacker, user, defender, target, skill, damage, effects, knocks, hit);
        }
        if (skill.IsAtk)
            GainByDamage(battle, attacker, user, skill, hit.Damage);
        GainAoyi(battle, attacker, user, kind, results, effects, hit.Kills);
        GainRap(attacker, user, results, effects, hit.Kills);
    }

    private void Hit(
        BattleBase battle, BattleUnit attacker, BHero user, BattleUnit defender, BHero target, SkillSetting skill, DamageValueInfo damage, HitEffects effects,
        IDictionary<GridPos, BattleUnit> knocks, HitTally hit)
    {
        var change = (int)damage.Value;
        if (skill.IsAtk)
        {
            if (target.GetBuffS(BuffType.INVINCIBLE).Any())
            {
                CountExchange(attacker, defender);
                return;
            }
            if (IsBlocked(user, target))
            {
                damage.Value = 0;
                return;
            }
            change = -GetLoss(user, target, effects, change);
        }
        if (target.m_HP + change < 1 && target.GetBuffS(BuffType.VIGOR).Any())
            change = 1 - target.m_HP;
        if (target.m_HP + change < 1)
            damage.OverDmg = -(target.m_HP + change) / (float)target.TotalHPMax;
        defender.UpdateHP(change, battle.m_nRound, false);
        if (defender.IsAlive)
        {
            defender.UpdateRAP(effects.RapGet);
            defender.UpdateAoyiPower(effects.AoyiGet);
        }
        if (!skill.IsAtk)
            return;
        hit.Damage -= change;
        if (skill.aTarget == SkillEffectTarget.Enemy)
        {
            CountExchange(attacker, defender);
            Knock(battle, attacker, defender, effects, knocks);
        }
        if (defender.IsAlive)
            defender.UpdateAoyiPower(WithAoyiBonus(target, AOYIPOWER_HITTED));
        else
            hit.Kills++;
    }

    private bool IsBlocked(BHero user, BHero target)
    {
        if (!target.CanLaunchPBlock(user.DmgType))
            return false;
        target.GetBuffBonus(BuffType.PBLOCK_RATE, out _, out var rate);
        return Roll(rate);
    }

    /// <summary>The HP that the unit loses: all of them by a deadly blow, else what its shields leave.</summary>
    private int GetLoss(BHero user, BHero target, HitEffects effects, int damage)
    {
        if (!target.IsBoss)
        {
            user.GetBuffBonus(BuffType.INSTANT_KILL_ATTACK, out _, out var killRate);
            target.GetBuffBonus(BuffType.FREEZE, out _, out var frozen);
            if (killRate + frozen > 0 && Roll(killRate + frozen))
                return target.m_HP;
        }
        foreach (var shield in target.GetBuffS(BuffType.HP_SHIELD).ToArray())
        {
            if (damage <= 0)
                break;
            shield.ReduceDamage(ref damage);
        }
        // Who would live on may still fall to the skill's own deadly blow.
        var mayFall = damage < target.m_HP && !target.IsBoss && effects is { KillRate: > 0, KillChance: > 0 };
        return mayFall && (effects.KillChance >= 1 || Roll(effects.KillChance)) && Roll(effects.KillRate) ? target.m_HP : damage;
    }

    /// <summary>The HP that a unit will have after blows and cures in which nothing is left to chance.</summary>
    /// <param name="cost">What its own action takes. No shield helps against that.</param>
    public static int GetHpAfter(BHero unit, long change, int cost)
    {
        var felt = change < 0 ? Math.Min(change + unit.Shield, 0) : change;
        return (int)Math.Clamp(unit.m_HP - cost + felt, unit.GetBuffS(BuffType.VIGOR).Any() ? 1 : 0, unit.TotalHPMax);
    }

    private static void CountExchange(BattleUnit attacker, BattleUnit defender)
    {
        defender.Ai?.IncrementDefendTimes();
        attacker.Ai?.IncrementAttackTimes();
    }

    private static int WithAoyiBonus(BHero unit, int gain)
    {
        unit.GetBuffBonus(BuffType.AOYI_CHANGE_ADD, out var scale, out var add);
        return (int)(add + (scale + 1) * gain);
    }

    private static int SquaredDistance(GridPos a, GridPos b) => (a.x - b.x) * (a.x - b.x) + (a.y - b.y) * (a.y - b.y);

    /// <summary>What one use of a skill adds up to.</summary>
    private sealed class HitTally
    {
        public long Damage;
        public int Kills;
    }
}
