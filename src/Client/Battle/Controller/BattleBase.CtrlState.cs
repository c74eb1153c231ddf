using Vyr.Engine;

namespace BattleSpace;

public partial class BattleBase
{
    /// <summary>Who may leave each state for which. A battle can end at any moment, and nothing comes after that.</summary>
    private static readonly Dictionary<CtrlState, CtrlState[]> Ways = new()
    {
        [CtrlState.None] =
        [
            CtrlState.PrepareToSetPlayerUnit, CtrlState.ViewMove, CtrlState.ViewSkill, CtrlState.Skilling, CtrlState.SkillTimeLineEnd,
            CtrlState.AutoCheckFloorObjIng, CtrlState.ChangeTurning,
        ],
        [CtrlState.PrepareToSetPlayerUnit] = [CtrlState.BattleStart, CtrlState.None],
        [CtrlState.BattleStart] = [CtrlState.None, CtrlState.ChangeTurning],
        [CtrlState.ViewMove] =
        [
            CtrlState.None, CtrlState.Moving, CtrlState.MovingCheck, CtrlState.ViewSkill, CtrlState.ViewSpread, CtrlState.Skilling, CtrlState.SkillTimeLineEnd,
            CtrlState.AutoCheckFloorObjIng,
        ],
        [CtrlState.Moving] = [CtrlState.None, CtrlState.ViewMove, CtrlState.ViewSpread, CtrlState.ATKCheck, CtrlState.SpreadCheck, CtrlState.AutoCheckFloorObjIng],
        [CtrlState.MovingCheck] = [CtrlState.FloorObjTriggering],
        [CtrlState.ATKCheck] = [CtrlState.None, CtrlState.ViewMove, CtrlState.Skilling],
        [CtrlState.ViewSkill] = [CtrlState.None, CtrlState.ViewMove, CtrlState.Moving, CtrlState.ViewSpread, CtrlState.SkillTimeLineEnd],
        [CtrlState.ViewSpread] = [CtrlState.None, CtrlState.Moving],
        [CtrlState.SpreadCheck] = [CtrlState.None, CtrlState.ViewMove, CtrlState.Skilling],
        [CtrlState.Skilling] = [CtrlState.SkillTimeLineEnd],
        [CtrlState.SkillTimeLineEnd] = [CtrlState.FloorObjTriggering],
        [CtrlState.AutoCheckFloorObjIng] = [CtrlState.FloorObjTriggering],
        [CtrlState.FloorObjTriggering] = [CtrlState.None],
        [CtrlState.ChangeTurning] = [CtrlState.None],
        [CtrlState.BattleEnd] = [],
    };

    /// <summary>What the battle is doing or waiting for.</summary>
    public enum CtrlState : byte
    {
        /// <summary>Nobody is chosen, or the next step is about to begin.</summary>
        None = 0,

        /// <summary>The party is placed on the birth cells.</summary>
        PrepareToSetPlayerUnit = 1,

        BattleStart = 2,

        /// <summary>A unit is chosen and shows where it can go.</summary>
        ViewMove = 3,

        Moving = 4,

        /// <summary>The player ends the move where the figure stands.</summary>
        MovingCheck = 5,

        /// <summary>The target of an attack is chosen and waits to be confirmed.</summary>
        ATKCheck = 6,

        // Never entered.
        SkillCheck = 7,
        SelectSkill = 8,

        ViewSkill = 9,
        ViewSpread = 10,

        /// <summary>The centre of a spread is chosen and waits to be confirmed.</summary>
        SpreadCheck = 11,

        Skilling = 12,

        /// <summary>An action and its aftermath are over.</summary>
        SkillTimeLineEnd = 13,

        /// <summary>The AI has moved a unit; floor objects and stage events come before it goes on.</summary>
        AutoCheckFloorObjIng = 14,

        FloorObjTriggering = 15,
        ChangeTurning = 16,
        BattleEnd = 17,
    }

    public CtrlState ctrlState { get; private set; }

    public bool IsDeploying => ctrlState == CtrlState.PrepareToSetPlayerUnit;

    /// <summary>A command waits for the player's yes.</summary>
    public bool AwaitsYes => ctrlState is CtrlState.MovingCheck or CtrlState.ATKCheck or CtrlState.SpreadCheck;

    /// <summary>Nothing runs that must come to its own end first.</summary>
    public bool AwaitsPlayer => AwaitsYes
        || ctrlState is CtrlState.None or CtrlState.PrepareToSetPlayerUnit or CtrlState.ViewMove or CtrlState.ViewSkill or CtrlState.ViewSpread;

    /// <summary>The only way from one state to another. Tells nobody; who wants the window to react raises <see cref="OnCtrlStateChange"/>.</summary>
    public void SetCtrlState(CtrlState state)
    {
        if (state != ctrlState && !MayFollow(ctrlState, state))
            EngineLog.Error($"The battle has gone from {ctrlState} to {state}.");
        ctrlState = state;
    }

    private static bool MayFollow(CtrlState last, CtrlState next) =>
        next == CtrlState.BattleEnd || (Ways.TryGetValue(last, out var ways) && Array.IndexOf(ways, next) >= 0);

    /// <summary>Changes the state and lets the window answer.</summary>
    private void AnnounceState(CtrlState state)
    {
        SetCtrlState(state);
        Guard.Raise(this, OnCtrlStateChange);
    }
}
