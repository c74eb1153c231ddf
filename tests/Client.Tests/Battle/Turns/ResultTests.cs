/*
 * Checks how the battle decides between going on, a win and a loss. The constructor puts two units
 * on each side and starts from the Empty finish condition; a test then sets conditions, targets,
 * cells or events, changes the battle and reads Result. Nothing is reset within a test, so fallen
 * units, marked cells and rounds add up from one read to the next.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using static Assets.Modules.Battle.BattleFinishCondition;
using static Assets.Modules.Battle.BattleResultType;

namespace Client.Tests.Battle.Turns;

public class ResultTests : TestBattle
{
    private readonly BattleUnit hero, friend, boss, guard;

    public ResultTests()
    {
        (hero, friend, boss, guard) = (Place(UnitType.Player, 1, 1), Place(UnitType.Player, 2, 1), Place(UnitType.Enemy, 5, 5), Place(UnitType.Enemy, 6, 5));
        Battle.m_BattleFinishCondition = Empty;
    }

    /// <summary>
    /// Worked out anew on each read, so a test can change the battle and simply read it again.
    /// </summary>
    private BattleResultType Result => Battle.CheckBattleResult(Battle.m_BattleEventExList);

    [Fact]
    public void WhereBothSidesFallThePlayerWins()
    {
        Assert.Equal(Enemy_Win, After(hero, friend));
        // The heroes have already fallen, so both sides are now empty and the player's win takes
        // precedence.
        Assert.Equal(Player_Win, After(boss, guard));
    }

    /// <summary>
    /// A limit of 10 still allows round 10 and loses in round 11, while a round to hold out to wins
    /// as soon as round 5 is reached. Zero switches either rule off.
    /// </summary>
    [Theory]
    [InlineData(10, 10u, 0, None)]
    [InlineData(11, 10u, 0, Enemy_Win)]
    [InlineData(99, 0u, 0, None)]
    [InlineData(4, 0u, 5, None)]
    [InlineData(5, 0u, 5, Player_Win)]
    public void RoundsDecide(int round, uint limit, int holdOut, BattleResultType result)
    {
        Battle.m_nRound = round;
        Battle.SetRoundLimit(limit);
        Conditions(ResultCondition.Round, ResultCondition.None, holdOut);
        Assert.Equal(result, Result);
    }

    /// <summary>
    /// The earlier of two ends counts. A losing condition at 16 strikes when round 16 begins, so 15
    /// is the last; a limit of 10 lets round 10 be played. Zero means that the end is absent.
    /// </summary>
    [Theory]
    [InlineData(20u, 16, 15)]
    [InlineData(10u, 16, 10)]
    [InlineData(0u, 16, 15)]
    [InlineData(20u, 0, 20)]
    public void TheLastRoundIsTheOneAfterWhichTheBattleIsLost(uint limit, int end, int last)
    {
        Battle.SetRoundLimit(limit);
        // Conditions and parameters are matched by index, so the round sits in the second slot
        // behind a condition that must be passed over.
        Battle.m_BattleFinishCondition = new() { LoseCondition = [ResultCondition.ForceAllDead, ResultCondition.Round], LoseParam = [0, end] };
        Assert.Equal(last, Battle.LastRound);
        Battle.m_nRound = last;
        Assert.Equal((None, false), (Result, Battle.HasTimeRunOut));
        Battle.m_nRound++;
        Assert.Equal((Enemy_Win, true), (Result, Battle.HasTimeRunOut));
    }

    [Fact]
    public void TheLastRoundMayAlsoBeTheOneAfterWhichTheBattleIsWon()
    {
        Battle.SetRoundLimit(20);
        Battle.m_BattleFinishCondition = new() { WinCondition = [ResultCondition.ForceAllDead, ResultCondition.Round], WinParam = [0, 9] };
        // Winning on reaching round 9 makes 8 the last round, although the limit is 20.
        Assert.Equal(8, Battle.LastRound);

        // An event that asks for survival with Round 5 gives 5 itself, not 4, and beats the
        // condition's 8. Once locked it no longer counts.
        Battle.m_BattleEventExList = [new() { data = new() { Conditiontype = BattleEventSetting.ConditionType.WinCond, TrigType1 = BattleEventSetting.TriggerType.Alive, Round = 5 } }];
        Assert.Equal(5, Battle.LastRound);
        Battle.m_BattleEventExList[0].isLock = true;
        Assert.Equal(8, Battle.LastRound);
    }

    [Fact]
    public void AllTargetsMustFallButOneWardIsEnough()
    {
        Conditions(ResultCondition.SpecificDeadforEnemyXml, ResultCondition.SpecificDeadforHeroXml);
        // A third enemy keeps the side standing after boss and guard fall, so the win can come
        // only from the target list. With both lists still empty, neither condition is met.
        Place(UnitType.Enemy, 7, 5);
        Assert.Equal(None, Result);
        Battle.m_DefeatTarget.AddRange([boss, guard]);
        Battle.m_ProtectTarget.AddRange([hero, friend]);

        // The elements run from left to right and the deaths add up: one target of two decides
        // nothing, one ward loses, and the second target wins although a ward is dead.
        Assert.Equal([None, Enemy_Win, Player_Win], [After(boss), After(friend), After(guard)]);
        // A target whose object is destroyed no longer helps to complete the set, so the lost ward
        // decides again.
        guard.Object.Destroy();
        Assert.Equal(Enemy_Win, Result);
    }

    [Fact]
    public void CellsCountOnceTheirSideHasStoodOnThem()
    {
        Conditions(ResultCondition.PointsAll, ResultCondition.PointsOne);
        GridPos ours = new(3, 3), theirs = new(4, 4), gate = new(8, 8);
        // False marks a cell as not yet reached by the side it belongs to.
        Battle.m_CheckingWinPosForPlayer[ours] = Battle.m_CheckingWinPosForEnemy[theirs] = Battle.m_CheckingLosePosForEnemy[gate] = false;

        // The boss on the player's cell and the hero on the enemy's gate change nothing. The hero
        // has left his cell by the time the boss reaches the last one, yet it still counts, and
        // the win outranks the gate already taken.
        Assert.Equal(
            [None, None, None, Enemy_Win, Player_Win],
            [Walk(boss, ours), Walk(hero, ours), Walk(hero, gate), Walk(guard, gate), Walk(boss, theirs)]);

        BattleResultType Walk(BattleUnit unit, GridPos pos)
        {
            unit.m_Pos = pos;
            Battle.UpdateCheckingPos(unit);
            return Result;
        }
    }

    [Theory]
    [InlineData(BattleEventSetting.ConditionType.WinCond, Player_Win)]
    [InlineData(BattleEventSetting.ConditionType.LoseCond, Enemy_Win)]
    public void EventsDecideWhenAllOfTheirKindHaveHappened(BattleEventSetting.ConditionType kind, BattleResultType result)
    {
        // Two events of the kind, one of them still to happen, and a third left at its default
        // kind that never happens and must not hold up the result.
        Battle.m_BattleEventExList = [new() { data = new() { Conditiontype = kind }, isExecute = true }, new() { data = new() { Conditiontype = kind } }, new() { data = new() }];
        Assert.Equal(None, Result);
        Battle.m_BattleEventExList[1].isExecute = true;
        Assert.Equal(result, Result);
    }

    /// <summary>
    /// The empty slots sit at different ends, so a lookup that reads only the first condition would
    /// fail. The parameter belongs to the winning condition at index 1.
    /// </summary>
    private void Conditions(ResultCondition win, ResultCondition lose, int param = 0) => Battle.m_BattleFinishCondition = new()
    {
        WinCondition = [ResultCondition.None, win], WinParam = [0, param], LoseCondition = [lose, ResultCondition.None], LoseParam = [0, 0],
    };

    private BattleResultType After(params BattleUnit[] fallen)
    {
        foreach (var unit in fallen)
            unit.UpdateHP(-100, 1, true);
        return Result;
    }
}
