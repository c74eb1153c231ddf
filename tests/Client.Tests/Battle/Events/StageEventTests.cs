/*
 * Plays stages of the sample in the battle window and checks what their events leave behind, such
 * as opened chests, buffs, credits for quests, new enemies or the result. A test calls Begin or
 * Open first, since Result and Credits read the open window. It then writes HP or positions
 * straight into the units and calls Arrive, which ends an action on a cell and runs frames until
 * the player may move again or the battle is over.
 */
using Assets.Modules.Battle;
using Assets.Modules.Quests;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.QuestsGameCore;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.Tools.Preview;
using static BattleSpace.BattleBase;

namespace Client.Tests.Battle.Events;

/// <summary>What the events of the sample's stages do when they are played.</summary>
public sealed class StageEventTests : BattleWndTest
{
    private const uint Rowan = 10001, Linnet = 10004;

    /// <summary>
    /// Worked out anew at each read from the events as they stand, so it is None while the battle
    /// is undecided.
    /// </summary>
    private static BattleResultType Result => Board.CheckBattleResult(Wnd.m_AllBattleEventExList);

    private static IEnumerable<(uint, int)> Credits => Wnd.m_AllCollectQuestEvents.Select(credit => (credit.Key.Id, credit.Value));

    [Fact]
    public void AChestOpensOnceForWhoStandsBesideIt()
    {
        Begin(100102);
        Arrive(Unit(Rowan), 2, 7);
        (Board.m_NowFocusUnit = Board.GetEnemyBattleUnitList[0]).SetPos(4, 8, true);
        Wnd.ChangeState(CtrlState.AutoCheckFloorObjIng);
        // The enemy acts in the player's turn here, which then goes on.
        Until(() => Board.ctrlState == CtrlState.ViewMove);
        // Neither Rowan at 2,7 nor the enemy at 4,8 may have opened the chest.
        Assert.Empty(Wnd.m_TempGetBoxs);
        // All three amounts are made equal, so the drop must read 20 whichever of them is used.
        Settings.SpecialValues.Find(901)!.TargetNums = [20, 20, 20];
        (Board.m_NowFocusUnit = Unit(Rowan)).SetPos(3, 7, true);
        // Arrive would run on until the player's next move, past the moment in which the drop is
        // shown, so the state is changed by hand.
        Wnd.ChangeState(CtrlState.SkillTimeLineEnd);
        Until(() => Unit(Rowan).m_InfoObj!.GetBelow<DropObj>() != null);
        Assert.Equal("20", Unit(Rowan).m_InfoObj!.GetBelow<DropObj>()!.Object.Find("ItemCount")!.Get<Text>()!.Content);
        Until(() => IsPlayersMove);
        Arrive(Unit(Rowan), 4, 7);
        // Still a single entry after the second visit.
        Assert.Equal([901u], Wnd.m_TempGetBoxs);
        Assert.False(Board.AllBattleObjs[0].Object.Active);
    }

