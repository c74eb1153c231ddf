using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>A round: the player's units, those that follow them by themselves, a third side if there is one, the enemy.</remarks>
public partial class BattleBase
{
    public TurnType m_NowTurn { get; set; }

    public int m_nRound { get; set; }

    /// <summary>The turn in which the player commands. In the arena that is the turn of the monsters.</summary>
    public TurnType PlayersTurn => IsMonsterPvp ? TurnType.PLAYERPET : TurnType.PLAYER;

    public bool IsPlayersTurn => m_NowTurn == PlayersTurn;

    /// <summary>Those whose turn it is, living or not.</summary>
    private IEnumerable<BattleUnit> UnitsOfTurn => m_NowTurn switch
    {
        TurnType.PLAYER => m_AllPlayerList.Where(IsLedByPlayer),
        TurnType.PLAYERPET => m_AllPlayerList.Where(unit => !IsLedByPlayer(unit)),
        TurnType.OTHER => m_AllOtherList,
        TurnType.ENEMY => m_AllEnemyList,
        _ => [],
    };

    /// <summary>The turn in which the unit acts.</summary>
    public static TurnType TurnOf(BattleUnit unit) =>
        unit.UnitType == UnitType.Player && !IsLedByPlayer(unit) ? TurnType.PLAYERPET : BattleCalcs.UnitTypeToTurnType(unit.UnitType);

    /// <summary>Ends the turn of one side and begins that of the next.</summary>
    public void ChangeTurn()
    {
        if (ctrlState == CtrlState.BattleEnd)
            return;
        SetCtrlState(CtrlState.ChangeTurning);
        TakeFromAi();
        ForgetSpeaker();
        var ending = m_NowTurn;
        if (ending is TurnType.PLAYER or TurnType.PLAYERPET)
        {
            ChangeAllPlayerRapToTactics();
            Guard.Raise(this, LockBattleWnd, true);
        }
        RecoverAllUnitRAP();
        m_NowTurn = ending switch
        {
            TurnType.PLAYER => TurnType.PLAYERPET,
            TurnType.PLAYERPET => m_AllOtherList.Count > 0 ? TurnType.OTHER : TurnType.ENEMY,
            TurnType.OTHER => TurnType.ENEMY,
            _ => PlayersTurn,
        };
        if (ending == TurnType.ENEMY)
        {
            ReduceAllUnitSkillCD();
            m_nRound++;
            Guard.Raise(this, LockBattleWnd, false);
        }
        TickBuffTurnEnd(m_AllUnitList, m_NowTurn);
        RecoverTargetUnitBuff();
        Guard.Raise(this, OnCtrlStateChange);
    }

    /// <summary>Gives the side whose turn ends the action points for its next one.</summary>
    public void RecoverAllUnitRAP()
    {
        foreach (var unit in UnitsOfTurn.Where(unit => unit.IsAlive))
        {
            unit.UpdateRAP(unit.m_BHero!.TotalRAP);
            unit.IsStandBy = false;
        }
    }

    public void ReduceAllUnitSkillCD()
    {
        foreach (var unit in AllAliveUnits)
            unit.m_BHero!.ReduceSkillCD();
    }

    public void TickBuffTurnEnd(IEnumerable<BattleUnit> units, TurnType turnType)
    {
        foreach (var unit in units)
            unit.TickBuffTurnEnd(turnType);
    }

    /// <summary>Lets poison, healing and their like act on the side whose turn begins. A third side knows none of them.</summary>
    public void RecoverTargetUnitBuff()
    {
        foreach (var unit in m_AllUnitList)
            unit.ForgetTurnStart();
        foreach (var unit in m_NowTurn == TurnType.OTHER ? [] : UnitsOfTurn.Where(unit => unit.IsAlive))
            unit.ApplyTurnStart(m_nRound);
        NoteTurnStart();
    }

    /// <summary>Whether nobody is left who may still act in this turn.</summary>
    public bool CheckForceEnd() => !UnitsOfTurn.Any(MayAct);

    /// <inheritdoc cref="CheckForceEnd"/>
    public bool CheckTurnEnd() => CheckForceEnd();

    private static bool MayAct(BattleUnit unit) => unit.IsAlive && !unit.IsEnd;

    private static bool IsLedByPlayer(BattleUnit unit) => unit.m_BHero is { bIsCanControl: true };
}
