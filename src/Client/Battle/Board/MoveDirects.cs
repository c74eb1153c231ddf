namespace Assets.Modules.Battle;

public static class MoveDirects
{
    /// <summary>In the order in which neighbours are looked at, which decides between ways of equal length.</summary>
    public static readonly IReadOnlyList<MoveDirect> All = Enum.GetValues<MoveDirect>();

    private static readonly GridPos[] Steps = [new(0, 1), new(0, -1), new(-1, 0), new(1, 0)];

    public static GridPos ToStep(this MoveDirect direct) => Steps[(int)direct];

    /// <summary>The side of a cell that the step crosses.</summary>
    public static Point4Way ToWay(this MoveDirect direct) => (Point4Way)direct;
}
