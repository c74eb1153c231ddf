using Assets.Modules.Battle;
using GameCore.SkillGameCore;

namespace BattleSpace;

/// <remarks>The cells that a whole side can reach or strike.</remarks>
public partial class BattleBase
{
    /// <summary>Leaves the ways of the side's last unit in <see cref="m_FocusUnitFMD"/>.</summary>
    /// <param name="canPluralATKV2s">What a unit can strike twice without a step.</param>
    public void GetAllMoveCellsByUnitType(UnitType unitType, out List<GridPos> canGOV2s, out List<GridPos> canATKV2s, out List<GridPos> canPluralATKV2s)
    {
        List<GridPos> go = [], once = [], twice = [];
        foreach (var unit in GetSide(unitType)?.Where(unit => unit.IsAlive) ?? [])
            KeepWays(AddThreats(unit, go, once, twice));
        (canGOV2s, canATKV2s, canPluralATKV2s) = ([.. go.Distinct()], [.. once.Distinct()], [.. twice.Distinct()]);
    }

    /// <summary>Whether one unit's part of <see cref="GetAllMoveCellsByUnitType"/> holds the cell.</summary>
    public bool Threatens(BattleUnit unit, GridPos pos)
    {
        List<GridPos> cells = [];
        AddThreats(unit, cells, cells, cells);
        return cells.Contains(pos);
    }

    /// <summary>Marks every cell that the enemies threaten.</summary>
    public void ShowAllEnemyMoveCells()
    {
        GetAllMoveCellsByUnitType(UnitType.Enemy, out var go, out var once, out var twice);
        SetCellsStatus(go.Concat(once.Except(twice)), SetCellType.Danger, true);
        SetCellsStatus(twice, SetCellType.Dangerest, true);
    }

    /// <returns>The unit's ways.</returns>
    private List<FindMoveData> AddThreats(BattleUnit unit, List<GridPos> go, List<GridPos> once, List<GridPos> twice)
    {
        // Who makes way is judged from the unit in focus, not from the one that walks. The AI's choices rest on that.
        var paths = FindMoves(unit, unit.m_Pos, 0, other =>
            CanUnitCross(other) || (m_NowFocusUnit?.UnitType == UnitType.Other && m_AllOtherList.Contains(other)));
        if (unit.m_BHero?.GetSkill(BSKType.AtkSkill)?.xmlData is not { } attack)
            return paths;
        var aimsNow = AimsOf(unit, attack, unit.m_Pos, false);
        var ends = EndsOf(paths);
        var examined = new HashSet<GridPos>(Vector2IntComparer.Instance);
        foreach (var path in paths)
        {
            var isOpposed = IsTarget(unit.UnitType, HasUnitInPos(path.vTo, out var occupant), false);
            var isFree = isOpposed ? aimsNow.ContainsKey(path.vTo) : occupant != null && occupant == m_NowFocusUnit;
            var cost = isFree ? 0 : GetMoveBeforeUseRAP(unit, path);
            var struck = cost == 0 && CanAttackTwice(unit, attack) ? twice : once;
            if (isOpposed && unit.HasATKRAP(cost))
                struck.Add(path.vTo);
            if (isOpposed || (occupant != null && occupant != unit))
                continue;
            go.Add(path.vTo);
            if (!unit.HasATKRAP(cost))
                continue;
            foreach (var pos in ReachOf(unit, attack, path.vTo))
            {
                if (examined.Add(pos) && !IsSolid(pos) && (!ends.Contains(pos) || IsTarget(unit.UnitType, HasUnitInPos(pos, out _), false)))
                    struck.Add(pos);
            }
        }
        return paths;
    }

    /// <summary>Not even those who fly come there.</summary>
    private bool IsSolid(GridPos pos) =>
        m_BattleMap.GetBattlePoint(pos) is not { } point || (!point.canMove && !point.m_Point4WayType.Any(way => way is WayType.MOVE or WayType.JUMP));

    private static bool CanAttackTwice(BattleUnit unit, SkillSetting attack) =>
        unit.m_BHero is { } hero && ActionCost.Of(hero, attack, BSKType.AtkSkill, hero.m_RAP).LeastRap is > 0 and var price && hero.m_RAP >= 2 * price;

    private OrderedDictionary<GridPos, List<GridPos>> AimsOf(BattleUnit unit, SkillSetting skill, GridPos from, bool ignoreSpread) =>
        SkillAreas.GetSkillCastEffectPos(skill, this, m_BattleMap, from, unit.m_BHero?.TotalJump ?? 0, unit.MoveType, ignoreSpread);

    /// <summary>The cells that a skill can touch from a cell, some of them several times.</summary>
    private IEnumerable<GridPos> ReachOf(BattleUnit unit, SkillSetting skill, GridPos from) =>
        AimsOf(unit, skill, from, false).Values.SelectMany(area => area);
}
