using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using static BattleSpace.BattleBase;

namespace BattleSpace;

/// <summary>
/// What the player is about to command. A plan is made whole and never changes: another takes its place, and who drops it has
/// dropped all of it. Nothing is paid, and the unit keeps its cell, until the player says yes. Each kind has a file of its own here.
/// </summary>
public abstract class Plan(BattleBase battle, BattleUnit unit)
{
    public BattleUnit Unit => unit;

    public virtual BSkill? Skill => null;

    /// <summary>The way from the unit's cell to the one that it acts from. Its figure goes there before the question.</summary>
    public FindMoveData Walk { get; init; } = battle.WayTo(unit, battle.m_MoveTmpPos);

    /// <summary>The cell that the unit acts from.</summary>
    public GridPos From => Walk.vTo;

    /// <summary>The middle of what is hit.</summary>
    public GridPos Aim { get; init; }

    /// <summary>The cells that are hit.</summary>
    public List<GridPos> Area { get; init; } = [];

    /// <summary>Whom it will hit; nobody as long as nothing is aimed at.</summary>
    public List<BattleUnit> Targets { get; init; } = [];

    /// <summary>Of the targets, the one that the forecast and the log are about.</summary>
    public BattleUnit? Target => Targets.Find(target => Area.Contains(target.m_Pos)) ?? Targets.FirstOrDefault();

    /// <summary>The state of the battle while the player is asked.</summary>
    public abstract CtrlState Question { get; }

    /// <summary>The string of the question. A walk alone is confirmed without one.</summary>
    public virtual uint Words => 0;

    /// <summary>What the unit has before the walk and after the action, or nothing if action points are not what it is about.</summary>
    public virtual (int Before, int After)? Rap
    {
        get
        {
            var hero = unit.m_BHero!;
            var there = hero.m_RAP + GetMoveBeforeUseRAP(unit, Walk);
            return (hero.m_RAP, there - ActionCost.Of(hero, Skill!, there).Rap);
        }
    }

    /// <summary>What the log of commands calls it. A walk alone is not logged.</summary>
    public virtual BattleCommand LoggedAs => BattleCommand.Skill;

    protected BattleBase Battle => battle;

    /// <summary>Shows on the board what the plan will hit.</summary>
    public virtual void Mark()
    {
    }

    /// <summary>What the controller is to play; nothing if the rules refuse it, or if the walk is all. The unit must stand where it acts from.</summary>
    public virtual UseSkillData? Use() => null;
}
