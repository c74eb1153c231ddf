namespace Assets.Modules.Battle;

/// <summary>
/// Chooses where a unit goes: of the cells from which it can strike, the one with the longest way to the target;
/// if it reaches none of them, the cell with the shortest. Of equals the first counts, and a way of 0 is none.
/// </summary>
internal sealed class ApproachSearch
{
    private readonly Queue<(int Index, GridPos Pos)> _open;
    private readonly GridPos _target;
    private readonly Func<GridPos, GridPos, int> _distance;
    private readonly bool _canStrike;
    private (int Cost, int Index) _best = (int.MaxValue, 0);
    private GridPos? _found;

    public ApproachSearch(IEnumerable<GridPos> reachable, IEnumerable<GridPos> castable, GridPos target, Func<GridPos, GridPos, int> distance)
    {
        (_target, _distance) = (target, distance);
        var cells = reachable.ToList();
        var striking = castable.Intersect(cells).ToList();
        _canStrike = striking.Count > 0;
        _open = new(_canStrike ? striking.Index() : cells.Index().OrderBy(cell => Shortest(cell.Item)));
    }

    /// <summary>Measures one more way; false when the choice is made.</summary>
    public bool MeasureNext()
    {
        // Measuring is dear, and no way is shorter than over open ground: the cells that can't win even so are left out.
        if (!_open.TryDequeue(out var cell) || (!_canStrike && (Shortest(cell.Pos), cell.Index).CompareTo(_best) > 0))
            return false;
        var way = _distance(cell.Pos, _target);
        var rank = (_canStrike ? -way : way, cell.Index);
        if (way > 0 && rank.CompareTo(_best) < 0)
            (_best, _found) = (rank, cell.Pos);
        return true;
    }

    public GridPos? Finish()
    {
        while (MeasureNext())
        {
        }
        return _found;
    }

    private int Shortest(GridPos from) => (int)SkillAreas.VerticalDistance(from, _target);
}
