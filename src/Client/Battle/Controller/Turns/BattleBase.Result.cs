/*
 * Decides whether the battle is won, lost or still open, from the living units, the round number,
 * the stage's events and two slots each of win and lose conditions. CheckBattleResult works this
 * out afresh on each call, and OnAIMoveEnd and UnitShowChangeTurn turn a decided result into the
 * BattleEnd state. Conditions about cells read what UpdateCheckingPos has noted, so that must run
 * before the check, as it does in OnAIMoveEnd.
 */
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using Vyr.Engine;
using static Assets.Modules.Battle.BattleFinishCondition;

namespace BattleSpace;

/// <remarks>Whether the battle is decided. Asking changes nothing.</remarks>
public partial class BattleBase
{
    /// <summary>Where both sides have reached their aim, the player wins.</summary>
    public BattleResultType CheckBattleResult(IReadOnlyList<BattleEventEx> events)
    {
        if (CheckWinCondition(0) || CheckWinCondition(1) || AreAllDead(m_AllEnemyList) || HaveAllHappened(BattleEventSetting.ConditionType.WinCond))
            return BattleResultType.Player_Win;
        // The limit round itself can still be played: with a limit of 10 the loss comes at round
        // 11. A limit below 1 sets none.
        var isLost = CheckLoseCondition(0) || CheckLoseCondition(1) || (m_nLimitRound >= 1 && m_nRound > m_nLimitRound)
            || AreAllDead(m_AllPlayerList) || HaveAllHappened(BattleEventSetting.ConditionType.LoseCond);
        return isLost ? BattleResultType.Enemy_Win : BattleResultType.None;

        // Needs at least one event of the kind, because All alone would be true for none. Of two
        // such events, one executed is not enough.
        bool HaveAllHappened(BattleEventSetting.ConditionType kind) =>
            events.Any(happening => happening.data?.Conditiontype == kind) && events.All(happening => happening.data?.Conditiontype != kind || happening.isExecute);
    }

    /// <summary>After a defeat: it wasn't for want of fighters.</summary>
    public bool IsLostStanding => !AreAllDead(m_AllPlayerList);

    public bool HasTimeRunOut => LastRound > 0 && m_nRound > LastRound;

    /// <summary>
    /// Without the Count test an empty target list would win at once, since All holds for nothing.
    /// </summary>
    public bool CheckWinCondition(int nIndex) => m_BattleFinishCondition?.WinCondition.ElementAtOrDefault(nIndex) switch
    {
        ResultCondition.ForceAllDead => AreAllDead(m_AllEnemyList),
        ResultCondition.SpecificDeadforHeroXml or ResultCondition.SpecificDeadforEnemyXml => m_DefeatTarget.Count > 0 && m_DefeatTarget.All(HasFallen),
        ResultCondition.Round => HasRoundCome(m_BattleFinishCondition.WinParam.ElementAtOrDefault(nIndex)),
        ResultCondition.PointsAll => !m_CheckingWinPosForPlayer.ContainsValue(false) && !m_CheckingWinPosForEnemy.ContainsValue(false),
        ResultCondition.PointsOne => m_CheckingWinPosForPlayer.ContainsValue(true) || m_CheckingWinPosForEnemy.ContainsValue(true),
        _ => false,
    };

    /// <summary>
    /// One fallen protected unit is enough here, while a win needs all its targets down.
    /// </summary>
    public bool CheckLoseCondition(int nIndex) => m_BattleFinishCondition?.LoseCondition.ElementAtOrDefault(nIndex) switch
    {
        ResultCondition.ForceAllDead => AreAllDead(m_AllPlayerList),
        ResultCondition.SpecificDeadforHeroXml or ResultCondition.SpecificDeadforEnemyXml => m_ProtectTarget.Any(HasFallen),
        ResultCondition.Round => HasRoundCome(m_BattleFinishCondition.LoseParam.ElementAtOrDefault(nIndex)),
        ResultCondition.PointsAll => !m_CheckingLosePosForEnemy.ContainsValue(false),
        ResultCondition.PointsOne => m_CheckingLosePosForEnemy.ContainsValue(true),
        _ => false,
    };

    /// <summary>Notes that the unit has reached its cell, if the battle's end depends on that. Leaving does not undo it.</summary>
    public void UpdateCheckingPos(BattleUnit? unit)
    {
        if (unit == null)
            return;
        if (m_AllPlayerList.Contains(unit))
        {
            Reach(m_CheckingWinPosForPlayer);
        }
        else if (m_AllEnemyList.Contains(unit))
        {
            Reach(m_CheckingLosePosForEnemy);
            Reach(m_CheckingWinPosForEnemy);
        }

        void Reach(IDictionary<GridPos, bool> goals)
        {
            // Setting an unlisted cell would add it as a goal already reached, and PointsOne would
            // then hold anywhere.
            if (goals.ContainsKey(unit.m_Pos))
                goals[unit.m_Pos] = true;
        }
    }

    /// <summary>
    /// Also true for an empty side.
    /// </summary>
    private static bool AreAllDead(List<BattleUnit> side) => !side.Exists(unit => unit.IsAlive);

    /// <summary>Who has left the board has not fallen.</summary>
    private bool HasFallen(BattleUnit target) => m_AllUnitList.Find(unit => unit.m_UniqueId == target.m_UniqueId).OrNone() is { IsAlive: false };

    /// <summary>
    /// True from the start of the named round, so 5 holds at round 5; a missing parameter reads as
    /// 0 and never holds.
    /// </summary>
    private bool HasRoundCome(int round) => round >= 1 && m_nRound >= round;
}
