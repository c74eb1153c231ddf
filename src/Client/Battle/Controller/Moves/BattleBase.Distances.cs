using Assets.Modules.Battle;
using GameCore.HerosGameCore;

namespace BattleSpace;

/// <remarks>
/// How far cells are apart for the unit in focus, over the land alone: units are in nobody's way. The AI chooses by it, so the
/// order in which the search looks at cells is a rule.
/// </remarks>
public partial class BattleBase
{
    private static readonly MoveDirect[] SearchOrder = [MoveDirect.DOWN, MoveDirect.LEFT, MoveDirect.UP, MoveDirect.RIGHT];

    /// <summary>By [y, x]; row and column 0 stay empty.</summary>
    public AStarNode[,] m_aBattleMapNodes { get; private set; } = new AStarNode[0, 0];

    /// <summary>The steps between two cells of the board. Where there is no way, the estimate for the last cell tried.</summary>
    public int DistanceOfTwoPos(GridPos startpos, GridPos endpos)
    {
        ResetNodes();
        var walker = WalkerOf(m_NowFocusUnit);
        var open = new List<AStarNode>(MapSize.x + 2 * MapSize.y + 3) { m_aBattleMapNodes[startpos.y, startpos.x] };
        var last = open[0];
        // No cell is taken twice, so the list runs empty at the latest.
        while (open.Count > 0)
        {
#pragma warning disable RS0030 // The order that this very sort gives to ties decides the way, on every machine alike.
            open.Sort(SortByFHcost);
#pragma warning restore RS0030
            last = open[0];
            open.RemoveAt(0);
            (last.bInClose, last.bInOpen) = (true, false);
            if (last.Pos == endpos)
                break;
            foreach (var direct in SearchOrder)
            {
                var next = last.Pos + direct.ToStep();
                if (SkillAreas.IsPosInterMapRange(MapSize, next))
                    Offer(walker, m_aBattleMapNodes[next.y, next.x], last, endpos, open);
            }
        }
        return last.F_cost;
    }

    /// <summary>One step of the search, from a cell to one beside it.</summary>
    public void AddNewNodeToList(BattleUnit? unit, AStarNode nextNode, AStarNode preNode, GridPos endPos, ref List<AStarNode> openList) =>
        Offer(WalkerOf(unit), nextNode, preNode, endPos, openList);

    public static int GetCost(int curX, int curY, int targetX, int targetY) => Math.Abs(curX - targetX) + Math.Abs(curY - targetY);

    /// <summary>Never calls two nodes equal; the sort decides between those.</summary>
    public static int SortByFHcost(AStarNode a1, AStarNode a2) =>
        a1.F_cost != a2.F_cost ? a1.F_cost.CompareTo(a2.F_cost) : a1.H_cost < a2.H_cost ? -1 : 1;

    /// <summary>The living opponents of a unit by their distance. The unit should be the one in focus.</summary>
    public Dictionary<int, List<BattleUnit>> GetTargetDistance(BattleUnit unit) =>
        OpponentsOf(unit.UnitType).GroupBy(other => DistanceOfTwoPos(unit.m_Pos, other.m_Pos)).ToDictionary(group => group.Key, group => group.ToList());

    /// <summary>The living units of the other sides: the player's, the enemies, the third side.</summary>
    private IEnumerable<BattleUnit> OpponentsOf(UnitType side) =>
        m_AllPlayerList.Concat(m_AllEnemyList).Concat(m_AllOtherList).Where(other => other.IsAlive && IsTarget(side, other.UnitType, false));

    /// <summary>In which ring around a cell each cell lies, when a range spreads. Each is looked for once.</summary>
    private Func<GridPos, int> RingsAround(GridPos start)
    {
        var rings = new Dictionary<GridPos, int>(Vector2IntComparer.Instance);
        return pos => rings.TryGetValue(pos, out var ring) ? ring : rings[pos] = DistanceOfTwoPos(start, pos);
    }

    /// <summary>The nodes are made once for a board of a size, and used by every search.</summary>
    private void ResetNodes()
    {
        if (m_aBattleMapNodes.GetLength(0) != MapSize.y + 1 || m_aBattleMapNodes.GetLength(1) != MapSize.x + 1)
            m_aBattleMapNodes = new AStarNode[MapSize.y + 1, MapSize.x + 1];
        for (var y = 1; y <= MapSize.y; y++)
        {
            for (var x = 1; x <= MapSize.x; x++)
                (m_aBattleMapNodes[y, x] ??= new AStarNode { nPosX = x, nPosY = y }).Reset();
        }
    }

    private void Offer(Walker walker, AStarNode next, AStarNode before, GridPos end, List<AStarNode> open)
    {
        var direct = next.nPosX > before.nPosX ? MoveDirect.RIGHT
            : next.nPosX < before.nPosX ? MoveDirect.LEFT
            : next.nPosY <= before.nPosY ? MoveDirect.DOWN
            : MoveDirect.UP;
        var steps = before.G_cost + 1;
        if (next.bInClose || (next.bInOpen && steps > next.G_cost) || !CanStep(walker, before.Pos, direct))
            return;
        (next.G_cost, next.Father) = (steps, before);
        // A shorter way to a cell that waits already leaves its place in the queue as it is.
        if (next.bInOpen)
            return;
        next.bInOpen = true;
        next.H_cost = GetCost(next.nPosX, next.nPosY, end.x, end.y);
        next.F_cost = next.G_cost + next.H_cost;
        open.Add(next);
    }

    private bool CanStep(Walker walker, GridPos from, MoveDirect direct) =>
        m_BattleMap.CheckCanMove(from, from + direct.ToStep(), walker.Jump, walker.Force, direct.ToWay(), walker.ClosedToArmy, walker.ClosedToAir);

    private Walker WalkerOf(BattleUnit? unit) =>
        new(unit?.m_BHero?.TotalJump ?? 0, unit?.MoveType ?? ForceType.Army, GetAllArmyCantPassV2(), GetAllAirCantPassV2());

    /// <summary>What decides about a step, looked up once for a whole search.</summary>
    private sealed record Walker(int Jump, ForceType Force, List<GridPos> ClosedToArmy, List<GridPos> ClosedToAir);
}
