using BattleSpace;
using GameCore;
using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <summary>A timed or lasting effect on one unit.</summary>
public class BBuff(
    BuffType buffType, uint xid, BattleBase.TurnType turnType, Guid userGid, int durTime, bool permanent, DateTime activeTime, bool field,
    UnitType fieldEffect, GameSettingContext? settings)
{
    public BuffType BuffType = buffType;
    public uint XID = xid;

    /// <summary>The turns whose beginning counts for the buff.</summary>
    public BattleBase.TurnType TurnType = turnType;

    /// <summary>The id of the unit that applied the buff, as its owner knows it.</summary>
    public Guid UserGid = userGid;

    /// <summary>Turns left.</summary>
    public int DurTime = durTime;

    public DateTime ActiveTime = activeTime;
    public bool Permanent = permanent;

    /// <summary>Laid by the ground that the unit stands on.</summary>
    public bool Field = field;

    /// <summary>The id of the unit that applied the buff, as the board knows it.</summary>
    public Guid CasterId;

    /// <summary>What a shield still takes, or what a poison does at the end of a turn.</summary>
    public int EffectValue;

    /// <summary>For a buff of the ground, the side that it was laid for.</summary>
    public UnitType FieldEffect = fieldEffect;

    public BuffSetting? XmlData { get; } = settings?.Buffs.Find(xid);

    public uint Group => XmlData?.Group ?? 0;

    public uint Weights => XmlData?.Weights ?? 0;

    public bool IsDebuff => XmlData?.IsDebuff == true;

    public bool IsAlive => (BuffType != BuffType.HP_SHIELD || EffectValue >= 1) && (Permanent || DurTime > 0);

    public bool IsBuffType(BuffType buffType) => BuffType == buffType;

    /// <summary>Of buffs of the same group, a unit has only one.</summary>
    public bool IsSameGroup(BBuff buff) => buff.BuffType == BuffType && buff.Group != 0 && buff.Group == Group;

    /// <summary>Whether the new buff takes this one's place: the lower weight wins, then the longer time.</summary>
    public bool CheckReplace(BBuff newbuff) =>
        newbuff.Weights < Weights || (newbuff.Weights == Weights && DurTime < newbuff.DurTime);

    public void Tick() => DurTime--;

    /// <summary>A shield takes what it can off the damage.</summary>
    public void ReduceDamage(ref int damage)
    {
        if (EffectValue < 1)
            return;
        var taken = Math.Min(damage, EffectValue);
        damage -= taken;
        EffectValue -= taken;
    }

    /// <summary>Adds what poison or bleeding do at the end of a turn.</summary>
    public void AggravateDamage(ref int damage, int nowHP)
    {
        if (BuffType != BuffType.BLEED)
            damage += EffectValue;
        else if (nowHP != 0 && XmlData is { } row)
            damage += (int)MathF.Min(row.BuffScale * nowHP, row.BuffAdd);
    }

    public BBuffAttr GetAttr() => XmlData is not { } row ? new BBuffAttr() : new BBuffAttr
    {
        Type = row.Buff_type,
        AbleConvertFrom = row.ableConvertFrom,
        AbleConvertTo = row.ableConvertTo,
        ableConvertRatioFrom = row.ableConvertRatioFrom,
        ableConvertRatioTo = row.ableConvertRatioTo,
        fScale = row.BuffScale,
        fAdd = row.BuffAdd,
    };
}
