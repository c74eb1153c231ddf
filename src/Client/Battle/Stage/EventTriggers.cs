using BattleSpace;
using GameCore.BattleGameCore;
using static Assets.Modules.Battle.BattleEventPos;
using static BattleSpace.BattleBase;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace Assets.Modules.Battle;

/// <summary>Decides which of a stage's events are due. It only marks them; the window plays them.</summary>
/// <param name="places">What the stage's file puts on the board.</param>
public sealed class EventTriggers(BattleBase battle, IReadOnlyList<BattleEventPos> places)
{
    // Where a row names units, these two stand for a side, and all other numbers for the units of that row.
    private const uint PlayerSide = 1;
    private const uint EnemySide = 2;

    /// <summary>In place of a count: all there are. In place of a round: within any one.</summary>
    public const int All = -1;

    private bool IsConfirming => battle.ctrlState is CtrlState.ATKCheck or CtrlState.SpreadCheck;

    /// <summary>Whom the command that is being confirmed will hit.</summary>
    private List<BattleUnit> Aimed => battle.m_NowFocusTarget is { } target ? [target, .. battle.m_TempNowFocusTargets] : battle.m_TempNowFocusTargets;

    public static bool CheckUnitAdjacent(BattleUnit unit, BattleUnit unit2) => SkillAreas.VerticalDistance(unit.m_Pos, unit2.m_Pos) == 1;

    /// <param name="alive">Of a side only the living, and of the player's only those whom the player leads.</param>
    public List<BattleUnit> GetBattleEventExCheckUnits(uint uTarget, bool alive) => uTarget switch
    {
        PlayerSide => [.. battle.GetPlayerBattleUnitList.Where(unit => !alive || unit is { IsAlive: true, m_BHero.bIsCanControl: true })],
        EnemySide => [.. battle.GetEnemyBattleUnitList.Where(unit => !alive || unit.IsAlive)],
        _ => [.. battle.AllUnitList.Where(unit => unit.HeroId == uTarget)],
    };

    /// <summary>The first unit of a row, living or not.</summary>
    public BattleUnit? FindUnit(uint heroId) => battle.AllUnitList.FirstOrDefault(unit => unit.HeroId == heroId);

    /// <summary>Marks those that fire, and gives them back. Those that can no longer fire are locked.</summary>
    public List<BattleEventEx> Fire(IReadOnlyList<BattleEventEx> events)
    {
        var fired = new List<BattleEventEx>();
        foreach (var happening in events)
        {
            if (happening is not { isExecute: false, isReadyToTrigger: false, isLock: false, data: { } row } || Test(happening, row) is not { } cause)
                continue;
            // A stage gives its challenge or its secret, never both.
            foreach (var rival in events.Where(other => (row.Conditiontype, other.data?.Conditiontype)
                is (ConditionType.ChallengeCond, ConditionType.HiddenCond) or (ConditionType.HiddenCond, ConditionType.ChallengeCond)))
            {
                rival.isLock = true;
            }
            (happening.isReadyToTrigger, happening.checkUnit, happening.eventUnit) = (true, cause.Target, cause.Causer);
            cause.Target?.m_IsEventing = true;
            cause.Causer?.m_IsEventing = true;
            fired.Add(happening);
        }
        return fired;
    }

    /// <summary>Never for those that come with a round or with another event.</summary>
    public bool Holds(BattleEventPos place)
    {
        var watched = place.GetConFocusHeroOrEnemyID();
        return place.cEventCondition switch
        {
            EventCondition.AllEnemyNum => AreFew(battle.GetEnemyBattleUnitList),
            EventCondition.AllPlayerNum => AreFew(battle.GetPlayerBattleUnitList),
            EventCondition.EnemyHPRate => IsHurt(battle.GetEnemyBattleUnitList.Where(unit => unit.IsAlive && unit.m_BHero!.xmlEnemy?.Id == watched)),
            EventCondition.PlayerEnemyHpRate => IsHurt(battle.GetPlayerBattleUnitList.Where(unit => unit.m_BHero?.xmlEnemy?.Id == watched)),
            EventCondition.PlayerHeroHpRate => IsHurt(battle.GetPlayerBattleUnitList.Where(unit => unit.m_BHero?.xmlHero?.Id == watched)),
            _ => false,
        };

        bool AreFew(IEnumerable<BattleUnit> side) => side.Count(unit => unit.IsAlive) < place.GetConAllEnemyOrPlayerNumParam();
        bool IsHurt(IEnumerable<BattleUnit> units) => units.FirstOrDefault() is { } unit && HpShare(unit) < place.GetConHpRateParam();
    }

    private static float HpShare(BattleUnit unit) => (float)unit.m_BHero!.m_HP / unit.m_BHero.TotalHPMax;

    private static Cause? When(bool isDue) => isDue ? new Cause(null, null) : null;

    private Cause? Test(BattleEventEx happening, BattleEventSetting row)
    {
        var isRoundPast = row.Round >= 1 && battle.m_nRound > row.Round;
        switch (row.TrigType1)
        {
            case TriggerType.Debut:
                return FindUnit(row.TargetNPC1) is { IsAlive: true } newcomer ? new Cause(newcomer, null) : null;
            case TriggerType.HPRateUp:
                happening.isLock = IsAnyBelow(row, Held(row.TargetNPC1));
                return When(row is { TriggerParam1A: >= 0, Round: not 0 } && !happening.isLock && battle.m_nRound >= row.Round);
            case TriggerType.Alive:
                happening.isLock = !isRoundPast && !AreEnoughAlive(row);
                return When(isRoundPast);
        }

        return isRoundPast ? null : row.TrigType1 switch
        {
            TriggerType.Adjacent => TestAdjacent(row),
            TriggerType.Attack => TestAttack(row),
            TriggerType.AdjacentOrAttack => TestAdjacentOrAttack(row),
            TriggerType.Repel => When(AreRepelled(row)),
            TriggerType.HPRateDown => When(IsAnyBelow(row, GetBattleEventExCheckUnits(row.TargetNPC1, true))),
            TriggerType.GoTo or TriggerType.GoToed => When(HaveArrived(row)),
            _ => null,
        };
    }

