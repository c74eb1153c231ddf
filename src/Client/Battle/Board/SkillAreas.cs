using BattleSpace;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Where skills can be aimed, and what they reach from there. The results keep the order in which the cells were found.</summary>
public static class SkillAreas
{
    /// <param name="bIngoreSpread">Only the cells that are aimed at, without those around them.</param>
    /// <returns>For each cell that can be aimed at, the cells that the skill then reaches.</returns>
    public static OrderedDictionary<GridPos, List<GridPos>> GetSkillCastEffectPos(
        SkillSetting skill, BattleBase battle, BattleMap map, GridPos atkUnitPos, int jump, ForceType moveType, bool bIngoreSpread) =>
        GetSkillCastEffectPos(
            battle, map, atkUnitPos, skill.SpreadShape, skill.SpreadRange, skill.CastDistance, jump, moveType, skill.IsHeightCheck, bIngoreSpread);

    /// <inheritdoc cref="GetSkillCastEffectPos(SkillSetting, BattleBase, BattleMap, GridPos, int, ForceType, bool)"/>
    public static OrderedDictionary<GridPos, List<GridPos>> GetSkillCastEffectPos(
        BattleBase battle, BattleMap map, GridPos atkUnitPos, SpreadShape spreadShape, uint spreadRange, uint castDistance, int jump, ForceType moveType,
        bool bHeightCheck, bool bIngoreSpread)
    {
        // No skill reaches farther than the board does.
        var farthest = (uint)(battle.MapSize.x + battle.MapSize.y);
        (spreadRange, castDistance) = (Math.Min(spreadRange, farthest), Math.Min(castDistance, farthest));
        var result = new OrderedDictionary<GridPos, List<GridPos>>(Vector2IntComparer.Instance);
        foreach (var cast in GetCastPos(battle, map, atkUnitPos, spreadShape, castDistance, jump, moveType))
        {
            if (!IsPosInterMapRange(battle.MapSize, cast) || map.GetBattlePoint(cast) == null || (bHeightCheck && !map.CheckHeightCanEffect(atkUnitPos, cast)))
                continue;
            result[cast] = bIngoreSpread ? [cast] : [.. GetSpreadPos(battle, cast, cast - atkUnitPos, spreadShape, spreadRange, castDistance)
                .Where(pos => IsPosInterMapRange(battle.MapSize, pos) && (!bHeightCheck || map.CheckHeightCanEffect(cast, pos)))];
        }
        return result;
    }

    /// <summary>Whom the unit can hit, by the cell that it aims at. Cells from which nobody is hit are left out.</summary>
    /// <param name="from">Where the unit acts from, if not from its own cell.</param>
    public static OrderedDictionary<GridPos, BattleUnit[]> GetSkillCastEffectUnits(
        SkillSetting skill, BattleBase battle, BattleMap map, BattleUnit unit, GridPos? from = null)
    {
        var result = new OrderedDictionary<GridPos, BattleUnit[]>(Vector2IntComparer.Instance);
        foreach (var (cast, area) in GetSkillCastEffectPos(skill, battle, map, from ?? unit.m_Pos, JumpOf(unit), unit.MoveType, false))
        {
            var units = battle.GetBattleUnitByPos(area, other => SkillCanEffectTo(unit.UnitType, skill, other.UnitType));
            if (units.Length > 0)
                result[cast] = units;
        }
        return result;
    }

    /// <summary>The cells from which the unit's normal attack reaches a target, the nearest first.</summary>
    public static List<GridPos> GetFirstAtkPos(BattleBase battle, BattleMap map, BattleUnit unit, GridPos targetPos) =>
        GetFirstAtkPos(battle, map, unit.m_BHero?.GetSkill(BSKType.AtkSkill)?.xmlData, unit.m_Pos, JumpOf(unit), unit.MoveType, targetPos);

    public static List<GridPos> GetFirstAtkPos(
        BattleBase battle, BattleMap map, SkillSetting? skill, GridPos atkPos, int totalJump, ForceType moveType, GridPos targetPos) => skill == null ? [] :
    [
        .. GetSkillCastEffectPos(skill, battle, map, targetPos, totalJump, moveType, false).Values
            .SelectMany(area => area).Distinct().OrderBy(pos => VerticalDistance(pos, atkPos)),
    ];

