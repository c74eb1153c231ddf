/*
 * Brings a launched battle to its end by win, defeat, retreat or a bare state change, then checks
 * the report waiting on the battle window and the way out. The constructor enters and launches
 * with the speed setting on, so the test bodies start in a running battle. They wipe out one
 * side's units, press a button or set the state, and those that expect a result read it through
 * one shared property: "2" for a win, "1" for a defeat, "0" for a retreat.
 */
using Assets.Modules.Battle;
using Assets.Modules.Maps;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore;
using HeroSpace;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Ui;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace Client.Tests.Battle.Window;

public sealed class EndingTests : BattleFlowTest
{
    public EndingTests()
    {
        Get<PlayerSetting>().DetailSetting!.BattleSpeed = true;
        Enter();
        Launch();
    }

    private static C2M_BattleFinish Report => Wnd.WaitSendProtocol!;

    [Fact]
    public void AWinReportsTheBoardAndWhatWasGathered()
    {
        var quests = Settings.Quests.Take(2).ToArray();
        Wnd.m_AllCollectQuestEvents[quests[0]] = 2;
        Wnd.m_AllBattleEventExList.Clear();
        // Quest 0 starts at 2 and its event adds one, which gives 3. Quest 1 gets 1 from its first
        // event; the event set for round 3 and the locked one add nothing in a battle that ends on
        // turn 1.
        Wnd.m_AllBattleEventExList.AddRange([Lasting(0), Lasting(1), Lasting(1, round: 3), Lasting(1, isLost: true)]);
        Board.AddCaptured(77, 250);
        Board.m_TeamTactics = 40;
        Defeat(Board.GetEnemyBattleUnitList);
        var report = Report;
        // The controller may say twice that it is over.
        Wnd.ChangeState(BattleBase.CtrlState.BattleEnd);

        // The same instance must still be there: a second BattleEnd may not build another report.
        Assert.Same(report, Report);
        Assert.Equal(("2", FirstStage, 1, true), (report.pResult, report.uStageID, report.endTurn, report.KAE));
        Assert.Equal([(quests[0].Id, 3), (quests[1].Id, 1)], report.CollectData.Select(credit => (credit.uQuestID, credit.nCount)));
        Assert.Equal([(77u, 250)], report.MonsterCaptured.Select(check => (check.uEnemyID, CapturedCheck.Decode(check.prob))));
        Assert.Equal(Board.PlayerBirthUnits.Select(unit => (unit.m_BHero!.Id, 40u)), Entries(BattleHeroData.DataType.PlayerHero).Select(hero => (hero.HeroId, hero.Tactic)));
        Assert.Equal(Board.GetEnemyBattleUnitList.Select((unit, i) => (unit.HeroId, i, 0)), Entries(BattleHeroData.DataType.Enemy).Select(enemy => (enemy.EnemyId, (int)enemy.Index, enemy.Hp)));
        // The clock runs at normal pace again, yet the player's own speed setting is left switched
        // on.
        Assert.Equal((1, true), (Clock.Scale, Get<PlayerSetting>().DetailSetting!.BattleSpeed));

        BattleEventEx Lasting(int quest, byte round = 0, bool isLost = false) =>
            new() { isLock = isLost, data = new() { TrigType1 = TriggerType.Alive, Round = round, CompleteQuest = quests[quest].Id } };
    }

    [Fact]
    public void ADefeatOffersWaysToGrowStronger()
    {
        Get<PlayerSetting>().CommonSetting!.DetailSettingMode = true;
        Defeat(Board.AllPlayerUnitList);
        Assert.Equal(("1", true), (Report.pResult, Get<PlayerSetting>().DetailSetting!.BattleSpeed));
        // Unlike a win, which lists the beaten enemies with zero health, a defeat reports no enemy
        // entries.
        Assert.Empty(Entries(BattleHeroData.DataType.Enemy));

        Player.PressTwice<GameOver>("HeroBtn");
        AwaitHub();
        Player.Await<HeroWnd>();
        Assert.False(Get<MapManager>().StageIsPass(FirstStage));
    }

    [Fact]
    public void ARetreatNeedsTheStagesLeaveAndThePlayersYes()
    {
        Wnd.m_StageSetting.CanRetreat = Solution.NO;
        Wnd.OnClickRetreatBtn();
        Player.ReadMessage();
        Assert.False(Wnd.IsOver);

        Wnd.m_StageSetting.CanRetreat = Solution.YES;
        Wnd.OnClickRetreatBtn();
        // The network is held while the report is read, then released so that the exchange can
        // finish and lead to the hub.
        Network.Enabled = false;
        Player.Press<AlertYesNo>("OKClickBtn");
        Assert.Equal("0", Report.pResult);
        Network.Enabled = true;
        AwaitHub();
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void AnEndWithoutAResultIsToldAndLeadsHome()
    {
        // Neither side has been beaten here, so the battle ends with no result to send.
        Wnd.ChangeState(BattleBase.CtrlState.BattleEnd);
        Player.ReadMessage();
        AwaitHub();
        Forgive("BattleResultType Error");
    }

    private static IEnumerable<BattleHeroData> Entries(BattleHeroData.DataType kind) => Report.BattleHeroDatas.Where(entry => entry.dataType == (byte)kind);
}
