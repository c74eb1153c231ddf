using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using static Assets.Modules.Battle.BattleEventPos;
using static Assets.Modules.Battle.BattleFinishCondition;
using static GameCore.BattleGameCore.BattleEventSetting;
using static GameCore.BattleGameCore.BattleObjSetting;

namespace BattleSpace;

/// <remarks>The units and cells that decide the battle.</remarks>
public partial class BattleBase
{
    /// <summary>A stage has so many ways to win, and as many to lose.</summary>
    private const int ConditionCount = 2;

    public BattleFinishCondition? m_BattleFinishCondition { get; set; }

    public List<BattleEventEx> m_BattleEventExList { get; set; } = [];

    // Cells that decide the battle, and whether they are reached.
    public OrderedDictionary<GridPos, bool> m_CheckingWinPosForPlayer { get; } = [];
    public OrderedDictionary<GridPos, bool> m_CheckingWinPosForEnemy { get; } = [];
    public OrderedDictionary<GridPos, bool> m_CheckingLosePosForEnemy { get; } = [];

    /// <summary>Whose death wins the battle.</summary>
    public List<BattleUnit> m_DefeatTarget { get; } = [];

    /// <summary>Whose death loses it.</summary>
    public List<BattleUnit> m_ProtectTarget { get; } = [];

    public int m_nLimitRound { get; private set; }

    /// <summary>The last round that can be played, by the stage's limit, a condition of its layout or its events; 0 if there is none.</summary>
    public int LastRound => GetLastRounds(m_BattleEventExList).Append(m_BattleFinishCondition?.GetLastRound(m_nLimitRound) ?? m_nLimitRound)
        .Where(round => round > 0).DefaultIfEmpty().Min();

    /// <summary>The last rounds by a stage's events. A side may only have to live through some; once too few are left for that, the event is locked.</summary>
    public static IEnumerable<int> GetLastRounds(IEnumerable<BattleEventEx> events) => events
        .Where(happening => happening.data is { Conditiontype: ConditionType.WinCond or ConditionType.LoseCond })
        .GroupBy(happening => happening.data!.Conditiontype)
        .Where(aim => aim.All(happening => happening is { isLock: false, data.TrigType1: TriggerType.Alive }))
        .Select(aim => aim.Max(happening => happening.data!.Round));

    public void SetRoundLimit(uint limit) => m_nLimitRound = (int)limit;

    /// <summary>Only ever adds, so it is called again, without events, when a unit has come.</summary>
    public void SetThisBattleAllResult(IReadOnlyList<BattleEventPos>? events)
    {
        foreach (var isWin in (bool[])[true, false])
        {
            for (var index = 0; index < ConditionCount; index++)
                SetResultCondition(events, index, isWin);
        }
    }

    private void SetResultCondition(IReadOnlyList<BattleEventPos>? events, int index, bool isWin)
    {
        if (m_BattleFinishCondition is not { } finish)
            return;
        var param = (isWin ? finish.WinParam : finish.LoseParam).ElementAtOrDefault(index);
        switch ((isWin ? finish.WinCondition : finish.LoseCondition).ElementAtOrDefault(index))
        {
            case ResultCondition.SpecificDeadforHeroXml:
                AddTargets(BHero.DataType.Hero, param, isWin ? m_DefeatTarget : m_ProtectTarget);
                break;
            case ResultCondition.SpecificDeadforEnemyXml:
                AddTargets(BHero.DataType.Enemy, param, isWin ? m_DefeatTarget : m_ProtectTarget);
                break;
            case ResultCondition.PointsAll or ResultCondition.PointsOne:
                foreach (var cell in (events ?? []).Where(IsEventCell))
                    GoalsOf(cell.cEvensPosForce, isWin)?.TryAdd(cell.vPos, false);
                break;
        }
    }

    private void AddTargets(BHero.DataType type, int id, List<BattleUnit> targets) =>
        targets.AddRange([.. m_AllUnitList.Where(unit => unit.IsSpecificDead(type, id)).Except(targets)]);

    private bool IsEventCell(BattleEventPos place) =>
        place.cEventType == EventType.EventPos && FindBattleObj(place)?.ObjType == BattleObjType.EventCell;

    private BattleObjSetting? FindBattleObj(BattleEventPos place) => m_Settings.BattleObjs.Find(place.GetParamBattleObjID());

    private OrderedDictionary<GridPos, bool>? GoalsOf(EvensPosForce force, bool isWin) => (force, isWin) switch
    {
        (EvensPosForce.ForPlayer, true) => m_CheckingWinPosForPlayer,
        (EvensPosForce.ForEnemy, true) => m_CheckingWinPosForEnemy,
        (EvensPosForce.ForEnemy, false) => m_CheckingLosePosForEnemy,
        _ => null,
    };
}
