/*
 * Builds, filters and sorts the list of units that a rule may aim at. GetDefaultTargetQuery gives
 * the start list, QuerySide narrows it for conditions about a side, and ReorderTargets sorts what
 * is left. Order matters throughout, since actions take the first unit.
 */
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <remarks>Whom a rule is about. The first of the targets is the one that its action aims at.</remarks>
public partial class BattleAI
{
    /// <summary>As the crow flies.</summary>
    public float DistanceToOwner(GridPos pos)
    {
        var way = pos - Owner.m_Pos;
        return MathF.Sqrt(way.x * way.x + way.y * way.y);
    }

    /// <summary>All others, friends too, the nearest first; or only those who have provoked the unit.</summary>
    public IEnumerable<BattleUnit> GetDefaultTargetQuery()
    {
        // Casters that are no longer found drop out; if nobody is left, all living units count.
        var forced = Hero.GetBuffS(BuffType.FORCE_TARGET).Select(buff => Base.GetUnitByUnitGuid(buff.CasterId)).OfType<BattleUnit>().ToList();
        var paths = Base.GetAllFindMovePathEndPointIncludeEnemy(Owner);
        // Without a path, twice the straight distance stands in: a unit 3 across and 4 up ranks as
        // 10, behind one with 9 steps.
        return
        [
            .. (forced.Count > 0 ? forced : Base.AllAliveUnits).Where(unit => unit != Owner)
                .OrderBy(unit => paths.Find(path => path.vTo == unit.m_Pos)?.passSteps.Length ?? 2 * DistanceToOwner(unit.m_Pos)),
        ];
    }

    public IEnumerable<BattleUnit> ReorderTargets(IEnumerable<BattleUnit> targets, BattleAiSetting row)
    {
        // A constant key keeps the order that came in, so nearness still parts units with equal
        // HP. HP is read once, as the result is a finished list.
        var ordered = targets.OrderBy(_ => 0);
        foreach (var rule in (TargetSelectRule[])[row.TargetSelectRule1, row.TargetSelectRule2, row.TargetSelectRule3])
        {
            if (rule == TargetSelectRule.LessHp)
                ordered = ordered.ThenBy(unit => unit.m_BHero!.m_HP);
            else if (rule != TargetSelectRule.None)
                LogAiError($"Target Select Rule Not Found: {rule}");
        }
        return [.. ordered];
    }

    public IEnumerable<BattleUnit> QuerySide(IEnumerable<BattleUnit> targets, AiCondTargetSide cond) => QuerySide(targets, cond.Side);

    /// <summary>
    /// Enemy means any other type, so UnitType.Other is included. OurHeros are controllable units
    /// for the player, bosses for the rest.
    /// </summary>
    public IEnumerable<BattleUnit> QuerySide(IEnumerable<BattleUnit> targets, TargetSide side) => targets.Where(unit => side switch
    {
        TargetSide.Enemy => unit.UnitType != Owner.UnitType,
        TargetSide.Ours => unit.UnitType == Owner.UnitType,
        TargetSide.Other => unit.UnitType == UnitType.Other,
        TargetSide.OurHeros => unit.UnitType == Owner.UnitType && (Owner.UnitType == UnitType.Player ? unit.m_BHero!.bIsCanControl : unit.m_BHero!.IsBoss),
        _ => true,
    });
}
