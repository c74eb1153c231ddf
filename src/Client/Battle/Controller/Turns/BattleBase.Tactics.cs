using GameCore;
using GameCore.SkillGameCore;

namespace BattleSpace;

/// <remarks>Action points that the player's side leaves unused fill its common pool for tactics.</remarks>
public partial class BattleBase
{
    /// <summary>More action points than these are worth no more.</summary>
    private const int MostRapToTactics = 10;

    /// <summary>What the player's side has gathered for tactics.</summary>
    public uint m_TeamTactics { get; set; }

    /// <summary>Whether a unit can rest for this turn. Monsters of the arena have no such turn.</summary>
    public bool CanRest => m_NowTurn == TurnType.PLAYER;

    /// <summary>Takes what is left to those of the player's side whose turn it is.</summary>
    public void ChangeAllPlayerRapToTactics()
    {
        foreach (var unit in (m_NowTurn is TurnType.PLAYER or TurnType.PLAYERPET ? UnitsOfTurn : m_AllPlayerList).Where(unit => unit.IsAlive))
            GatherTactics(unit);
    }

    /// <summary>The player lets a unit rest for this turn.</summary>
    public void ChangeRapToTactics(BattleUnit? unit)
    {
        if (!CanRest || unit is not { UnitType: UnitType.Player, m_BHero: not null })
            return;
        GatherTactics(unit);
        unit.IsStandBy = true;
        AnnounceState(CtrlState.SkillTimeLineEnd);
    }

    private void SpendTactics(int cost) => m_TeamTactics = (uint)Math.Max(0, m_TeamTactics - cost);

    private void GatherTactics(BattleUnit unit)
    {
        var hero = unit.m_BHero!;
        unit.SetWait();
        uint worth = 0;
        if (hero.m_RAP > 0)
            m_Settings.TryGetSysVal(SysValSetting.ID.RapToTactics1 + (uint)Math.Min(hero.m_RAP, MostRapToTactics) - 1, out worth);
        hero.GetBuffBonus(BuffType.TACTIC_CHANGE_ADD, out var scale, out var add);
        var gain = (int)(add + (scale + 1) * worth);
        m_TeamTactics = (uint)Math.Clamp(m_TeamTactics + gain, 0, m_TacticsLimit == 0 ? uint.MaxValue : m_TacticsLimit);
        unit.UpdateRAP(-hero.m_RAP);
    }
}
