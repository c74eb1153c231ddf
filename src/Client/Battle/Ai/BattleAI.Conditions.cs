using BattleSpace;
using GameCore.BattleGameCore;
using Norv.Utilities;

namespace Assets.Modules.Battle;

public partial class BattleAI
{
    /// <summary>The last condition was about the unit itself, which makes it the action's target.</summary>
    public bool CondSelf { get; private set; }

    /// <summary>Whether the rule applies. A condition about targets keeps those that meet it, and holds if one is left.</summary>
    public bool IsCondClear(BattleAiSetting row, ref IEnumerable<BattleUnit> targets)
    {
        // Ids and elements are read from the table, but choose nobody.
        if (row.CondType is AiCondType.None or AiCondType.TargetId or AiCondType.TargetElement)
            return true;
        CondSelf = row.CondType is AiCondType.SelfHP or AiCondType.SelfRAP or AiCondType.DefendTimes or AiCondType.AttackTimes;
        if (Narrow(row, targets) is { } left)
            return (targets = [.. left]).Any();
        return (row.CondType, row.AiCond) switch
        {
            (AiCondType.SelfHP, AiCondRateValComp cond) => CompSymbols.Is(Hero.m_HP, cond.Symbol, HpThreshold(Owner, cond)),
            (AiCondType.SelfRAP, AiCondValComp cond) => CompSymbols.Is<long>(Hero.m_RAP, cond.Symbol, cond.Value),
            (AiCondType.DefendTimes, AiCondValComp cond) => CompSymbols.Is(DefendTimes, cond.Symbol, cond.Value),
            (AiCondType.AttackTimes, AiCondValComp cond) => CompSymbols.Is(AttackTimes, cond.Symbol, cond.Value),
            (AiCondType.UnitCount, AiCondUnitCountComp cond) => IsMatchUnitCountComp(cond),
            (AiCondType.Random, AiCondRandomComp cond) =>
                CompSymbols.Is<long>(Probability.GetRandomInt(Base.Manager.BattleRandom, 1, 1000), cond.Symbol, cond.Value),
            _ => throw new InvalidCastException($"{row} holds another kind of condition."),
        };
    }

    public bool IsMatchUnitCountComp(AiCondUnitCountComp cond)
    {
        int? count = cond.Side switch
        {
            TargetSide.Enemy => Base.GetForceUnitCount(Owner.UnitType == UnitType.Player ? UnitType.Enemy : UnitType.Player, false),
            TargetSide.Ours or TargetSide.OurHeros => Base.GetForceUnitCount(Owner.UnitType, cond.Side == TargetSide.OurHeros),
            TargetSide.Other => Base.AllAliveUnits.Count(unit => unit.UnitType == UnitType.Other),
            _ => null,
        };
        return count != null && CompSymbols.Is<long>(count.Value, cond.Symbol, cond.Value);
    }

    /// <summary>Nothing for a condition that is not about targets.</summary>
    private IEnumerable<BattleUnit>? Narrow(BattleAiSetting row, IEnumerable<BattleUnit> targets) => (row.CondType, row.AiCond) switch
    {
        (AiCondType.TargetSide, AiCondTargetSide cond) => QuerySide(targets, cond),
        (AiCondType.TargetDistance, AiCondDistanceComp cond) => AtDistance(QuerySide(targets, cond.Side), cond),
        (AiCondType.TargetHP, AiCondRateValComp cond) => targets.WhereReorder(unit => unit.m_BHero!.m_HP, cond.Symbol, unit => HpThreshold(unit, cond)),
        (AiCondType.TargetRAP, AiCondValComp cond) => targets.WhereReorder(unit => (long)unit.m_BHero!.m_RAP, cond.Symbol, _ => cond.Value),
        _ => null,
    };

    /// <summary>"Farther than" asks whether all keep away; the other comparisons pick those who are near.</summary>
    private IEnumerable<BattleUnit> AtDistance(IEnumerable<BattleUnit> targets, AiCondDistanceComp cond)
    {
        if (cond.Symbol is CompSymbol.G or CompSymbol.GE)
            return targets.All(unit => CompSymbols.Is(Steps(unit), cond.Symbol, cond.Value)) ? targets : [];
        return targets.WhereReorder(Steps, cond.Symbol, _ => cond.Value);

        uint Steps(BattleUnit unit) => (uint)SkillAreas.VerticalDistance(Owner.m_Pos, unit.m_Pos);
    }

    /// <summary>For each opponent in turn, whether it can reach or strike the unit's cell. Buffs are saved until one can.</summary>
    private IEnumerable<bool> AskOpponents()
    {
        var side = Owner.UnitType switch { UnitType.Player => UnitType.Enemy, UnitType.Enemy => UnitType.Player, _ => UnitType.None };
        return Base.AllAliveUnits.Where(unit => unit.UnitType == side).OrderBy(unit => DistanceToOwner(unit.m_Pos)).Select(unit => Base.Threatens(unit, Owner.m_Pos));
    }

    private static int HpThreshold(BattleUnit unit, AiCondRateValComp cond) => (int)(cond.Rate1000 / 1000f * unit.m_BHero!.TotalHPMax + cond.Volume);
}
