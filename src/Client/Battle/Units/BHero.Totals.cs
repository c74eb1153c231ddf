using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <remarks>
/// What the unit is worth with its buffs. Three kinds of buffs act on every number: bonuses, conversions that add a share of
/// another number, and locks that cap it.
/// </remarks>
public partial class BHero
{
    private const int FarthestMove = 100;

    public virtual int TotalHPMax
    {
        get
        {
            GetBuffBonus(BuffType.HP_MAX_ADD, out var scale, out var add);
            var value = SumBuffAbleConvertAddValue(BuffType.ABLE_TRANSFORM, AbleConvertTo.Hp) + (add + m_TotalHPMax * (scale + 1));
            return CapWhole(value, AbleConvertFrom.Hp, m_TotalHPMax);
        }
    }

    public virtual int TotalAtkExcludeEquip => CapWhole(
        SumBuffScaledAddValue(AbleConvertTo.Atk, m_TotalAtk, BuffType.ATK_ADD, BuffType.ALL_STATUS_ADD), AbleConvertFrom.Atk, m_TotalAtk + _badges.Atk);

    public virtual int TotalAtkIncludeEquip => Math.Max((int)(TotalAtkExcludeEquip * m_EquipPower), 1);

    public virtual int TotalPhysicalDef => CapWhole(
        SumBuffScaledAddValue(AbleConvertTo.PDef, m_TotalPhysicalDef, BuffType.PDEF_ADD, BuffType.DEF_ADD, BuffType.ALL_STATUS_ADD),
        AbleConvertFrom.PDef, m_TotalPhysicalDef);

    public virtual int TotalMagicDef => CapWhole(
        SumBuffScaledAddValue(AbleConvertTo.MDef, m_TotalMagicDef, BuffType.MDEF_ADD, BuffType.DEF_ADD, BuffType.ALL_STATUS_ADD),
        AbleConvertFrom.MDef, m_TotalMagicDef);

    /// <summary>A chance: 1 is always.</summary>
    public virtual float TotalCrit => MathF.Max(
        Cap(SumBuffScaledAddValue(AbleConvertTo.Crit, m_TotalCrit, BuffType.CRI_ADD), AbleConvertFrom.Crit, m_TotalCrit), 0);

    /// <summary>The same for its blows, for which the fixed part of buffs counts once more. Skills and heights add their own.</summary>
    public float CritChance
    {
        get
        {
            GetBuffBonus(BuffType.CRI_ADD, out _, out var add);
            return TotalCrit + add;
        }
    }

    /// <summary>Action points at the start and with every turn.</summary>
    public virtual int TotalRAP => Math.Max((int)m_TotalRAP, 1);

    // Conversions count twice for the next three; the balance of skills was made with it.

    public virtual int TotalMaxRAP => (int)MathF.Max(
        Cap(SumBuffScaledAddValue(AbleConvertTo.MaxRap, m_TotalMAXAction) + ConvertedTo(AbleConvertTo.MaxRap), AbleConvertFrom.MaxRap, m_TotalMAXAction), 1);

    public virtual int TotalMove => (int)Math.Clamp(
        Cap(SumBuffScaledAddValue(AbleConvertTo.Move, m_TotalMove, BuffType.MOVE_ADD) + ConvertedTo(AbleConvertTo.Move), AbleConvertFrom.Move, m_TotalMove),
        0, FarthestMove);

    public virtual int TotalJump => (int)Math.Clamp(
        Cap(SumBuffScaledAddValue(AbleConvertTo.Jump, m_TotalJump, BuffType.JUMP_ADD) + ConvertedTo(AbleConvertTo.Jump), AbleConvertFrom.Jump, m_TotalJump),
        0, FarthestMove);

    /// <summary>The special gauge starts empty.</summary>
    public virtual int TotalAoyiPower => 0;

    /// <summary>The sum of what <see cref="GetBuffAttrS(BuffType)"/> finds, so it counts buffs that have run out as well.</summary>
    public void GetBuffBonus(BuffType type, out float fScale, out float fAdd)
    {
        (fScale, fAdd) = (0, 0);
        foreach (var attr in GetBuffAttrS(type))
        {
            fScale += attr.fScale;
            fAdd += attr.fAdd;
        }
    }

