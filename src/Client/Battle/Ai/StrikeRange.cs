using BattleSpace;

namespace Assets.Modules.Battle;

/// <summary>
/// Where a unit that plays by itself can strike in its next turn, with all that it may use then and from every cell that it may
/// have walked to. Who acts before it may be gone by then, and bars no way.
/// </summary>
/// <param name="mover">The one whom the player may send to a free cell: how it stands now counts only for cells that are taken.</param>
public sealed class StrikeRange(BattleBase battle, BattleUnit unit, BattleUnit? mover)
{
    private readonly BattleAI _ai = new(battle, unit);

    /// <summary>What the unit strikes at once, then what it strikes after a step, after two, and so on. A cell may come several times.</summary>
    public IEnumerable<HashSet<GridPos>> Rings()
    {
        if (unit.CannotAction)
            yield break;
        var blows = _ai.Blows.Where(blow => blow.cBSKType == BSKType.AtkSkill || !unit.CannotSkill).ToList();
        var (now, later) = (FindStands(null), FindStands(mover));
        var farthest = now.Concat(later).Max(stand => stand.Steps);
        for (var steps = 0; steps <= farthest; steps++)
            yield return [.. Strike(now, steps).Where(IsTaken), .. Strike(later, steps).Where(pos => !IsTaken(pos) && battle.m_BattleMap.CheckCellCanStayUnit(pos.x, pos.y))];

        IEnumerable<GridPos> Strike(List<Stand> stands, int steps) =>
            from stand in stands
            where stand.Steps == steps
            from blow in blows
            where unit.HasSkillRAP(blow, stand.RapChange, battle.TacticsAfterTurn)
            from area in SkillAreas.GetSkillCastEffectPos(blow.xmlData!, battle, battle.m_BattleMap, stand.Pos, unit.m_BHero!.TotalJump, unit.MoveType, false).Values
            from pos in area
            where pos != unit.m_Pos
            select pos;
    }

    private bool IsTaken(GridPos pos) => battle.GetAliveBattleUnitByPos(pos) != null;

    private List<Stand> FindStands(BattleUnit? gone)
    {
        List<Stand> stands = [new(unit.m_Pos, 0, 0)];
        if (!_ai.Walks)
            return stands;
        var barriers = battle.AllAliveUnits.Where(other => other != unit && (other != gone || other.IsEnd) && !MayHaveLeft(other)).ToLookup(other => other.m_Pos);
        var zones = unit.UnitType == UnitType.Other ? [] : barriers.SelectMany(cell => cell)
            .Where(other => other.UnitType != UnitType.Other && !IsFriend(other)).SelectMany(other => other.GetZOCPos()).ToHashSet();
        var best = new Dictionary<GridPos, int> { [unit.m_Pos] = 0 };
        // Who must stop beside an opponent goes on from there if it has the points.
        for (var i = 0; i < stands.Count; i++)
        {
            var from = stands[i];
            if (i > 0 && !zones.Contains(from.Pos))
                continue;
            foreach (var path in battle.m_BattleMap.GetAllFindMovePath(
                unit, from.Pos, unit.m_BHero!.m_RAP + from.RapChange, (cells, _) => [.. cells.SelectMany(pos => barriers[pos])], IsFriend, zones,
                battle.GetAllArmyCantPassV2(), battle.GetAllAirCantPassV2(), false, 0))
            {
                var rapChange = from.RapChange + BattleBase.GetMoveBeforeUseRAP(unit, path);
                if (barriers.Contains(path.vTo) || (best.TryGetValue(path.vTo, out var known) && known >= rapChange))
                    continue;
                best[path.vTo] = rapChange;
                stands.Add(new Stand(path.vTo, from.Steps + path.nCostStep, rapChange));
            }
        }
        return stands;
    }

    /// <summary>The two armies make way for their own, a third side for nobody.</summary>
    private bool IsFriend(BattleUnit other) => other.UnitType == unit.UnitType && unit.UnitType != UnitType.Other;

    /// <summary>Whom the player commands stands where the player wants it, in the arena also monsters.</summary>
    private bool MayHaveLeft(BattleUnit other) =>
        BattleBase.TurnOf(other) != battle.PlayersTurn && (BattleBase.TurnOf(other), other.ActionOrder).CompareTo((BattleBase.TurnOf(unit), unit.ActionOrder)) < 0
        && other.HasMoveRAP() && !other.CannotMove && new BattleAI(battle, other).Walks;

    private readonly record struct Stand(GridPos Pos, int Steps, int RapChange);
}
