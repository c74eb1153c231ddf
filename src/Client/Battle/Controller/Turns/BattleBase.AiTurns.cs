using System.Collections;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>
/// Turns that the computer plays. Each action ends in a state that the window hears of; the window plays the stage's events
/// and calls <see cref="AIEnd"/>, which picks the next unit or ends the turn.
/// </remarks>
public partial class BattleBase
{
    /// <summary>The computer has taken over the player's turn. Automatic play that is switched on during a walk or a command has not yet.</summary>
    public bool IsPlayedByAi { get; private set; }

    /// <summary>The AI plays the player's turn.</summary>
    public bool m_IsAutoMode { get; set; }

    /// <summary>Automatic play ends at the next check.</summary>
    public bool m_IsToCloseAuto { get; set; }

    /// <summary>The AI waits until the window has played the stage's events.</summary>
    public bool m_WaitBattleEventPlay { get; set; }

    /// <summary>Switches automatic play on at once, or off when the unit that acts has finished.</summary>
    public void SetAutoMode(bool bAuto)
    {
        m_IsAutoMode |= bAuto;
        m_IsToCloseAuto = !bAuto;
    }

    public void CloseBaseAutoMode() => m_IsAutoMode = m_IsToCloseAuto = IsPlayedByAi = false;

    private void TakeFromAi() => IsPlayedByAi = false;

    /// <summary>An action is over, or a turn has begun: the computer goes on.</summary>
    public void AIEnd()
    {
        IsPlayedByAi = m_IsAutoMode;
        Guard.Raise(this, CheckBattleEventAndEditorEventForUnit);
        foreach (var unit in m_AllPlayerList)
            unit.RestoreTransPosAndDirect(false);
        CheckAllUnitState();
        // Territories alone: talents look around again after the next action.
        UpdateAllFieldBBuff();
        ReCalcAllUnitFieldBuff();
        StartRoutine(AIEndCon());
    }

    public IEnumerator AIEndCon()
    {
        // The turn of the player's monsters has no banner and no show of its own, but poison acts in it too.
        if (_isTurnStartUnshown)
            yield return UnitShowChangeTurn();
        if (ctrlState == CtrlState.BattleEnd)
            yield break;
        m_WaitBattleEventPlay = WaitPlayBattleEvent != null;
        Guard.Raise(this, WaitPlayBattleEvent);
        yield return Wait.While(() => m_WaitBattleEventPlay);

        if (!IsPlayersTurn)
        {
            if (ctrlState == CtrlState.ChangeTurning)
                SetCtrlState(CtrlState.None);
            if (m_IsToCloseAuto)
                CloseBaseAutoMode();
            StartRoutine(CheckUnitAiAction(UnitsOfTurn, true));
        }
        else if (m_IsAutoMode && !m_IsToCloseAuto)
        {
            StartRoutine(CheckUnitAiAction(UnitsOfTurn, true));
        }
        else
        {
            HandBackToPlayer();
        }
    }

    /// <summary>Lets the next of the units act, or ends the turn.</summary>
    /// <param name="bUpdateRight">The window shows who acts.</param>
    public IEnumerator CheckUnitAiAction(IEnumerable<BattleUnit> units, bool bUpdateRight)
    {
        if (CheckForceEnd())
        {
            ChangeTurn();
            yield break;
        }
        if (units.Where(MayAct).MinBy(unit => unit.ActionOrder) is not { } next)
            yield break;
        if (bUpdateRight)
            Guard.Raise(this, OnSetBattleWndInfoUnit, next);
        m_NowFocusUnit = next;
        // Skills take this for the user's cell; where somebody else walked last must not count as that.
        m_MoveTmpPos = next.m_Pos;
        yield return (next.Ai ??= new BattleAI(this, next)).UnitAIAction();
    }

    /// <summary>The unit in focus has walked, or its AI has nothing more to do for now.</summary>
    public void OnAIMoveEnd(bool IsAiMove)
    {
        if (IsAiMove)
            UpdateCheckingPos(m_NowFocusUnit);
        var state = CheckBattleResult(m_BattleEventExList) != BattleResultType.None ? CtrlState.BattleEnd
            : !IsPlayersTurn || m_IsAutoMode ? CtrlState.AutoCheckFloorObjIng
            : IsAiMove ? CtrlState.None
            : CtrlState.MovingCheck;
        if (state == CtrlState.None)
        {
            ResetCellsStatus(true, true);
            CheckPassiveSkill();
        }
        AnnounceState(state);
    }

    /// <summary>Greys the player's units that have nothing left to do.</summary>
    public void CheckAllUnitState()
    {
        if (m_NowTurn == TurnType.ENEMY)
            return;
        foreach (var unit in m_AllPlayerList)
            unit.CheckNoActionState(m_NowTurn != TurnType.PLAYER);
    }

    private void HandBackToPlayer()
    {
        ResetCellsStatus(true, true);
        SetCtrlState(CtrlState.None);
        CloseBaseAutoMode();
        // The focus may still lie on an enemy of the turn before, or on a hero who has just fallen.
        var next = UnitsOfTurn.Where(unit => unit.IsAlive).OrderByDescending(unit => unit.HasMoveRAP()).ThenByDescending(unit => unit == m_NowFocusUnit).FirstOrDefault();
        if ((next ?? m_NowFocusUnit) is { } chosen)
            Guard.Raise(this, OnClickPlayerUnit, chosen);
    }
}
