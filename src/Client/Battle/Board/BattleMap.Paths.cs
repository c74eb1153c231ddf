using BattleSpace;
using GameCore.HerosGameCore;

namespace Assets.Modules.Battle;

public partial class BattleMap
{
    /// <summary>From this length on, a way to a single cell counts as none.</summary>
    private const int FarthestGoal = 99;

    /// <summary>A look-up that sees no units.</summary>
    public static BattleUnit[] FakeGetBattleUnitByPos(IEnumerable<GridPos> positions, Func<BattleUnit, bool>? match) => [];

    /// <summary>Every cell that the unit reaches with the action points given, its own cell last.</summary>
    /// <param name="canUnitCross">Whether the unit gets past another one.</param>
    /// <param name="aZocs">Where a move must end.</param>
    /// <param name="bIgnore">For scripted moves: a way of so many steps, whatever the land.</param>
    public List<FindMoveData> GetAllFindMovePath(
        BattleUnit actUnit, GridPos vFrom, int nLeftRAP, Func<IEnumerable<GridPos>, Func<BattleUnit, bool>?, BattleUnit[]> getUnitByPos,
        Func<BattleUnit, bool> canUnitCross, IReadOnlySet<GridPos> aZocs, IReadOnlyCollection<GridPos> aArmyCantPassV2s,
        IReadOnlyCollection<GridPos> aAirCantPassV2s, bool bIgnore, int bIgnoreMove)
    {
        // Two action points pay for one go.
        var budget = bIgnore ? bIgnoreMove
            : actUnit.CannotMove || actUnit.m_BHero is not { } hero ? 0
            : Math.Min(hero.TotalMove * (nLeftRAP / 2), m_Size.x + m_Size.y);
        return new MoveSearch(this, actUnit, vFrom, budget)
        {
            Zones = aZocs,
            Blocked = actUnit.MoveType == ForceType.Air ? aAirCantPassV2s : aArmyCantPassV2s,
            CanPass = pos => getUnitByPos([pos], unit => unit != actUnit).All(canUnitCross),
            IgnoresLand = bIgnore,
        }.Run();
    }

    /// <summary>The shortest way to one cell past all units, or nothing.</summary>
    public FindMoveData? GetFindMovePath(
        BattleUnit actUnit, GridPos vFrom, GridPos vTo, IReadOnlyCollection<GridPos> aCantPassV2s, IReadOnlySet<GridPos> aZocs, bool IngoreJump)
    {
        var budget = actUnit.m_BHero is { } hero ? 2 * (hero.m_RAP / 2 * hero.TotalMove) + 1 : 0;
        var paths = new MoveSearch(this, actUnit, vFrom, budget)
        {
            Zones = aZocs, Blocked = aCantPassV2s, CanPass = _ => true, IgnoresLand = IngoreJump,
        }.Run();
        return paths.Where(path => path.vTo == vTo && path.nCostStep < FarthestGoal).MinBy(path => path.nCostStep);
    }

    /// <summary>Whether a unit can step from a cell to one beside it.</summary>
    public bool CheckCanMove(
        GridPos from, GridPos to, int jump, ForceType moveType, Point4Way wayDirect, IReadOnlyCollection<GridPos> aArmyCantPassV2s,
        IReadOnlyCollection<GridPos> aAirCantPassV2s)
    {
        if (from == to || GetBattlePoint(from) is not { } start || GetBattlePoint(to) is not { } goal)
            return false;
        // Who flies minds neither walls nor heights.
        var isOpen = moveType == ForceType.Air
            ? !aAirCantPassV2s.Contains(to)
            : goal.canMove && !aArmyCantPassV2s.Contains(to) && goal.GetPointLayer() - start.GetPointLayer() <= jump;
        return isOpen && IsWayTypeMoveable(moveType, start[wayDirect]);
    }
}
