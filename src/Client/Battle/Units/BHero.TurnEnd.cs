using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <remarks>What buffs give and take at the end of a turn, and how likely the unit strikes back or helps.</remarks>
public partial class BHero
{
    private const int Always = 1000;

    public virtual int TurnEndHpRecover => SumBuffAddOnlyValue(m_TotalHPMax, false, BuffType.TURN_END_HP_RECOVERY);

    public virtual int TurnEndHpDamage
    {
        get
        {
            var damage = 0;
            foreach (var buff in GetBuffS(BuffType.POISONING).Concat(GetBuffS(BuffType.BLEED)))
                buff.AggravateDamage(ref damage, m_HP);
            return damage;
        }
    }

    public virtual int TurnEndBuffRapRecover
    {
        get
        {
            var value = SumBuffAddOnlyValue(1, false, BuffType.TURN_END_RAP_RECOVERY) + (int)ConvertedTo(AbleConvertTo.RapRecovery);
            // A lock on exactly 1 leaves the recovery alone.
            return FindLock(AbleConvertFrom.RapRecovery) is { } top && (int)(top.fScale + top.fAdd) is not 1 and var cap && value > cap ? cap : value;
        }
    }

    public virtual int TurnEndBuffAoyiPowerRecover => SumBuffAddOnlyValue(1, false, BuffType.TURN_END_AOYI_RECOVERY);

    public virtual bool CanCounter => GetBuffAttrS(BuffType.COUNTER).Count > 0;

    /// <summary>In thousandths.</summary>
    public virtual int GetCounterProb => GetBestChance(BuffType.COUNTER);

    public virtual bool CanSupport => GetBuffAttrS(BuffType.SUPPORT).Count > 0;

    /// <summary>In thousandths.</summary>
    public virtual int GetSupporuProb => GetBestChance(BuffType.SUPPORT);

    public bool SurelySupports => GetSupporuProb >= Always;

    /// <summary>A buff that tells no chance always works.</summary>
    private int GetBestChance(BuffType type)
    {
        var attrs = GetBuffAttrS(type);
        return attrs.Any(attr => attr.fScale == 0) ? Always : attrs.Select(attr => (int)(attr.fScale * 1000)).DefaultIfEmpty().Max();
    }
}
