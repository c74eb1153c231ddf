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

    /// <summary>A later way is better if it reaches no fewer units and is no longer.</summary>
    /// <param name="walked">What the figure's walk so far does to the action points.</param>
    public (FindMoveData Path, List<BattleUnit> Targets)? PlanCast(List<FindMoveData> paths, GridPos centre, int walked)
    {
        paths = Reaching(paths, centre);
        if (paths.Find(IsStaying) is { } stay && TargetsFrom(stay.vTo, centre) is [_, ..] near)
            return (stay, near);

        (FindMoveData Path, List<BattleUnit> Targets)? best = null;
        foreach (var path in paths)
        {
            var cost = path.vTo == unit.m_Pos ? 0 : BattleBase.GetMoveBeforeUseRAP(unit, path);
            if (!unit.HasSkillRAP(skill, cost + walked, battle.m_TeamTactics) || !CanLand(path.vTo, centre) || TargetsFrom(path.vTo, centre) is not [_, ..] targets)
                continue;
            if (best is not var (other, theirs) || (targets.Count >= theirs.Count && path.nCostStep <= other.nCostStep))
                best = (path, targets);
        }
        return best;
    }

    private bool IsStaying(FindMoveData path) => path.vTo == battle.m_MoveTmpPos;

    private List<FindMoveData> Reaching(List<FindMoveData> paths, GridPos target)
    {
        var spots = SkillAreas.GetFirstAtkPos(battle, battle.m_BattleMap, _row, battle.m_MoveTmpPos, Jump, unit.MoveType, target);
        return paths.FindAll(path => spots.Contains(path.vTo) && (battle.GetAliveBattleUnitByPos(path.vTo) ?? unit) == unit);
    }

    /// <summary>Those whom the controller will take as targets; the user counts where it casts from.</summary>
    private List<BattleUnit> TargetsFrom(GridPos from, GridPos centre) =>
    [
        .. (SkillAreas.GetSkillCastEffectPos(_row, battle, battle.m_BattleMap, from, Jump, unit.MoveType, false).GetValueOrDefault(centre) ?? [])
            .Select(pos => pos == from ? unit : battle.GetAliveBattleUnitByPos(pos)).OfType<BattleUnit>().Distinct()
            .Where(other => SkillAreas.SkillCanEffectTo(unit.UnitType, _row, other.UnitType)
                && BattleBase.IsTarget(unit.UnitType, other.UnitType, _row.aTarget == SkillEffectTarget.Player)),
    ];

    private bool CanLand(GridPos from, GridPos centre)
    {
        var end = BattleBase.GetFinalSkillSettingHasMoveToCastPos(from, centre);
        return !_row.SpreadShape.IsDash() || battle.m_BattleMap.CheckCellCanStayUnit(end.x, end.y);
    }
}