    /// <summary>Those who must stay alive or healthy. Who has fallen has failed.</summary>
    private List<BattleUnit> Held(uint target) => GetBattleEventExCheckUnits(target, false).FindAll(unit => target != PlayerSide || unit.m_BHero!.bIsCanControl);

    private static bool IsAnyBelow(BattleEventSetting row, List<BattleUnit> units) => units.Exists(unit => HpShare(unit) * 100 < row.TriggerParam1A);

    private bool AreEnoughAlive(BattleEventSetting row)
    {
        var units = Held(row.TrigNPC1);
        return units.Count(unit => unit.IsAlive) >= (row.TriggerParam1A < 1 ? units.Count : row.TriggerParam1A);
    }

    private Cause? TestAdjacent(BattleEventSetting row)
    {
        // The fallen keep their cells, but nobody meets them there.
        var targets = GetBattleEventExCheckUnits(row.TargetNPC1, true).FindAll(unit => unit.IsAlive);
        var causer = GetBattleEventExCheckUnits(row.TrigNPC1, true).Find(unit => unit.IsAlive && targets.Exists(target => CheckUnitAdjacent(unit, target)));
        return causer == null ? null : new Cause(null, causer);
    }

    private Cause? TestAttack(BattleEventSetting row)
    {
        if (!IsConfirming || FindUnit(row.TargetNPC1) is not { } target || !IsAimedAt(target) || Attackers(row) is not { } causers)
            return null;
        return causers.Count == 0 ? new Cause(target, null) : causers.Contains(battle.m_NowFocusUnit!) ? new Cause(target, battle.m_NowFocusUnit) : null;
    }

    private Cause? TestAdjacentOrAttack(BattleEventSetting row)
    {
        if (FindUnit(row.TargetNPC1) is not { } target || Attackers(row) is not { } causers)
            return null;
        var causer = IsConfirming && causers.Contains(battle.m_NowFocusUnit!) && IsAimedAt(target)
            ? battle.m_NowFocusUnit
            : causers.Find(unit => target.IsAlive && CheckUnitAdjacent(unit, target));
        return causer == null ? null : new Cause(target, causer);
    }

    private bool IsAimedAt(BattleUnit target) => Aimed.Exists(unit => unit.HeroId == target.HeroId);

    /// <summary>Empty where the row names nobody; nothing where the one that it names is not alive.</summary>
    private List<BattleUnit>? Attackers(BattleEventSetting row) => row.TrigNPC1 switch
    {
        0 => [],
        PlayerSide or EnemySide => GetBattleEventExCheckUnits(row.TrigNPC1, false).FindAll(unit => unit.IsAlive),
        _ => battle.AllAliveUnits.FirstOrDefault(unit => unit.HeroId == row.TrigNPC1) is { } unit ? [unit] : null,
    };

    private bool AreRepelled(BattleEventSetting row)
    {
        var targets = GetBattleEventExCheckUnits(row.TargetNPC1, false);
        var causers = GetBattleEventExCheckUnits(row.TrigNPC1, false);
        var needed = row.TriggerParam1A switch { All => targets.Count, 0 => 1, var count => count };
        var counted = row.Round == All ? battle.GetEnemyBattleUnitList.Where(unit => unit.DeadRound == battle.m_nRound) : targets;
        return targets.Count > 0 && counted.Count(unit => !unit.IsAlive && (row.TrigNPC1 == 0 || FellToCauser(unit))) >= needed;

        bool FellToCauser(BattleUnit fallen) => causers.Exists(unit => unit.UnitType == UnitType.Player && unit.m_UniqueId == fallen.KilledGuid);
    }

    private bool HaveArrived(BattleEventSetting row)
    {
        var walkers = GetBattleEventExCheckUnits(row.TrigNPC1, true);
        if (row.TrigNPC1 is not (PlayerSide or EnemySide) && walkers.Count == 0)
            return false;
        var isPlayer = row.TrigNPC1 == PlayerSide || battle.GetPlayerBattleUnitList.Any(unit => unit.HeroId == row.TrigNPC1);
        var goals = places.Where(place => (isPlayer ? place.GetPlayerEventID() : place.GetEnemyEventID()) == row.TriggerParam1A).ToList();
        var needed = Math.Max(1, row.TriggerParam1B);
        if (row.TrigType1 == TriggerType.GoTo)
            return goals.Count(IsTaken) >= needed;
        if (battle.m_NowTurn != (isPlayer ? TurnType.PLAYER : TurnType.ENEMY))
            return false;
        goals.ForEach(goal => goal.isExecute |= IsTaken(goal));
        return goals.Count(goal => goal.isExecute) >= needed;

        bool IsTaken(BattleEventPos goal) => walkers.Exists(unit => unit.IsAlive && unit.m_Pos == goal.vPos);
    }

    /// <summary>Whom an event is about and who has set it off, where its trigger knows.</summary>
    private readonly record struct Cause(BattleUnit? Target, BattleUnit? Causer);
}
