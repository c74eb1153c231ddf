using Assets.Modules.Battle;

namespace BattleSpace;

/// <remarks>Where units come onto the board.</remarks>
public partial class BattleBase
{
    /// <summary>The cells that the player fills, each with the unit placed there.</summary>
    public OrderedDictionary<BattleCell, BattleUnit?> m_PlayerBirthPartys { get; } = [];

    public List<BattleCell> m_EnemyBirthCells { get; } = [];

    /// <summary>What the stage says about the cells that the player fills.</summary>
    public List<MapUnitBirthPos> m_tmpPlayerRandomBirthList { get; } = [];

    /// <summary>How many monsters the party may bring.</summary>
    public int MaxMonsterCount { get; private set; }

    /// <summary>Units made only to load their assets; the window destroys them.</summary>
    public List<BattleUnit> m_DestoryUnit { get; } = [];

    public IEnumerable<BattleUnit> PlayerBirthUnits => m_PlayerBirthPartys.Values.OfType<BattleUnit>().Where(IsPlaced);

    public IEnumerable<BattleCell> m_PlayerCells => m_PlayerBirthPartys.Keys;

    public void SetMonsterMaxCount(int count) => MaxMonsterCount = count;

    private static bool IsPlaced(BattleUnit unit) => unit.m_BHero is { bExist: true };
}
