using Assets.Modules.Battle;

namespace BattleSpace;

/// <remarks>Where units can go. The AI takes the first of equal choices, so the order of the results is a rule.</remarks>
public partial class BattleBase
{
    /// <summary>The cells on which the unit's move must end. A third side neither binds nor is bound.</summary>
    public HashSet<GridPos> GetAllZOCsForUnit(BattleUnit? unit)
    {
        var opponents = m_AllPlayerList.Contains(unit!) ? m_AllEnemyList : m_AllEnemyList.Contains(unit!) ? m_AllPlayerList : [];
        return opponents.Where(other => other.IsAlive).SelectMany(other => other.GetZOCPos()).ToHashSet(Vector2IntComparer.Instance);
    }

    public HashSet<GridPos> GetAllZOCsForFocusUnit() => GetAllZOCsForUnit(m_NowFocusUnit);

    /// <summary>Whether the unit in focus gets past this one.</summary>
    public bool CanUnitCross(BattleUnit? unit) => LetsPass(unit, m_NowFocusUnit);

    /// <summary>The cells that objects close to those who walk.</summary>
    public List<GridPos> GetAllArmyCantPassV2() =>
        [.. m_AllBattleFloorObjList.Where(thing => thing.bIsLock() && !thing.IsBroken).Select(thing => thing.m_Pos)];

    /// <summary>No object is in the way of those who fly.</summary>
    public List<GridPos> GetAllAirCantPassV2() => [];

    /// <summary>A look-up that sees no units.</summary>
    public static BattleUnit[] GetBlankUnits(IEnumerable<GridPos> positions, Func<BattleUnit, bool>? filter) =>
        BattleMap.FakeGetBattleUnitByPos(positions, filter);

    /// <summary>Every way that the unit can take now; that to its own cell comes last.</summary>
    public List<FindMoveData> GetAllFindMovePath(BattleUnit unit) => FindMoves(unit, unit.m_Pos, 0, other => LetsPass(other, unit));

    /// <summary>The ways that the unit could take if no unit and no object were there.</summary>
    public List<FindMoveData> GetAllFindMovePathEndPointIncludeEnemy(BattleUnit unit) =>
        m_BattleMap.GetAllFindMovePath(unit, unit.m_Pos, unit.m_BHero?.m_RAP ?? 0, GetBlankUnits, _ => true, new HashSet<GridPos>(), [], [], false, 0);

    /// <summary>What walking a way does to the action points; 0 or less.</summary>
    public static int GetMoveBeforeUseRAP(BHero? hero, FindMoveData? aUseFMD) =>
        hero == null || aUseFMD == null ? 0 : -ActionCost.OfWalk(hero, aUseFMD.nCostStep);

    /// <inheritdoc cref="GetMoveBeforeUseRAP(BHero, FindMoveData)"/>
    public static int GetMoveBeforeUseRAP(BattleUnit? unit, FindMoveData? aUseFMD) => GetMoveBeforeUseRAP(unit?.m_BHero, aUseFMD);

    /// <summary>The way of the unit in focus between two cells, over those of its range only.</summary>
    public FindMoveData? GetFMDFromMoveTmpToTargetPos(GridPos vFrom, GridPos vGoal, bool IngoreJump)
    {
        if (m_NowFocusUnit is not { } unit || vFrom == default)
            return null;
        var offered = EndsOf(m_FocusUnitFMD);
        var closed = BattleMap.TransPointPos(1, 1, Math.Max(MapSize.x, MapSize.y))
            .Where(pos => !offered.Contains(pos) || m_BattleMap.GetBattlePoint(pos) is not { canMove: true } || HasUnitInPos(pos, out _) == UnitType.Enemy);
        return m_BattleMap.GetFindMovePath(unit, vFrom, vGoal, closed.ToHashSet(Vector2IntComparer.Instance), GetAllZOCsForUnit(unit), IngoreJump);
    }

    /// <param name="rapChange">What a move that is planned before takes; 0 or less.</param>
    private List<FindMoveData> FindMoves(BattleUnit unit, GridPos from, int rapChange, Func<BattleUnit, bool> canCross) =>
        m_BattleMap.GetAllFindMovePath(
            unit, from, (unit.m_BHero?.m_RAP ?? 0) + rapChange, GetBattleUnitByPos, canCross, GetAllZOCsForUnit(unit), GetAllArmyCantPassV2(),
            GetAllAirCantPassV2(), false, 0);

    /// <summary>The two armies make way for their own.</summary>
    private bool LetsPass(BattleUnit? standing, BattleUnit? mover) =>
        standing == null
        || (standing.UnitType == mover?.UnitType && standing.UnitType != UnitType.Other && GetSide(standing.UnitType)?.Contains(standing) == true);

    private static HashSet<GridPos> EndsOf(List<FindMoveData> paths) => paths.Select(path => path.vTo).ToHashSet(Vector2IntComparer.Instance);
}
