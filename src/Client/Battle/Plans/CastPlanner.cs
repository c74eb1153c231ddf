using Assets.Modules.Battle;
using GameCore.SkillGameCore;

namespace BattleSpace;

/// <summary>The player names a target; this finds the cell to act from. Where the figure stands already comes first.</summary>
public sealed class CastPlanner(BattleBase battle, BattleUnit unit, BSkill skill)
{
    private readonly SkillSetting _row = skill.xmlData!;

    private int Jump => unit.m_BHero!.TotalJump;

    /// <summary>The shortest way that leaves enough action points for the blow.</summary>
    public FindMoveData? PlanAttack(GridPos target)
    {
        var paths = Reaching(battle.m_FocusUnitFMD, target).FindAll(path => unit.HasATKRAP(BattleBase.GetMoveBeforeUseRAP(unit, path)));
        return paths.Find(IsStaying) ?? paths.MinBy(path => path.nCostStep);
    }

    /// <summary>
    /// Aims at the cell itself or, with a straight skill, in a direction that takes it over the cell. A later way is better if it
    /// reaches no fewer units and is no longer.
    /// </summary>
    /// <param name="walked">What the figure's walk so far does to the action points.</param>
    public Cast? PlanCast(List<FindMoveData> paths, GridPos cell, int walked)
    {
        // Areas take long to find, so not for those who stand too far off.
        var reach = _row.SpreadShape == SpreadShape.FillMap ? float.MaxValue : _row.CastDistance + (_row.SpreadShape.IsStraight() ? (float)_row.SpreadRange : 0);
        paths = paths.FindAll(path => SkillAreas.VerticalDistance(path.vTo, cell) <= reach
            && (battle.GetAliveBattleUnitByPos(path.vTo) ?? unit) == unit
            && unit.HasSkillRAP(skill, (path.vTo == unit.m_Pos ? 0 : BattleBase.GetMoveBeforeUseRAP(unit, path)) + walked, battle.m_TeamTactics));
        if (paths.Find(IsStaying) is { } stay && (CastAt(stay, cell) ?? CastOver(stay, cell)) is { } near)
            return near;
        // Nobody walks off to take a skill over a cell where it meets nobody.
        return Best(paths.Select(path => CastAt(path, cell)))
            ?? Best(paths.Select(path => CastOver(path, cell)).Where(cast => cast?.Targets.Exists(target => target.m_Pos == cell) == true));
    }

    private Cast? Best(IEnumerable<Cast?> casts)
    {
        Cast? best = null;
        foreach (var cast in casts.OfType<Cast>().Where(CanLand))
        {
            if (best == null || (cast.Targets.Count >= best.Targets.Count && cast.Path.nCostStep <= best.Path.nCostStep))
                best = cast;
        }
        return best;
    }

    private Cast? CastAt(FindMoveData path, GridPos aim) =>
        battle.CanBeAimedAt(aim) && AreasFrom(path.vTo).TryGetValue(aim, out var area) && TargetsOn(area, path.vTo) is [_, ..] targets ? new Cast(path, aim, targets) : null;

    private Cast? CastOver(FindMoveData path, GridPos cell) => !_row.SpreadShape.IsStraight() ? null :
        AreasFrom(path.vTo).Where(cast => battle.CanBeAimedAt(cast.Key) && cast.Value.Contains(cell))
            .Select(cast => new Cast(path, cast.Key, TargetsOn(cast.Value, path.vTo)))
            .Where(cast => cast.Targets.Count > 0 && CanLand(cast)).MaxBy(cast => cast.Targets.Count);

    private bool IsStaying(FindMoveData path) => path.vTo == battle.m_MoveTmpPos;

    private List<FindMoveData> Reaching(List<FindMoveData> paths, GridPos target)
    {
        var spots = SkillAreas.GetFirstAtkPos(battle, battle.m_BattleMap, _row, battle.m_MoveTmpPos, Jump, unit.MoveType, target);
        return paths.FindAll(path => spots.Contains(path.vTo) && (battle.GetAliveBattleUnitByPos(path.vTo) ?? unit) == unit);
    }

    private OrderedDictionary<GridPos, List<GridPos>> AreasFrom(GridPos from) =>
        SkillAreas.GetSkillCastEffectPos(_row, battle, battle.m_BattleMap, from, Jump, unit.MoveType, false);

    /// <summary>Those whom the controller will take as targets; the user counts where it casts from, and nowhere else.</summary>
    private List<BattleUnit> TargetsOn(List<GridPos> area, GridPos from) =>
    [
        .. area.Where(pos => pos == from || pos != unit.m_Pos).Select(pos => pos == from ? unit : battle.GetAliveBattleUnitByPos(pos))
            .OfType<BattleUnit>().Distinct()
            .Where(other => SkillAreas.SkillCanEffectTo(unit.UnitType, _row, other.UnitType)
                && BattleBase.IsTarget(unit.UnitType, other.UnitType, _row.aTarget == SkillEffectTarget.Player)),
    ];

    private bool CanLand(Cast cast)
    {
        var end = BattleBase.GetFinalSkillSettingHasMoveToCastPos(cast.Path.vTo, cast.Aim);
        return !_row.SpreadShape.IsDash() || battle.m_BattleMap.CheckCellCanStayUnit(end.x, end.y);
    }

    /// <param name="Path">The way to where it is cast from.</param>
    public sealed record Cast(FindMoveData Path, GridPos Aim, List<BattleUnit> Targets);
}
