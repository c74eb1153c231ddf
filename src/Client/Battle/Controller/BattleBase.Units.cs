using Assets.Modules.Battle;

namespace BattleSpace;

/// <remarks>Who is on the board. The order in which units came is the order in which rules ask them.</remarks>
public partial class BattleBase
{
    private readonly List<BattleUnit> m_AllUnitList = [];
    private readonly List<BattleUnit> m_AllPlayerList = [];
    private readonly List<BattleUnit> m_AllEnemyList = [];
    private readonly List<BattleUnit> m_AllOtherList = [];
    private readonly Dictionary<Guid, BPlayer> m_PlayerS = [];

    public IReadOnlyList<BattleUnit> AllUnitList => m_AllUnitList;

    public IReadOnlyList<BattleUnit> GetAllBattleUnitList => m_AllUnitList;

    public IReadOnlyList<BattleUnit> AllPlayerUnitList => m_AllPlayerList;

    public List<BattleUnit> AllPlayerControlUnit => m_AllPlayerList.FindAll(unit => unit.m_BHero is { bIsCanControl: true });

    public IReadOnlyList<BattleUnit> GetPlayerBattleUnitList => m_AllPlayerList;

    public IReadOnlyList<BattleUnit> GetEnemyBattleUnitList => m_AllEnemyList;

    public IEnumerable<BattleUnit> AllAliveUnits => m_AllUnitList.Where(unit => unit.IsAlive);

    /// <summary>Lets a unit take part. It stays in the lists when it falls.</summary>
    public void AddUnit(BattleUnit unit)
    {
        unit.Clock = Context.Clock;
        m_AllUnitList.Add(unit);
        GetSide(unit.UnitType)?.Add(unit);
    }

    public BattleUnit? GetUnitByUnitGuid(Guid id) => AllAliveUnits.FirstOrDefault(unit => unit.m_UniqueId == id);

    public BPlayer? GetPlayer(Guid id) => m_PlayerS.GetValueOrDefault(id);

    /// <summary>Which side has a living unit on the cell. Units that are only placed yet count for the player.</summary>
    public UnitType HasUnitInPos(GridPos pos, out BattleUnit? unit)
    {
        foreach (var (_, placed) in m_PlayerBirthPartys)
        {
            unit = placed;
            if (placed != null && placed.m_Pos == pos && placed.IsAlive && IsPlaced(placed))
                return UnitType.Player;
        }
        return (unit = FindAlive(m_AllPlayerList, pos)) != null ? UnitType.Player
            : (unit = FindAlive(m_AllEnemyList, pos)) != null ? UnitType.Enemy
            : (unit = FindAlive(m_AllOtherList, pos)) != null ? UnitType.Other
            : UnitType.None;
    }

    /// <summary>The unit on the cell, living or not.</summary>
    public BattleUnit? GetBattleUnitByPos(GridPos pos) => m_AllUnitList.Find(unit => unit.m_Pos == pos);

    public BattleUnit? GetAliveBattleUnitByPos(GridPos pos) => FindAlive(m_AllUnitList, pos);

    /// <summary>The living units on any of the cells.</summary>
    public BattleUnit[] GetBattleUnitByPos(IEnumerable<GridPos> positions, Func<BattleUnit, bool>? match)
    {
        var cells = positions.ToHashSet(Vector2IntComparer.Instance);
        return [.. AllAliveUnits.Where(unit => cells.Contains(unit.m_Pos) && match?.Invoke(unit) != false)];
    }

    // Searches ask this for every cell that they touch, so it makes no garbage.
    private static BattleUnit? FindAlive(List<BattleUnit> units, GridPos pos)
    {
        foreach (var unit in units)
        {
            if (unit.m_Pos == pos && unit.IsAlive)
                return unit;
        }
        return null;
    }

    private List<BattleUnit>? GetSide(UnitType type) => type switch
    {
        UnitType.Player => m_AllPlayerList,
        UnitType.Enemy => m_AllEnemyList,
        UnitType.Other => m_AllOtherList,
        _ => null,
    };
}
