using BattleSpace;
using GameCore;
using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <remarks>The totals read the buffs' numbers from a copy; whoever changes the buffs renews it with <see cref="ReCalcBuffAttr"/>.</remarks>
public partial class BHero
{
    /// <summary>The kinds that players must notice, the gravest first.</summary>
    private static readonly BuffType[] ImportantBuffs =
        [BuffType.FREEZE, BuffType.CANNOT_ACT, BuffType.CANNOT_MOVE, BuffType.CANNOT_SKILL, BuffType.FORCE_TARGET];

    /// <summary>In the order in which they came; those that have run out stay until the turn ends.</summary>
    private readonly List<BBuff> m_BuffS = [];

    private readonly Dictionary<BuffType, List<BBuffAttr>> m_BuffAttrS = [];

    public bool CannotMove => HasAliveBuff(BuffType.CANNOT_MOVE, BuffType.FREEZE, BuffType.CANNOT_ACT);

    public bool CannotAction => HasAliveBuff(BuffType.CANNOT_ACT, BuffType.FREEZE);

    public bool CannotSkill => HasAliveBuff(BuffType.CANNOT_SKILL, BuffType.CANNOT_ACT);

    /// <summary>The damage that the unit's shields still take.</summary>
    public int Shield => GetBuffS(BuffType.HP_SHIELD).Sum(buff => buff.EffectValue);

    public IEnumerable<BBuff> GetAliveBuffS() => m_BuffS.Where(buff => buff.IsAlive);

    /// <summary>Only those that still work, as the unit has them now.</summary>
    public IEnumerable<BBuff> GetBuffS(BuffType buffType) => GetAliveBuffS().Where(buff => buff.IsBuffType(buffType));

    public List<BBuff> GetImportantBuffs() => [.. ImportantBuffs.Select(type => GetBuffS(type).FirstOrDefault()).OfType<BBuff>()];

    /// <summary>Whether the unit could block an attack of that kind.</summary>
    public bool CanLaunchPBlock(DamageType damageType) =>
        damageType == DamageType.Physic && GetBuffAttrS(BuffType.FREEZE).Count == 0 && GetBuffAttrS(BuffType.CANNOT_ACT).Count == 0;

    /// <summary>False when a buff of the same group stays in place of the new one.</summary>
    public bool AddBuff(BBuff newBuff, bool fromSkill)
    {
        if (m_BuffS.Find(buff => buff.IsSameGroup(newBuff)) is { } old)
        {
            if (old.IsAlive && !old.CheckReplace(newBuff))
                return false;
            m_BuffS.Remove(old);
        }
        m_BuffS.Add(newBuff);
        if (fromSkill && newBuff is { BuffType: BuffType.IMMUNITY, XmlData.BuffAdd: > 0 and var group })
            RemoveBuffGroup((uint)group);
        return true;
    }

    /// <summary>Applies a buff in the place of an earlier one of the same row. It is returned even if the unit did not take it.</summary>
    public BBuff ActiveBonusBuff(
        BHero user, BuffSetting setting, bool fromSkill, int durTime, bool permanent, bool field, BattleBase.TurnType turnType, UnitType unitType,
        DateTime activeTime = default)
    {
        if (m_BuffS.Find(buff => buff.XID == setting.Id) is { } earlier)
            m_BuffS.Remove(earlier);
        var newBuff = new BBuff(setting.Buff_type, setting.Id, turnType, user.Id, durTime, permanent, activeTime, field, unitType, m_settings);
        AddBuff(newBuff, fromSkill);
        if (newBuff.BuffType is BuffType.HP_SHIELD or BuffType.POISONING)
            newBuff.EffectValue = (int)(setting.BuffScale * user.TotalAtkExcludeEquip + setting.BuffAdd);
        else if (newBuff.BuffType == BuffType.FORCE_TARGET)
            m_BuffS.RemoveAll(buff => buff.BuffType == BuffType.FORCE_TARGET && buff != newBuff);
        return newBuff;
    }

    /// <returns>Whether the unit had it.</returns>
    public bool RemoveBuff(Guid user, uint buffId) => buffId != 0 && m_BuffS.RemoveAll(buff => buff.XID == buffId && buff.UserGid == user) > 0;

    public void RemoveBuffGroup(uint group)
    {
        if (group != 0)
            m_BuffS.RemoveAll(buff => buff.Group == group);
    }

    /// <summary>Removes the latest buffs, but none of the ground.</summary>
    /// <param name="matchGroup">Only buffs of this group, good and bad; 0 for those that the flags name.</param>
    public void InactiveBuff(uint matchGroup, bool positiveBuff, bool debuff, int lastCount)
    {
        // Talents bring theirs back at once, and what has run out is over anyway: these go only if nothing better is left.
        var removed = Enumerable.Reverse(m_BuffS)
            .Where(buff => !buff.Field && (matchGroup != 0 ? buff.Group == matchGroup : buff.IsDebuff ? debuff : positiveBuff))
            .OrderByDescending(buff => buff.IsAlive).ThenBy(buff => buff.Permanent).Take(lastCount).ToHashSet();
        m_BuffS.RemoveAll(removed.Contains);
    }

    public void ClearFieldBuff() => m_BuffS.RemoveAll(buff => buff.Field);

    /// <summary>Counts a turn that begins, and removes what had run out before.</summary>
    public void TickBuffTurnEnd(BattleBase.TurnType turnType)
    {
        m_BuffS.RemoveAll(buff => !buff.IsAlive);
        foreach (var buff in m_BuffS.Where(buff => buff.TurnType == turnType))
            buff.Tick();
    }

    public void AddBuffAttr(BBuffAttr buffAttr)
    {
        if (!m_BuffAttrS.TryGetValue(buffAttr.Type, out var attrs))
            m_BuffAttrS[buffAttr.Type] = attrs = [];
        attrs.Add(buffAttr);
    }

    public void ReCalcBuffAttr()
    {
        foreach (var attrs in m_BuffAttrS.Values)
            attrs.Clear();
        foreach (var buff in m_BuffS)
            AddBuffAttr(buff.GetAttr());
    }

    /// <summary>The numbers of all that are listed, also of those that have run out, as they were at the last <see cref="ReCalcBuffAttr"/>.</summary>
    public IReadOnlyList<BBuffAttr> GetBuffAttrS(BuffType type) => m_BuffAttrS.TryGetValue(type, out var attrs) ? attrs : [];

    private bool HasAliveBuff(params ReadOnlySpan<BuffType> types)
    {
        foreach (var buff in m_BuffS)
        {
            if (buff.IsAlive && types.Contains(buff.BuffType))
                return true;
        }
        return false;
    }
}
