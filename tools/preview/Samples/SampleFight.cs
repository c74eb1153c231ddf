/*
 * Drives a battle by answering its state changes until one side has won or the battle ends
 * otherwise. The constructor subscribes, turns on automatic play and starts the first turn. After
 * that, Answer reacts to each state, BeginTurn prepares a turn as a routine, and GoOn either ends
 * the battle or hands control back with AIEnd, which leads to further states. It steps no frames
 * itself, so the caller must run the loop until IsOver.
 */
using System.Collections;
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace Vyr.Tools.Preview;

/// <summary>
/// Lets a deployed <see cref="SampleBattle"/> fight by itself. It answers the controller's states as the battle's window does
/// in automatic play, without banners, talks and events but the reinforcements of a round.
/// </summary>
internal sealed class SampleFight
{
    private readonly SampleBattle _stage;

    public SampleFight(SampleBattle stage)
    {
        _stage = stage;
        Battle.OnCtrlStateChange += Answer;
        Battle.SetAutoMode(true);
        Battle.SetCtrlState(CtrlState.PrepareToSetPlayerUnit);
        Battle.SetCtrlState(CtrlState.BattleStart);
        // Started by hand, since Answer has no case for the two states set above.
        Battle.StartRoutine(BeginTurn());
    }

    /// <summary>A unit has acted, or a turn has changed.</summary>
    public event Action? Acted;

    public BattleBase Battle => _stage.Battle;

    public bool IsOver => Battle.ctrlState == CtrlState.BattleEnd;

    public BattleResultType Result => Battle.CheckBattleResult(Battle.m_BattleEventExList);

    private void Answer()
    {
        // Raised for every change of state, including those set by PassEvents and GoOn, so one
        // action can raise it several times.
        Acted?.Invoke();
        switch (Battle.ctrlState)
        {
            // Outside the arena the PLAYERPET turn is ended at once. This case must come before
            // the plain ChangeTurning case, which would otherwise take it.
            case CtrlState.ChangeTurning when Battle.m_NowTurn == TurnType.PLAYERPET && !_stage.IsArena:
                Battle.AIEnd();
                break;
            case CtrlState.AutoCheckFloorObjIng:
                PassEvents();
                Battle.AIEnd();
                break;
            case CtrlState.ChangeTurning:
                Battle.StartRoutine(BeginTurn());
                break;
            case CtrlState.SkillTimeLineEnd:
                // Passive skills and positions are dealt with before GoOn checks the result, so
                // that their effects count in it.
                Battle.CheckPassiveSkill();
                Battle.UpdateCheckingPos(Battle.m_NowFocusUnit);
                PassEvents();
                GoOn();
                break;
        }
    }

    private IEnumerator BeginTurn()
    {
        // The first turn begins from another state, so nothing is shown for it.
        if (Battle.ctrlState == CtrlState.ChangeTurning)
            yield return Battle.UnitShowChangeTurn();
        if (IsOver)
            yield break;
        if (Battle.m_NowTurn is TurnType.PLAYER or TurnType.PLAYERPET)
        {
            // Only the player's sides bring reinforcements, one after another, each awaited before
            // the next.
            foreach (var arrival in _stage.Events.Where(IsDue))
                yield return Battle.AddReinforce(arrival);
            // Raises a round of 0 to 1 and leaves later rounds as they are.
            Battle.m_nRound = Math.Max(1, Battle.m_nRound);
            Battle.CheckPassiveSkill();
        }
        GoOn();
    }

    /// <summary>
    /// Due are events not yet executed, of a type below EventPos, whose round matches as text: "3"
    /// is due when m_nRound is 3.
    /// </summary>
    private bool IsDue(BattleEventPos arrival) =>
        arrival is { isExecute: false, cEventType: < BattleEventPos.EventType.EventPos, cEventCondition: BattleEventPos.EventCondition.Round }
        && arrival.pParam[0] == $"{Battle.m_nRound}";

    /// <summary>Where the window plays the stage's events.</summary>
    private void PassEvents()
    {
        Battle.SetCtrlState(CtrlState.FloorObjTriggering);
        Battle.SetCtrlState(CtrlState.None);
    }

    private void GoOn()
    {
        // Any result but None ends the battle. IsOver is read after the state is set, so AIEnd is
        // not called for a finished battle.
        Battle.SetCtrlState(Result == BattleResultType.None ? CtrlState.None : CtrlState.BattleEnd);
        if (!IsOver)
            Battle.AIEnd();
    }
}
