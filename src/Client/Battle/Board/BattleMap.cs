using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>The board as the rules see it: cells from (1, 1) to its size.</summary>
public partial class BattleMap
{
    /// <summary>Far beyond every map; keeps a damaged header from filling the memory.</summary>
    private const int MaxSide = 1000;

    /// <summary>Rows of columns.</summary>
    private readonly Dictionary<int, Dictionary<int, BattlePoint>> m_PointS = [];

    public GridPos m_Size { get; private set; }

    /// <summary>Fills the board from the cells of a battle-map file. When it fails, the cells read before stay.</summary>
    public bool LoadMap(GridPos size, string pointInfo)
    {
        Clear(size);
        if (size.x is < 0 or > MaxSide || size.y is < 0 or > MaxSide)
            return Fail($"No board has {size.x} x {size.y} cells.");
        var cells = pointInfo.Split(';');
        var next = 0;
        foreach (var pos in AllPos())
        {
            var point = GetOrAdd(pos);
            if (next == cells.Length)
                return Fail($"The text ends before cell {point}.");
            try
            {
                point.StrToPointData(cells[next++]);
            }
            catch (FormatException error)
            {
                return Fail(error.Message);
            }
        }
        return true;
    }

    public void InitEmptyMap(GridPos size)
    {
        Clear(size);
        foreach (var pos in AllPos())
            GetOrAdd(pos);
    }

    /// <summary>Takes the cells as they are and fills the gaps.</summary>
    public void LoadBattlePointS(GridPos size, BattlePoint?[] points)
    {
        InitEmptyMap(size);
        foreach (var point in points.OfType<BattlePoint>())
        {
            if (GetBattlePoint(point.m_Pos) != null)
                m_PointS[point.m_Pos.y][point.m_Pos.x] = point;
        }
    }

    public BattlePoint? GetBattlePoint(GridPos pos) => GetBattlePoint(pos.x, pos.y);

    public BattlePoint? GetBattlePoint(int x, int y) => m_PointS.TryGetValue(y, out var row) ? row.GetValueOrDefault(x) : null;

    /// <summary>The cells as they stand in a battle-map file.</summary>
    public string GetPointInfo() => string.Join(';', AllPos().Select(pos => GetOrAdd(pos).PointDataToStr()));

    private void Clear(GridPos size)
    {
        m_Size = size;
        m_PointS.Clear();
    }

    /// <summary>Row by row.</summary>
    private IEnumerable<GridPos> AllPos()
    {
        for (var y = 1; y <= m_Size.y; y++)
        {
            for (var x = 1; x <= m_Size.x; x++)
                yield return new GridPos(x, y);
        }
    }

    private BattlePoint GetOrAdd(GridPos pos)
    {
        if (!m_PointS.TryGetValue(pos.y, out var row))
            m_PointS[pos.y] = row = [];
        if (!row.TryGetValue(pos.x, out var point))
            row[pos.x] = point = new BattlePoint(pos.x, pos.y);
        return point;
    }

    private static bool Fail(string reason)
    {
        EngineLog.Info($"e = {reason}");
        return false;
    }
}