    public float SumBuffScaledAddValue(AbleConvertTo ableType, float basic, params ReadOnlySpan<BuffType> types)
    {
        var (scale, add) = (0f, 0f);
        foreach (var type in types)
        {
            GetBuffBonus(type, out var typeScale, out var typeAdd);
            scale += typeScale;
            add += typeAdd;
        }
        if (ableType is AbleConvertTo.Atk or AbleConvertTo.PDef or AbleConvertTo.MDef)
            scale = MathF.Max(MathF.Min(scale, 1), -0.8f);
        var isConverted = ableType is AbleConvertTo.Atk or AbleConvertTo.PDef or AbleConvertTo.MDef
            or AbleConvertTo.Crit or AbleConvertTo.Move or AbleConvertTo.Jump or AbleConvertTo.MaxRap;
        return (isConverted ? ConvertedTo(ableType) : 0) + (add + (scale + 1) * basic);
    }

    public int SumBuffAddOnlyValue(float basic, bool includeBasic, params ReadOnlySpan<BuffType> types)
    {
        var sum = 0f;
        foreach (var type in types)
        {
            GetBuffBonus(type, out _, out var add);
            sum += add;
        }
        return (int)(includeBasic ? sum + basic : sum);
    }

    /// <summary>What conversions add to a number. They take from the numbers before buffs, so they never feed on one another.</summary>
    public float SumBuffAbleConvertAddValue(BuffType type, AbleConvertTo to)
    {
        var sum = 0f;
        foreach (var source in GetBuffAttrS(type, to).GroupBy(attr => attr.AbleConvertFrom))
        {
            var able = GetAbleByAbleConvertFrom(source.Key);
            foreach (var attr in source.Where(attr => attr.ableConvertRatioFrom != 0 && attr.ableConvertRatioTo != 0))
                sum += able / attr.ableConvertRatioFrom * attr.ableConvertRatioTo;
        }
        return sum;
    }

    public List<BBuffAttr> GetBuffAttrS(BuffType type, AbleConvertTo to) =>
        WithWiderKinds(type, attr => attr.AbleConvertTo == to, to);

    public List<BBuffAttr> GetBuffAttrS(BuffType type, AbleConvertFrom from) =>
        WithWiderKinds(type, attr => attr.AbleConvertFrom == from, (AbleConvertTo)from);

    private float ConvertedTo(AbleConvertTo to) => SumBuffAbleConvertAddValue(BuffType.ABLE_TRANSFORM, to);

    /// <summary>Buffs on "defence" and on "everything" act on the single numbers as well.</summary>
    private List<BBuffAttr> WithWiderKinds(BuffType type, Func<BBuffAttr, bool> isMeant, AbleConvertTo able)
    {
        var attrs = GetBuffAttrS(type);
        if (attrs.Count == 0)
            return [];
        var result = attrs.Where(isMeant).ToList();
        if (able is AbleConvertTo.Atk or AbleConvertTo.PDef or AbleConvertTo.MDef)
            result.AddRange(attrs.Where(attr => attr.AbleConvertTo == AbleConvertTo.AllStatus));
        if (able is AbleConvertTo.PDef or AbleConvertTo.MDef)
            result.AddRange(attrs.Where(attr => attr.AbleConvertTo == AbleConvertTo.Def));
        return result;
    }

    private float GetAbleByAbleConvertFrom(AbleConvertFrom ableType) => ableType switch
    {
        AbleConvertFrom.Hp => m_TotalHPMax,
        AbleConvertFrom.Atk => m_TotalAtk + _badges.Atk,
        AbleConvertFrom.Def => m_TotalPhysicalDef + m_TotalMagicDef,
        AbleConvertFrom.PDef => m_TotalPhysicalDef,
        AbleConvertFrom.MDef => m_TotalMagicDef,
        AbleConvertFrom.Crit => m_TotalCrit,
        AbleConvertFrom.Move => m_TotalMove,
        AbleConvertFrom.Jump => m_TotalJump,
        AbleConvertFrom.AllStatus => m_TotalAtk + _badges.Atk + m_TotalPhysicalDef + m_TotalMagicDef,
        AbleConvertFrom.RapRecovery => 1,
        AbleConvertFrom.MaxRap => m_TotalMAXAction,
        _ => 0,
    };

    /// <summary>The strongest lock on a number.</summary>
    private BBuffAttr? FindLock(AbleConvertFrom able) => GetBuffAttrS(BuffType.ABLE_MAX_LOCK, able).MaxBy(attr => attr.fScale);

    private float Cap(float value, AbleConvertFrom able, float basic) =>
        FindLock(able) is { } top ? MathF.Min(value, top.fScale * basic + top.fAdd) : value;

    /// <summary>The same for numbers that are whole and at least 1.</summary>
    private int CapWhole(float value, AbleConvertFrom able, float basic)
    {
        var whole = (int)value;
        if (FindLock(able) is { } top)
            whole = Math.Min(whole, (int)(top.fAdd + top.fScale * (int)basic));
        return Math.Max(whole, 1);
    }
}
