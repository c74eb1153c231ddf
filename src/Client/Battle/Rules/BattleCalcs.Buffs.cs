using BattleSpace;
using GameCore.SkillGameCore;
using Norv.Utilities;

namespace Assets.Modules.Battle;

/// <remarks>The effects of a skill that give buffs and take them. Every unit that an effect reaches gets a record to be shown.</remarks>
public partial class BattleCalcs
{
    /// <summary>The effects before the damage.</summary>
    public List<DefenderInfo> CalculateBonusThenDmgBuff(BattleBase battle, BattleUnit attacker, SkillSetting skill, IReadOnlyList<BattleUnit> targets) =>
        CheckSkillBuffs(skill.BonusThenDmgDataS, new Dictionary<Guid, DefenderInfo>(), battle, attacker, targets);

    /// <summary>The effects after the damage. What they do to units that were hit is added to the records of the hit.</summary>
    /// <returns>The records of all other units.</returns>
    public List<DefenderInfo> CalculateDmgThenBonusBuff(
        BattleBase battle, BattleUnit attacker, SkillSetting skill, IReadOnlyList<BattleUnit> targets, IReadOnlyDictionary<Guid, DefenderInfo> hits) =>
        CheckSkillBuffs(skill.DmgThenBonusDataS, hits, battle, attacker, targets);

    private List<DefenderInfo> CheckSkillBuffs(
        BonusData[] bonuses, IReadOnlyDictionary<Guid, DefenderInfo> hits, BattleBase battle, BattleUnit attacker, IReadOnlyList<BattleUnit> targets)
    {
        var others = new OrderedDictionary<Guid, DefenderInfo>();
        foreach (var bonus in bonuses)
        {
            foreach (var unit in GetBonusTargets(bonus.bonusTar, battle, attacker, targets))
            {
                UseSkillBuff(hits, others, attacker, unit, bonus);
                unit.m_BHero?.ReCalcBuffAttr();
            }
        }
        return [.. others.Values];
    }

    private static BattleUnit[] GetBonusTargets(BonusTar target, BattleBase battle, BattleUnit attacker, IReadOnlyList<BattleUnit> targets) => target switch
    {
        BonusTar.SkillTar => [.. targets],
        BonusTar.Self => [attacker],
        BonusTar.AllyAll => [.. battle.AllAliveUnits.Where(unit => unit.UnitType == attacker.UnitType)],
        BonusTar.EnemyAll => [.. battle.AllAliveUnits.Where(unit => unit.UnitType != attacker.UnitType)],
        // These two look no farther than the user's own cell.
        BonusTar.SelfAround8Ally => battle.GetBattleUnitByPos([attacker.m_Pos], unit => unit.UnitType == attacker.UnitType),
        BonusTar.SeflAround8Enemy => battle.GetBattleUnitByPos([attacker.m_Pos], unit => unit.UnitType != attacker.UnitType),
        _ => [],
    };

    private void UseSkillBuff(
        IReadOnlyDictionary<Guid, DefenderInfo> hits, OrderedDictionary<Guid, DefenderInfo> others, BattleUnit user, BattleUnit target, BonusData bonus)
    {
        // Only a chance is asked for here; other conditions belong to passive skills.
        if (bonus.bonusIF == BonusIF.SkillProb && !(bonus.ReadCondition<float>() is { } chance && Roll(chance)))
            return;
        switch (bonus.bonusEffect)
        {
            case BonusEffect.Buff:
                AddBuffToTarget(hits, others, user, target, bonus);
                break;
            case BonusEffect.RemoveLastBuff:
                target.InactiveBuff(0, true, false, bonus.ReadEffect<int>() ?? int.MaxValue);
                break;
            case BonusEffect.RemoveLastDebuff:
                target.InactiveBuff(0, false, true, bonus.ReadEffect<int>() ?? int.MaxValue);
                break;
            case BonusEffect.RemoveGroupBuff when string.IsNullOrEmpty(bonus.pBonusEffectVal):
                target.InactiveBuff(0, true, true, int.MaxValue);
                break;
            case BonusEffect.RemoveGroupBuff:
                foreach (var group in bonus.ReadIds())
                    target.InactiveBuff(group, true, true, int.MaxValue);
                break;
        }
    }

    private void AddBuffToTarget(
        IReadOnlyDictionary<Guid, DefenderInfo> hits, OrderedDictionary<Guid, DefenderInfo> others, BattleUnit user, BattleUnit target, BonusData bonus)
    {
        if (bonus.pBonusEffectVal == null || user.m_BHero is not { } hero)
            return;
        var turnType = BattleBase.TurnOf(user);
        var shown = new List<BBuff>();
        foreach (var buff in bonus.ReadIds().Select(Setting.Buffs.Find).OfType<BuffSetting>())
        {
            if (!TryAddBuff(buff, target))
                continue;
            target.ActiveBonusBuff(user, buff, true, bonus.Bonus_dur, false, false, turnType);
            shown.Add(new BBuff(buff.Buff_type, buff.Id, turnType, hero.Id, bonus.Bonus_dur, true, context.Clock.Stamp(), false, UnitType.None, Setting));
        }
        if (!hits.TryGetValue(target.m_UniqueId, out var record) && !others.TryGetValue(target.m_UniqueId, out record))
            others[target.m_UniqueId] = record = new DefenderInfo(target, new DamageValueInfo());
        record.AddBuffs(shown);
    }

    /// <summary>Whether the unit is open to the buff. Whether it has a better one already is another question.</summary>
    private bool TryAddBuff(BuffSetting buff, BattleUnit target)
    {
        if (target.m_BHero is not { } hero)
            return false;
        if (buff.IsDebuff)
        {
            if (hero.GetBuffS(BuffType.INVINCIBLE).Any())
                return false;
            hero.GetBuffBonus(BuffType.ANTI_DEBUFF, out _, out var resistance);
            if (Roll(resistance))
                return false;
        }
        return !hero.GetBuffS(BuffType.IMMUNITY).Any(immunity => immunity.XmlData?.BuffAdd == buff.Group);
    }

    /// <summary>One draw, even for what is certain. In whole thousandths, but 4% and 0.5% are 45, though their sum may lie a trace below.</summary>
    private bool Roll(float chance) => Probability.Prob1000(Manager.BattleRandom, (int)MathF.Round(chance * Always, 3));
}
