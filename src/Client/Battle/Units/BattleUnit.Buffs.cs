using Assets.Modules.Battle;
using GameCore.SkillGameCore;

namespace BattleSpace;

public partial class BattleUnit
{
    /// <summary>A field buff lasts as long as the unit stands on its ground; the ground takes it away.</summary>
    private const int FieldBuffTurns = 99;

    public BBuff? ActiveBonusBuff(
        BattleUnit user, BuffSetting setting, bool fromSkill, int durTime, bool permanent, bool field, BattleBase.TurnType turnType) =>
        Activate(user, setting, fromSkill, durTime, permanent, field, turnType, UnitType.None);

    /// <summary>Takes over a buff that lies on the unit's cell.</summary>
    public void ActiveFieldBuff(BattleUnit user, BBuff buff, BattleBase.TurnType turnType, UnitType unittype)
    {
        if (buff.XmlData is { } setting)
            Activate(user, setting, false, FieldBuffTurns, true, true, turnType, unittype);
    }

    public void RemoveBonusBuff(Guid userGid, uint buffId)
    {
        // Every passive skill asks this of every unit after every action.
        if (m_BHero?.RemoveBuff(userGid, buffId) == true)
            UpdateBuff();
    }

    public void InactiveBuff(uint matchGroup, bool buff, bool debuff, int lastCount)
    {
        m_BHero?.InactiveBuff(matchGroup, buff, debuff, lastCount);
        UpdateBuff();
    }

    public void ClearFieldBuff()
    {
        m_BHero?.ClearFieldBuff();
        UpdateBuff();
    }

    public void TickBuffTurnEnd(BattleBase.TurnType turnType)
    {
        m_BHero?.TickBuffTurnEnd(turnType);
        m_BHero?.ReCalcBuffAttr();
        // The greatest HP may have sunk with an effect.
        if (IsAlive)
            UpdateHP(0, 0, true);
        UpdateBuff();
    }

    private BBuff? Activate(
        BattleUnit user, BuffSetting setting, bool fromSkill, int durTime, bool permanent, bool field, BattleBase.TurnType turnType, UnitType unittype)
    {
        if (m_BHero == null || user.m_BHero == null)
            return null;
        var buff = m_BHero.ActiveBonusBuff(user.m_BHero, setting, fromSkill, durTime, permanent, field, turnType, unittype, Clock?.Stamp() ?? default);
        buff.CasterId = user.m_UniqueId;
        UpdateBuff();
        return buff;
    }
}
