using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>The action that is being planned or played.</remarks>
public partial class BattleBase
{
    private BattleUnit? NowFocusUnit;

    /// <summary>The unit that is chosen or acts. The one before goes back to waiting.</summary>
    public BattleUnit? m_NowFocusUnit
    {
        get => NowFocusUnit;
        set
        {
            if (NowFocusUnit.OrNone() is { } last && last != value)
            {
                last.SetWait();
                last.ShowChosen(false);
            }
            NowFocusUnit = value;
            value?.ShowChosen(true);
        }
    }

    public BattleUnit? m_NowFocusTarget { get; set; }

    /// <summary>Whom a planned skill with an area would hit.</summary>
    public List<BattleUnit> m_TempNowFocusTargets { get; set; } = [];

    /// <summary>Where the chosen unit can go.</summary>
    public List<FindMoveData> m_FocusUnitFMD { get; set; } = [];

    /// <summary>The ways to cells that a skill could be cast from.</summary>
    public List<FindMoveData> m_SkillFocusUnitFMD { get; set; } = [];

    /// <summary>The cells that the chosen unit can attack, ring by ring.</summary>
    public Dictionary<int, List<GridPos>> m_canATKV2s { get; set; } = [];

    /// <summary>The way that was chosen.</summary>
    public List<MoveStep> m_MoveSetps { get; set; } = [];

    /// <summary>The cell that the chosen unit will act from, before it has moved there.</summary>
    public GridPos m_MoveTmpPos { get; set; }

    public BattleUnit? m_AttackerUnit { get; set; }

    public BattleUnit? m_DefenderUnit { get; set; }

    public List<BattleUnit> m_SupportUnits { get; set; } = [];

    /// <summary>A unit strikes back.</summary>
    public bool m_IsCounterMode { get; set; }

    /// <summary>A unit helps in another's attack.</summary>
    public bool m_IsSupportMode { get; set; }

    /// <summary>A unit stands in for <see cref="m_BeGuardUnit"/>.</summary>
    public bool m_IsGuardMode { get; set; }

    public BattleUnit? m_BeGuardUnit { get; set; }

    /// <summary>The skill whose timeline played last.</summary>
    public uint m_TLSkill { get; set; }

    /// <summary>Who spoke last, so that nobody says the same twice in a row.</summary>
    public uint m_LastVoiceHeroId { get; set; }

    public int nCombos { get; set; }

    /// <summary>The combo counter is closing.</summary>
    public bool bIsCloseing { get; set; }
}
