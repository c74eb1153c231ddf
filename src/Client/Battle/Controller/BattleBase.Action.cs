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

    /// <summary>What the player is about to command. Its targets are marked as long as it stands.</summary>
    public Plan? Plan
    {
        get;
        set
        {
            ClearTargetMark();
            field = value;
            foreach (var target in value?.Targets ?? [])
            {
                if (target.UnitType == value!.Unit.UnitType)
                    target.MarkForHelp();
                else
                    target.IsSkillTarget = true;
            }
        }
    }

    /// <summary>Whom the plan is about.</summary>
    public BattleUnit? m_NowFocusTarget => Plan?.Target;

    /// <summary>All whom the plan would hit.</summary>
    public List<BattleUnit> m_TempNowFocusTargets => Plan?.Targets ?? [];

    /// <summary>The cells that the chosen unit can attack, ring by ring.</summary>
    public Dictionary<int, List<GridPos>> m_canATKV2s { get; set; } = [];

    /// <summary>The way that was chosen.</summary>
    public List<MoveStep> m_MoveSetps { get; set; } = [];

    /// <summary>The cell that the chosen unit's figure has walked to, while the unit keeps its own.</summary>
    public GridPos m_MoveTmpPos
    {
        get => m_NowFocusUnit?.m_MovePos ?? default;
        set => m_NowFocusUnit?.m_MovePos = value;
    }

    /// <summary>The way that a unit pays for to act from a cell of the range that is shown.</summary>
    public FindMoveData WayTo(BattleUnit unit, GridPos pos) =>
        (pos == unit.m_Pos ? null : m_FocusUnitFMD.Find(path => path.vTo == pos)) ?? new FindMoveData { vFrom = pos, vTo = pos };
}