    [Fact]
    public void TheChestsOwnSeedDecidesWhetherACrabLivesInIt()
    {
        var seen = new HashSet<bool>();
        // Goes on through the seeds until both outcomes have been seen, so neither is left
        // unchecked.
        for (var seed = 1; seen.Count < 2; seed++)
        {
            Begin(100204, seed);
            Arrive(Unit(Rowan), 4, 1);
            // Repeats the roll that is expected of the stage: the first number of a twister with
            // the same seed, where 60 to 99 out of 100 means a crab. Begin hands this seed to the
            // box as well as to the other rolls of the battle.
            var isCrab = new MersenneTwister(seed).Next() % 100 >= 60;
            Assert.Equal((isCrab, true), (Board.GetAliveBattleUnitByPos(new GridPos(5, 1)) != null, Board.AllBattleObjs[0].IsBroken));
            Assert.Equal([903u], Wnd.m_TempGetBoxs);
            // It has faded by now.
            Assert.Equal(isCrab ? "Lodger Crab joins your enemies!" : "Found: Driftwood Chest", Spot.In<BattleWnd>("SkillTipVal").Target!.Get<Text>()!.Content);
            seen.Add(isCrab);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFindCountsOnceEvenIfItIsNeverPlayed(bool hasQuest)
    {
        Get<QuestManager>().LoadData(hasQuest ? [new QuestData { QuestXid = 7101 }] : []);
        Begin(100203);
        Arrive(Unit(Rowan), 1, 7);
        // The second arrival on the same cell must not raise the credit above 1.
        Arrive(Unit(Rowan), 1, 7);
        Assert.Equal([(7101u, 1)], Credits);
        // The credit is given with or without the quest, but the event is only marked as executed
        // when the player has the quest.
        Assert.Equal(hasQuest, Wnd.m_AllBattleEventList[0].isExecute);
    }

    [Fact]
    public void TwoLampsScorchAllEnemiesAndTheFallenLeave()
    {
        Begin(100201);
        var (weak, strong) = (Board.GetEnemyBattleUnitList[0], Board.GetEnemyBattleUnitList[1]);
        // The lamps take 200 HP from each enemy, so 10 is sure to be fatal, while the other enemy
        // survives with its maximum less 200.
        weak.m_BHero!.m_HP = 10;
        Arrive(Unit(Rowan), 2, 2);
        // One lamp alone neither completes the event nor gives its credit.
        Assert.Empty(Credits);
        Arrive(Unit(Rowan), 7, 7);
        Assert.Equal((false, strong.m_BHero!.TotalHPMax - 200), (weak.Object.Active, strong.m_BHero.m_HP));
        Assert.Equal([(7006u, 1)], Credits);
    }

    [Theory]
    [InlineData(11, 2, 10, 9)]
    [InlineData(10, 9, 11, 2)]
    public void TheFirstOfTwoMarksAsksForTheOther(int x, int y, int otherX, int otherY)
    {
        Begin(100107);
        Arrive(Unit(Rowan), 5, 2);
        // The cell 5,2 brings up one event that stays open. Whichever mark is reached first
        // executes it, but the battle is won only when the other has been reached too.
        var call = Assert.Single(Wnd.m_AllBattleEventExList);
        Assert.False(call.isExecute);
        Arrive(Unit(Rowan), x, y);
        Assert.Equal((true, BattleResultType.None), (call.isExecute, Result));
        Arrive(Unit(Rowan), otherX, otherY);
        Assert.Equal(BattleResultType.Player_Win, Result);
    }

    [Fact]
    public void TheWolfCallsHisPackAndItRunsWithoutHim()
    {
        Begin(100104);
        Unit(30005061).m_BHero!.m_HP = Unit(Rowan).m_BHero!.m_HP = 10;
        Arrive(Unit(Rowan), 3, 4);
        // The party starts with four heroes, so the fifth unit on the player's side has joined
        // during the event.
        Assert.Equal((6, 5), (Board.GetEnemyBattleUnitList.Count, Board.AllPlayerUnitList.Count));
        // Only the leader is felled by hand; that the rest are no longer alive after the next
        // arrival is the work of the event.
        Unit(30005061).m_BHero!.m_HP = 0;
        Arrive(Unit(Rowan), 3, 4);
        Assert.DoesNotContain(Board.GetEnemyBattleUnitList, enemy => enemy.IsAlive);
    }

    [Fact]
    public void TheQueensBudIsAtHerSideBeforeTheFirstCommand()
    {
        Begin(100108);
        // Begin has already run to the player's first move, so checking without another step
        // proves that the bud was placed before it.
        Assert.Equal(new GridPos(9, 6), Unit(30008090).m_Pos);
        Assert.Contains(Unit(30008090).m_BHero!.GetAliveBuffS(), buff => buff.XmlData!.Id == 11);
    }

    [Fact]
    public void MarigoldFeedsRowanWhoIsNotLeftInTheEvent()
    {
        Begin(100205);
        Arrive(Unit(Rowan), 11, 5);
        Assert.Contains(Unit(Rowan).m_BHero!.GetAliveBuffS(), buff => buff.XmlData!.Id == 51);
        // A unit still marked as eventing would mean that the scene has not released it.
        Assert.DoesNotContain(Board.AllUnitList, unit => unit.m_IsEventing);
    }

    [Fact]
    public void AnAttacksEventPlaysBeforeItsBlow()
    {
        Begin(100202);
        var (rowan, golem) = (Unit(Rowan), Unit(30109120));
        Arrive(rowan, 7, 4);
        Wnd.ClickPlayerUnit(rowan);
        Until(() => IsPlayersMove);
        Wnd.ClickFloor(Board.GetBattleCell(golem.m_Pos)!);
        Until(() => Board.ctrlState == CtrlState.ATKCheck && !Wnd.m_bIsAniming);
        Wnd.onClickAlertOK();
        // Stops at the first frame in which the buff is there. The golem must still have full HP
        // at that point, which shows that the event comes ahead of the damage; waiting for the
        // player's move first would hide the order.
        Until(() => rowan.m_BHero!.GetAliveBuffS().Any(buff => buff.XmlData!.Id == 41));
        Assert.Equal(golem.m_BHero!.TotalHPMax, golem.m_BHero.m_HP);
        Until(() => IsPlayersMove);
        Assert.True(golem.m_BHero.m_HP < golem.m_BHero.TotalHPMax);
    }

    [Theory]
    [InlineData(100202, Rowan, 11, 4, false, BattleResultType.Player_Win)]
    [InlineData(500102, Rowan, 11, 3, false, BattleResultType.Player_Win)]
    [InlineData(700101, Rowan, 3, 3, true, BattleResultType.Player_Win)]
    [InlineData(700102, 10004222, 5, 6, true, BattleResultType.Enemy_Win)]
    [InlineData(100205, 20004182, 11, 4, true, BattleResultType.Enemy_Win)]
    [InlineData(500101, 30004040, 3, 5, false, BattleResultType.Enemy_Win)]
    [InlineData(800101, 30002080, 2, 1, false, BattleResultType.Enemy_Win)]
    public void ACellOrAFallEndsTheBattle(uint stage, uint row, int x, int y, bool falls, BattleResultType result)
    {
        Begin(stage);
        // The HP has to be 0 before Arrive, because the end of the action sets off the check for
        // the fallen.
        if (falls)
            Unit(row).m_BHero!.m_HP = 0;
        Arrive(Unit(row), x, y);
        Assert.Equal((CtrlState.BattleEnd, result), (Board.ctrlState, Result));
    }

    [Theory]
    [InlineData(3, BattleResultType.None)]
    [InlineData(1, BattleResultType.Enemy_Win)]
    public void ThePupsRunForTheOneGapThatNobodyBars(int thirdHero, BattleResultType result)
    {
        Begin(500101);
        Wnd.TurnEndAlert = false;
        var heroes = Board.AllPlayerControlUnit;
        // Gives the heroes enough HP to stand in the way for four rounds, so that a defeat comes
        // from a pup slipping through and not from a dead party.
        heroes.ForEach(hero => hero.m_BHero!.m_HP = 100_000);
        // The third hero closes the gap at 3,8 and leaves it open at 1,8.
        foreach (var (hero, (x, y)) in heroes.Zip([(3, 2), (3, 5), (thirdHero, 8), (1, 5)]))
            hero.SetPos(x, y, true);
        for (var round = 1; round <= 4 && Board.ctrlState != CtrlState.BattleEnd; round++)
        {
            Wnd.OnClickTurnEndBtn();
            // The round has to be compared too, since it may still look like the player's move
            // right after the click.
            Until(() => Board.ctrlState == CtrlState.BattleEnd || (Board.m_nRound > round && IsPlayersMove));
        }
        Assert.Equal(result, Result);
    }

    [Fact]
    public void EveryStageWithEventsIsWonOnAutoAndCanBeReplayed()
    {
        // Lost stages are collected instead of failing at once, so the last assert names all of
        // them.
        var lost = new List<uint>();
        foreach (var stage in Settings.Stages.Where(SampleEventTests.IsScripted))
        {
            Open(stage.Id);
            if (FightOnAuto() != BattleResultType.Player_Win)
                lost.Add(stage.Id);
            // No reinforcement may still be waiting once its round is past. The comparison is
            // strict because one set for round 1 does not come in round 1 itself.
            Assert.DoesNotContain(Wnd.m_AllBattleEventList, place => !place.isExecute && place.IsReinforcement()
                && place.cEventCondition == BattleEventPos.EventCondition.Round && int.Parse(place.pParam[0]) < Board.m_nRound);

            Assert.True(RecordText.TryRead<ReplayLog>(Wnd.GetReplayLog(), out var log, out _));
            var record = new BattleAllChessData(log.BattleData);
            var own = record.heroDatas.Count(hero => hero.dataType != BattleLogHeroData.DataType.Other);
            // Up to four heroes are launched, but no more than the stage has cells for the player.
            Assert.Equal((stage.Id, Math.Min(4, Board.m_PlayerCells.Count()), Board.GetEnemyBattleUnitList.Count), (record.stageID, own, record.enemyDatas.Length));
            Assert.Equal(stage.Id == 100205, record.heroDatas.Any(hero => hero.SettingId == 20004182));
            // The steps must be numbered from 0 without a gap, and there must be at least two: a
            // record with one step would be compared with 0, 1 and fail.
            Assert.Equal(Enumerable.Range(0, Math.Max(2, record.steps.Length)), record.steps.Select(step => step.nIndex));
            Assert.All(record.heroDatas, hero => Assert.Equal(Unit(hero.SettingId).m_BHero!.TotalMove, hero.GetIntParam()[5]));
        }
        Assert.Empty(lost);
    }
}
