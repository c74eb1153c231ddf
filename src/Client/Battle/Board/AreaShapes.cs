namespace Assets.Modules.Battle;

/// <summary>The cells of a shape around the one that it is about. Whoever comes first wins ties, so the order is part of a shape.</summary>
internal static class AreaShapes
{
    /// <summary>The ways in which straight skills can be aimed.</summary>
    public static readonly IReadOnlyList<GridPos> LineSkillCastDir = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    public static IEnumerable<GridPos> EnumSquareShapePos(uint distance)
    {
        var reach = (int)distance;
        for (var y = -reach; y <= reach; y++)
        {
            for (var x = -reach; x <= reach; x++)
                yield return new GridPos(x, y);
        }
    }

    public static IEnumerable<GridPos> EnumDiamondShapePos(uint distance) =>
        EnumSquareShapePos(distance).Where(pos => Math.Abs(pos.x) + Math.Abs(pos.y) <= distance);

    /// <summary>A line that begins where the skill is aimed and runs away from its user.</summary>
    /// <param name="range">How many cells the line is wider, on each side.</param>
    public static IEnumerable<GridPos> EnumLineShapePos(uint distance, uint range, GridPos target)
    {
        var direct = DirectionOf(target);
        return Enumerable.Range(0, (int)distance).SelectMany(step => Widen(new GridPos(direct.x * step, direct.y * step), range, direct));
    }

    /// <summary>Where a dash can end: at least one cell lies between.</summary>
    public static IEnumerable<GridPos> EnumShiftAttackCastPos(uint distance) =>
        from direct in LineSkillCastDir
        from step in Enumerable.Range(1, Math.Max(0, (int)distance - 1))
        select new GridPos(direct.x * step, direct.y * step);

    /// <summary>The cells that a dash sweeps: back from its goal to its user, then the goal itself.</summary>
    public static IEnumerable<GridPos> EnumShiftAttackSpreadPos(uint range, GridPos target)
    {
        var direct = DirectionOf(target);
        for (var step = 1; step < Math.Abs(target.x + target.y); step++)
        {
            foreach (var pos in Widen(new GridPos(-direct.x * step, -direct.y * step), range, direct))
                yield return pos;
        }
        yield return new GridPos(0, 0);
    }

    private static IEnumerable<GridPos> Widen(GridPos pos, uint range, GridPos direct)
    {
        yield return pos;
        var side = direct.x != 0 ? new GridPos(0, 1) : new GridPos(1, 0);
        for (var step = 1; step <= range; step++)
        {
            yield return pos + new GridPos(side.x * step, side.y * step);
            yield return pos - new GridPos(side.x * step, side.y * step);
        }
    }

    private static GridPos DirectionOf(GridPos target) => new(Math.Sign(target.x), Math.Sign(target.y));
}
