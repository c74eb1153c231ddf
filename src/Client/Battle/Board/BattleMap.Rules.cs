using GameCore.HerosGameCore;
using Vyr.Engine;

namespace Assets.Modules.Battle;

public partial class BattleMap
{
    /// <summary>The cells under a unit whose corner stands on the position.</summary>
    public static List<GridPos> TransPointPos(GridPos pos, int nPointSize) => TransPointPos(pos.x, pos.y, nPointSize);

    public static List<GridPos> TransPointPos(int x, int y, int nPointSize)
    {
        var cells = new List<GridPos>();
        for (var dy = 0; dy < nPointSize; dy++)
        {
            for (var dx = 0; dx < nPointSize; dx++)
                cells.Add(new GridPos(x + dx, y + dy));
        }
        return cells;
    }

    /// <summary>Every position within so many steps of one of the given, beyond the edges too. Callers rely on the order.</summary>
    public static List<GridPos> TransRangePos(IEnumerable<GridPos> starts, int nRange)
    {
        var ranges = new OrderedDictionary<GridPos, int>();
        var open = new Queue<(GridPos Pos, int Range)>(starts.Select(pos => (pos, nRange)));
        while (open.TryDequeue(out var next))
        {
            if (ranges.TryGetValue(next.Pos, out var known) && known >= next.Range)
                continue;
            ranges[next.Pos] = next.Range;
            if (next.Range < 1)
                continue;
            foreach (var step in (GridPos[])[new(1, 0), new(-1, 0), new(0, 1), new(0, -1)])
                open.Enqueue((next.Pos + step, next.Range - 1));
        }
        return [.. ranges.Keys];
    }

    public bool CheckCellCanStayUnit(int x, int y) => CheckCellCanStayUnit(GetBattlePoint(x, y));

    /// <summary>A unit needs a cell that it can leave again.</summary>
    public static bool CheckCellCanStayUnit(BattlePoint? point) =>
        point is { canMove: true } && Enum.GetValues<Point4Way>().Any(way => point[way] is WayType.MOVE or WayType.JUMP);

    /// <summary>Whether no way leads from the cell, and none from its neighbours to it.</summary>
    public bool IsShutOff(GridPos pos) =>
        MoveDirects.All.All(direct => IsClosed(pos, direct) && IsClosed(pos - direct.ToStep(), direct));

    /// <summary>Effects reach one layer up or down.</summary>
    public bool CheckHeightCanEffect(GridPos a, GridPos b) =>
        GetBattlePoint(a) is { } from && GetBattlePoint(b) is { } to && Math.Abs(from.GetPointLayer() - to.GetPointLayer()) <= 1;

    /// <summary>Ground and flying units alike.</summary>
    public static bool IsWayTypeMoveable(ForceType force, WayType way)
    {
        if (way is WayType.MOVE or WayType.JUMP or WayType.CANTMOVE)
            return way != WayType.CANTMOVE;
        EngineLog.Error($"Unknow wayType({way}) for check moveable");
        return false;
    }

    public static bool CheckPointISZoc(BattlePoint point, List<GridPos> zone) => zone.Contains(point.m_Pos);

    private bool IsClosed(GridPos pos, MoveDirect direct) => GetBattlePoint(pos)?[direct.ToWay()] is null or WayType.CANTMOVE;
}
