using Assets.Modules.Battle;

namespace BattleSpace;

/// <remarks>Who is on the board. The order in which units came is the order in which rules ask them.</remarks>
public partial class BattleBase
{
    private readonly List<BattleUnit> m_AllUnitList = [];
    private readonly List<BattleUnit> m_AllPlayerList = [];
    private readonly List<BattleUnit> m_AllEnemyList = [];
    private readonly List<BattleUnit> m_AllOtherList = [];

    public IReadOnlyList<BattleUnit> AllUnitList => m_AllUnitList;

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

    /// <summary>The unit on the cell, living or not.</summary>
    public BattleUnit? GetBattleUnitByPos(GridPos pos) => m_AllUnitList.Find(unit => unit.m_Pos == pos);

    public BattleUnit? GetAliveBattleUnitByPos(GridPos pos) => m_AllUnitList.Find(unit => unit.m_Pos == pos && unit.IsAlive);

    /// <summary>The living units on any of the cells.</summary>
    public BattleUnit[] GetBattleUnitByPos(IEnumerable<GridPos> positions, Func<BattleUnit, bool>? match)
    {
        var cells = positions.ToHashSet(Vector2IntComparer.Instance);
        return [.. AllAliveUnits.Where(unit => cells.Contains(unit.m_Pos) && match?.Invoke(unit) != false)];
    }

    private List<BattleUnit>? GetSide(UnitType type) => type switch
    {
        UnitType.Player => m_AllPlayerList,
        UnitType.Enemy => m_AllEnemyList,
        UnitType.Other => m_AllOtherList,
        _ => null,
    };
}