    /// <summary>Skills that help reach their own side, those that hurt the others; a third side is open to both.</summary>
    public static bool SkillCanEffectTo(UnitType attacker, SkillSetting skill, UnitType defender) => skill.Atktype switch
    {
        AtkType.Cure => defender == attacker || defender == UnitType.Other,
        AtkType.Dmg => defender != attacker || defender == UnitType.Other,
        _ => false,
    };

    /// <summary>The steps between two cells, if nothing is in the way.</summary>
    public static float VerticalDistance(GridPos a, GridPos b) => Math.Abs(a.x - b.x) + Math.Abs(a.y - b.y);

    public static bool IsPosInterMapRange(GridPos mapSize, GridPos pos) => pos.x >= 1 && pos.x <= mapSize.x && pos.y >= 1 && pos.y <= mapSize.y;

    /// <summary>Whether a unit can dash from a cell to another one straight ahead. It climbs from cell to cell, as it does when it walks.</summary>
    public static bool CheckShiftAttackPath(BattleMap map, GridPos from, GridPos to, int jump, ForceType moveType)
    {
        var direct = to.x < from.x ? MoveDirect.LEFT : to.x > from.x ? MoveDirect.RIGHT : to.y < from.y ? MoveDirect.DOWN : MoveDirect.UP;
        var steps = Math.Abs(direct is MoveDirect.LEFT or MoveDirect.RIGHT ? to.x - from.x : to.y - from.y);
        for (var pos = from; steps > 0; steps--, pos += direct.ToStep())
        {
            if (!map.CheckCanMove(pos, pos + direct.ToStep(), jump, moveType, direct.ToWay(), [], []))
                return false;
        }
        return true;
    }

    private static IEnumerable<GridPos> GetCastPos(
        BattleBase battle, BattleMap map, GridPos atkUnitPos, SpreadShape spreadShape, uint castDistance, int jump, ForceType moveType)
    {
        switch (spreadShape)
        {
            case SpreadShape.Square or SpreadShape.Diamond:
                return AreaShapes.EnumDiamondShapePos(castDistance).Select(pos => atkUnitPos + pos);
            case SpreadShape.Line:
                return AreaShapes.LineSkillCastDir.Select(pos => atkUnitPos + pos);
            case SpreadShape.ShiftAttack_LookTerrain:
                return AreaShapes.EnumShiftAttackCastPos(castDistance).Select(pos => atkUnitPos + pos)
                    .Where(pos => CheckShiftAttackPath(map, atkUnitPos, pos, jump, moveType));
            case SpreadShape.ShiftAttack_NotLookTerrain:
                return AreaShapes.EnumShiftAttackCastPos(castDistance).Select(pos => atkUnitPos + pos);
            case SpreadShape.FillMap:
                return AllPos(battle.MapSize);
            default:
                EngineLog.Error($"Unknow SpreadShape cast of switch GetSkillCastTargets: {spreadShape}@{atkUnitPos}");
                return [];
        }
    }

    private static IEnumerable<GridPos> GetSpreadPos(
        BattleBase battle, GridPos cast, GridPos aim, SpreadShape spreadShape, uint spreadRange, uint castDistance) => spreadShape switch
    {
        SpreadShape.Square => AreaShapes.EnumSquareShapePos(spreadRange).Select(pos => cast + pos),
        SpreadShape.Diamond => AreaShapes.EnumDiamondShapePos(spreadRange).Select(pos => cast + pos),
        SpreadShape.Line => AreaShapes.EnumLineShapePos(castDistance, spreadRange, aim).Select(pos => cast + pos),
        SpreadShape.FillMap => AllPos(battle.MapSize),
        _ => AreaShapes.EnumShiftAttackSpreadPos(spreadRange, aim).Select(pos => cast + pos),
    };

    private static IEnumerable<GridPos> AllPos(GridPos size) =>
        from y in Enumerable.Range(1, size.y)
        from x in Enumerable.Range(1, size.x)
        select new GridPos(x, y);

    private static int JumpOf(BattleUnit unit) => unit.m_BHero?.TotalJump ?? 0;
}
