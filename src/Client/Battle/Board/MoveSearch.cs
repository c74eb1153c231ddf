using BattleSpace;
using GameCore.HerosGameCore;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>
/// Finds the cells that a unit reaches, nearest first. Every step costs the same, so the first way to a cell is a shortest one,
/// and a cell is looked at once.
/// </summary>
internal sealed class MoveSearch(BattleMap map, BattleUnit unit, GridPos start, int budget)
{
    private const int MostCells = 10000;

    private readonly HashSet<GridPos> _seen = new(Vector2IntComparer.Instance);
    private readonly Queue<Place> _open = [];
    private readonly ForceType _force = unit.MoveType;
    private readonly int _jump = unit.m_BHero?.TotalJump ?? 0;

    /// <summary>Where the unit may stop, but not go on.</summary>
    public required IReadOnlySet<GridPos> Zones { get; init; }

    public required IReadOnlyCollection<GridPos> Blocked { get; init; }

    /// <summary>Whether the unit gets past those who stand on a cell.</summary>
    public required Func<GridPos, bool> CanPass { get; init; }

    /// <summary>Goes through locked cells, over cliffs and closed sides, as scripted moves do.</summary>
    public bool IgnoresLand { get; init; }

    /// <summary>Every cell reached, also those on which somebody stands; the start comes last.</summary>
    public List<FindMoveData> Run()
    {
        var found = new List<FindMoveData>();
        OfferNeighbours(new Place(start, 0, default, null));
        while (_open.TryDequeue(out var place))
        {
            found.Add(place.ToPath(start));
            if (found.Count > MostCells)
            {
                EngineLog.Error("FindNextPathDirect TOMANY!! Check nLimitMove is To BIG ?");
                break;
            }
            if (CanLeave(place))
                OfferNeighbours(place);
        }
        found.Add(new FindMoveData { vFrom = start, vTo = start });
        return found;
    }

    private bool CanLeave(Place place) =>
        map.GetBattlePoint(place.Pos) is { canMove: true } && !Zones.Contains(place.Pos) && place.Cost < budget && CanPass(place.Pos);

    private void OfferNeighbours(Place from)
    {
        if (from.Cost >= budget || map.GetBattlePoint(from.Pos) is not { } point)
            return;
        foreach (var direct in MoveDirects.All)
        {
            var to = from.Pos + direct.ToStep();
            if (_seen.Contains(to) || map.GetBattlePoint(to) == null || Blocked.Contains(to))
                continue;
            var way = point[direct.ToWay()];
            if (IgnoresLand)
                way = way == WayType.CANTMOVE ? WayType.MOVE : way;
            else if (to == start || !map.CheckCanMove(from.Pos, to, _jump, _force, direct.ToWay(), [], []))
                continue;
            _seen.Add(to);
            _open.Enqueue(new Place(to, from.Cost + 1, new MoveStep(direct, way), from));
        }
    }

    private sealed record Place(GridPos Pos, int Cost, MoveStep Step, Place? Before)
    {
        public FindMoveData ToPath(GridPos start)
        {
            var steps = new MoveStep[Cost];
            for (var place = this; place.Before != null; place = place.Before)
                steps[place.Cost - 1] = place.Step;
            return new FindMoveData { vFrom = start, vTo = Pos, nCostStep = Cost, passSteps = steps };
        }
    }
}
