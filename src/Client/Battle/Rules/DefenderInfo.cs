using BattleSpace;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>What a skill does to one unit. The show of the skill spreads it over its hits.</summary>
public class DefenderInfo(BattleUnit? control, DamageValueInfo? damage)
{
    public BattleUnit? Control = control;
    public DamageValueInfo? Damage = damage;

    /// <summary>The number of all hits together, while one is shown.</summary>
    public DamageValue? TotalDamage;

    public int TotalHit;
    public int NowHit;
    public int m_TotalWeight;
    public int m_RunEndWeight;

    public Guid UniqueId => Control.Alive() ? Control.m_UniqueId : Guid.Empty;

    public BonusEffect Effect => Damage?.Effect ?? BonusEffect.None;

    public long DamageValue => Damage?.Value ?? 0;

    /// <summary>Healing counts up, all else down.</summary>
    public long HpChange => Damage?.atkType == AtkType.Cure ? DamageValue : -DamageValue;

    public bool IsMiss => Damage?.IsMiss == true;

    public bool IsCrit => Damage?.IsCrit == true;

    public float ElementRate => Damage?.ElementRate ?? 1;

    /// <summary>Announces hits. All of them are known before the first one falls.</summary>
    public void AddJumpHPWeight(int weight, int hit)
    {
        m_TotalWeight += weight * hit;
        TotalHit += hit;
    }

    /// <summary>The part of the value that falls to these hits. The last ones take what is left, so that all parts add up.</summary>
    public long GetHurt(int weight, int hit)
    {
        if (m_TotalWeight == 0)
            return DamageValue;
        NowHit += hit;
        m_RunEndWeight += weight * hit;
        return m_RunEndWeight == m_TotalWeight
            ? DamageValue - DamageValue * (m_TotalWeight - weight * hit) / m_TotalWeight
            : DamageValue * hit * weight / m_TotalWeight;
    }

    public void TimeLineEnd()
    {
        TotalDamage?.DeleteObj();
        Control.OrNone()?.TimeLineEnd();
    }

    public void AddBuffs(IEnumerable<BBuff> buffs) => (Damage ??= new DamageValueInfo()).AddBuffs.AddRange(buffs);

    public BBuff[] GetShowBuffs() => Damage == null ? [] : [.. Damage.AddBuffs.OrderBy(buff => buff.XID)];
}
