/*
 * Checks the rules by which EventTriggers lets a battle event fire, on a board with two units of
 * the player and three enemies. Each test sets the positions, HP, round or state that a rule
 * reads, and then asks Fire, or Holds for the condition of a reinforcement. Some events are asked
 * several times in a row, because having fired, having been locked or having seen a cell must
 * carry over from one call to the next.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore;
using static Assets.Modules.Battle.BattleEventPos;
using static BattleSpace.BattleBase;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace Client.Tests.Battle.Events;

public sealed class EventTriggerTests : TestBattle
{
    /// <summary>
    /// The ids stay clear of 0, 1 and 2, which the rows use in the same fields for groups: 1
    /// matches any unit of the player and 2 any enemy.
    /// </summary>
    private const uint Knight = 11, Squire = 12, Wolf = 21, Boss = 22;

    private readonly List<BattleEventPos> _places = [];
    private readonly BattleUnit _knight, _squire, _wolf, _otherWolf, _boss;

    public EventTriggerTests()
    {
        (_knight, _squire) = (Put(UnitType.Player, Knight, 1, 1), Put(UnitType.Player, Squire, 1, 3));
        (_wolf, _otherWolf, _boss) = (Put(UnitType.Enemy, Wolf, 5, 5), Put(UnitType.Enemy, Wolf, 7, 5), Put(UnitType.Enemy, Boss, 9, 9));
        Battle.m_nRound = 1;
    }

    /// <summary>
    /// A new instance is made at each access, so nothing a test relies on between two calls can sit
    /// in the instance itself.
    /// </summary>
    private EventTriggers Triggers => new(Battle, _places);

    /// <summary>
    /// The boss stands at 9,9. The cell 9,8 touches him and 8,8 is only diagonal. The event is
    /// limited to round 2, which still counts, while round 3 is too late. A pure Attack does not
    /// fire for a mere neighbour.
    /// </summary>
    [Theory]
    [InlineData(TriggerType.Adjacent, 9, 8, 1, true)]
    [InlineData(TriggerType.Adjacent, 8, 8, 1, false)]
    [InlineData(TriggerType.Adjacent, 9, 8, 3, false)]
    [InlineData(TriggerType.AdjacentOrAttack, 8, 9, 2, true)]
    [InlineData(TriggerType.Attack, 8, 9, 1, false)]
    public void NeighboursMeetInStraightLinesAndInTime(TriggerType type, int x, int y, int round, bool fires)
    {
        var meeting = Event(new() { TrigType1 = type, TrigNPC1 = 1, TargetNPC1 = Boss, Round = 2 });
        (_squire.m_Pos, Battle.m_nRound) = (new GridPos(x, y), round);
        Assert.Equal(fires, Fires(meeting));
        Assert.Equal(fires ? _squire : null, meeting.eventUnit);
    }

    [Theory]
    [InlineData(TriggerType.Attack, 1, true)]
    [InlineData(TriggerType.Attack, 0, true)]
    [InlineData(TriggerType.Attack, Squire, false)]
    [InlineData(TriggerType.AdjacentOrAttack, Knight, true)]
    [InlineData(TriggerType.AdjacentOrAttack, 0, false)]
    public void AnAttackCountsWhenItIsConfirmedAndReachesTheTarget(TriggerType type, uint by, bool fires)
    {
        var attack = Event(new() { TrigType1 = type, TrigNPC1 = by, TargetNPC1 = Boss });
        Battle.m_NowFocusUnit = _knight;
        Battle.Plan = new WalkPlan(Battle, _knight) { Targets = [_wolf] };
        // The whole way to SpreadCheck is walked with only the wolf as target, so the refusal
        // below is due to the missing boss and not to the state.
        Pass(CtrlState.ViewMove, CtrlState.Moving, CtrlState.SpreadCheck);
        Assert.False(Fires(attack));
        Battle.Plan = new WalkPlan(Battle, _knight) { Targets = [_wolf, _boss] };
        Pass(CtrlState.ViewMove, CtrlState.Moving);
        Assert.False(Fires(attack));
        // With the boss among the targets nothing fired in Moving; the change to SpreadCheck is
        // what confirms the attack.
        Pass(CtrlState.SpreadCheck);
        Assert.Equal(fires, Fires(attack));
    }

    /// <summary>
    /// A count of -1 asks for all of the target: both wolves are down, which holds for anyone (0)
    /// but not for the knight, who felled one. A count of 0 is content with that one. Round -1
    /// looks at the current round alone, where two enemies fell, so 2 holds and 3 does not. A limit
    /// of round 1 has run out by round 2.
    /// </summary>
    [Theory]
    // The knight has felled a wolf in round 1 and the boss in round 2, the squire the other wolf in round 2.
    [InlineData(0, Wolf, -1, 0, true)]
    [InlineData(0, Wolf, 3, 0, false)]
    [InlineData(Knight, Wolf, -1, 0, false)]
    [InlineData(Knight, Wolf, 0, 0, true)]
    [InlineData(0, Wolf, 0, 1, false)]
    [InlineData(1, 2, 2, -1, true)]
    [InlineData(1, 2, 3, -1, false)]
    [InlineData(0, 99, -1, 0, false)]
    [InlineData(99, Boss, -1, 0, false)]
    public void TheFallenAreCounted(uint by, uint target, int count, int round, bool fires)
    {
        foreach (var (unit, killer, when) in new[] { (_wolf, _knight, 1), (_boss, _knight, 2), (_otherWolf, _squire, 2) })
        {
            // The assignment inside the call moves the battle to the round of the kill and passes
            // the same number on. The rounds go 1, 2, 2, so the battle stands in round 2 when the
            // event is asked.
            unit.UpdateHP(-100, Battle.m_nRound = when, false);
            unit.KilledGuid = killer.m_UniqueId;
        }
        Assert.Equal(fires, Fires(Event(new() { TrigType1 = TriggerType.Repel, TrigNPC1 = by, TargetNPC1 = target, TriggerParam1A = count, Round = round })));
    }

    [Theory]
    // The knight's HP in round 1; he is whole again afterwards. Round 0 stands for never.
    [InlineData(TriggerType.HPRateUp, 50, 3, 50, 3, false)]
    [InlineData(TriggerType.HPRateUp, 50, 3, 49, 0, true)]
    [InlineData(TriggerType.HPRateUp, 50, 0, 50, 0, false)]
    [InlineData(TriggerType.HPRateDown, 50, 0, 49, 1, false)]
    [InlineData(TriggerType.HPRateDown, 50, 0, 50, 0, false)]
    [InlineData(TriggerType.Alive, 0, 2, 1, 3, false)]
    [InlineData(TriggerType.Alive, 0, 2, 0, 0, true)]
    [InlineData(TriggerType.Alive, 2, 0, 100, 0, true)]
    // Of the whole party.
    [InlineData(TriggerType.HPRateUp, 50, 3, 0, 0, true, 1)]
    [InlineData(TriggerType.Alive, 0, 2, 0, 0, true, 1)]
    public void WhatMustHoldIsLostForGood(TriggerType type, int param, int round, int hp, int firesIn, bool isLocked, uint who = Knight)
    {
        var hold = Event(new() { TrigType1 = type, TrigNPC1 = who, TargetNPC1 = who, TriggerParam1A = param, Round = round });
        // Yields the first round in which the event fires, or 0 if it does in none of the four.
        // For example, HPRateUp 50 until round 3 fires in round 3 if the knight had 50 HP, but
        // with 49 in round 1 it is locked at once and his later 100 cannot bring it back.
        var fired = Enumerable.Range(1, 4).FirstOrDefault(now =>
        {
            (Battle.m_nRound, _knight.m_BHero!.m_HP) = (now, now == 1 ? hp : 100);
            return Fires(hold);
        });
        Assert.Equal((firesIn, isLocked), (fired, hold.isLock));
    }

    [Theory]
    [InlineData(TriggerType.GoTo, false)]
    [InlineData(TriggerType.GoToed, true)]
    public void OnlyOneKindRemembersACellThatWasLeft(TriggerType type, bool remembers)
    {
        // Both cells carry the mark 7, and the event wants two of them reached by units of the
        // player.
        _places.AddRange(new[] { 2, 4 }.Select(x => new BattleEventPos { cEventType = EventType.EventPos, vPos = new GridPos(x, 2), pParam = ["7"] }));
        var arrival = Event(new() { TrigType1 = type, TrigNPC1 = 1, TriggerParam1A = 7, TriggerParam1B = 2 });
        (_knight.m_Pos, _wolf.m_Pos) = (_places[0].vPos, _places[1].vPos);
        // The wolf covers the second cell but is an enemy, so only the knight's cell counts.
        Assert.False(Fires(arrival));
        (_knight.m_Pos, _wolf.m_Pos) = (_places[1].vPos, new GridPos(5, 5));
        // The knight has now been on both cells but stands on one. GoToed adds up the two visits;
        // GoTo sees a single occupied cell.
        Assert.Equal(remembers, Fires(arrival));
        _squire.m_Pos = _places[0].vPos;
        // GoTo fires now that both cells are held at the same time. GoToed has fired already and
        // must not do so again.
        Assert.Equal(!remembers, Fires(arrival));
    }

    [Fact]
    public void AChallengeShutsTheSecretOut()
    {
        BattleEventEx[] events = [.. new[] { ConditionType.ChallengeCond, ConditionType.HiddenCond, ConditionType.Other }
            .Select(kind => Event(new() { TrigType1 = TriggerType.Debut, TargetNPC1 = Boss, Conditiontype = kind }))];
        Assert.Equal([events[0], events[2]], Triggers.Fire(events));
        Assert.True(events[1].isLock);
    }

    /// <summary>
    /// The numbers hold when fewer are alive than the parameter says: two enemies live, so 3 holds
    /// and 2 does not. HP rates work the same way, with 49 below 50. Round 1 does not hold while
    /// round 1 is still being played.
    /// </summary>
    [Theory]
    [InlineData(EventCondition.AllEnemyNum, "3", 0, true)]
    [InlineData(EventCondition.AllEnemyNum, "2", 0, false)]
    [InlineData(EventCondition.AllPlayerNum, "3", 0, true)]
    [InlineData(EventCondition.AllPlayerNum, "0", 0, false)]
    [InlineData(EventCondition.EnemyHPRate, "50", Wolf, false)]
    [InlineData(EventCondition.EnemyHPRate, "50", Boss, true)]
    [InlineData(EventCondition.PlayerEnemyHpRate, "50", Squire, true)]
    [InlineData(EventCondition.PlayerHeroHpRate, "50", Squire, false)]
    [InlineData(EventCondition.Round, "1", 0, false)]
    public void AReinforcementWaitsForItsCondition(EventCondition condition, string param, uint watched, bool holds)
    {
        (_wolf.m_BHero!.m_HP, _boss.m_BHero!.m_HP, _squire.m_BHero!.m_HP) = (0, 49, 49);
        // The first parameter is the limit and the third the id of the watched unit; the second is
        // not needed here.
        Assert.Equal(holds, Triggers.Holds(new BattleEventPos { cEventCondition = condition, pParam = [param, "", $"{watched}"] }));
    }

    private static BattleEventEx Event(BattleEventSetting row) => new() { data = row };

    private bool Fires(BattleEventEx happening) => Triggers.Fire([happening]).Count == 1;

    /// <summary>
    /// Units of both sides are built from an enemy row with 100 HP, so an HP value can be read
    /// directly as a percentage.
    /// </summary>
    private BattleUnit Put(UnitType side, uint id, int x, int y) => Place(side, x, y, new EnemySetting { Id = id, level = 1, HP = 100, _IsCanControl = Solution.YES });
}
