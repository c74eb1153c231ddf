/*
 * Follows the player through the screens after a battle, from the counting of money and experience
 * over level and challenge windows to the spoils, and then home, into a sweep or into the next
 * fight. Win reaches the result by really entering a stage and felling its enemies, while Show
 * opens it with a prepared answer whose figures can be checked exactly. The screen moves on in
 * steps, so presses have to follow its order. ExpCount, which does the counting of experience, is
 * also tested by itself.
 */
using Assets.Modules.Battle;
using Assets.Modules.Coins;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using BattleSpace;
using Client.Tests.Battle.Window;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Story;
using Vyr.Tools.Preview;
using Vyr.Ui;
using Vyr.Units;

namespace Client.Tests.Battle.Result;

public sealed class ResultFlowTests : BattleFlowTest
{
    private const uint Shore = 300201;
    private const uint Ticket = 3;

    [Fact]
    public void AWinCountsUpShowsItsRewardsAndLeadsHome()
    {
        var reply = Win(FirstStage);
        // The figures are still running before this step, so the money could not be compared
        // earlier.
        Player.WaitFor(() => ResultScreen.m_Step == BattleResult.Step.ShowAddResourceEnd);
        Assert.Equal($"{Get<CoinManager>().Money:N0}", Player.Read<BattleResult>("MoneyText"));
        Assert.Equal(reply.UpdateHeros.Select(hero => hero.Id).Order(), Player.All<UnitInfo>().Select(card => card.NewHeroData!.Id).Order());

        SkipToTheSpoils();
        Assert.Equal(reply.GetItemDatas.SelectMany(group => group.GetItems).Select(item => item.ItemId), Player.All<DropObj>().Select(drop => drop.m_ItemSetting!.Id));
        Assert.Equal(3, Player.All<OptionObj>().Count);
        Assert.False(Player.Sees<BattleResult>("DropLaunchBtn") || Player.Sees<BattleResult>("DropSkipBtn"));
        Player.Hold(Player.All<DropObj>()[0], 1, () => Player.Await<BaseTipObj>());
        Player.AwaitGone<BaseTipObj>();

        // The story step is changed while the result is already open, so the message below shows
        // that it is looked up when the screen is left. Single also demands that exactly one step
        // is pending.
        var step = Get<PlayerSetting>().NextMainFlagLists.Single();
        (step.OtherEvent, step.EventValue) = (OtherEventType.ShowText, SharedStrings.OpensWithStory);
        Player.PressTwice<BattleResult>("DropOkBtn");
        Assert.Equal(Settings.GetString(SharedStrings.OpensWithStory), Player.ReadMessage());
        AwaitHub();
        Assert.Null(WindowHost.Find<BattleResult>());
    }

    [Fact]
    public void AFirstWinIsToldBeforeItsResultAndAStepOfTheStoryAfterIt()
    {
        const uint Crab = 100103;
        // All stages before this one are cleared and the stage itself is not, so the win counts as
        // its first and its closing talk is played.
        ComeBackWith(record => record.Stages = [.. Settings.Stages.Where(stage => stage.Id < Crab).Select(stage => new StageData { StageId = stage.Id, Rate = 4 })]);
        Enter(Crab);
        Launch();
        Defeat(Board.GetEnemyBattleUnitList);
        Player.Await<DialogWnd>(talk => talk.PlayingInfo.uDialogInfoID == 100201);
        Player.Await<BattleResult>();
        SkipToTheSpoils();

        // The step is tied to the clearing of this very stage and opens a talk, which has to wait
        // until the result has been left.
        var flag = Get<PlayerSetting>().NextMainFlagLists[0];
        (flag.TriggerAction, flag.TriggerValue, flag.OtherEvent, flag.EventValue) = (TriggerActionType.ClearStage, Crab, OtherEventType.ShowDialog, 1003);
        // From here on the talk must stay open, so that the test can press its skip button itself.
        Player.ReadsTalks = true;
        Player.PressUntil(Spot.In<BattleResultChallenge>("OkBtn"), () => Player.CanPress<BattleResult>("DropOkBtn"));
        Player.Press<BattleResult>("DropOkBtn");
        Player.Press<DialogWnd>("SkipBtn");
        AwaitHub();
        Assert.False(WindowHost.Find<BattleResult>() != null || Player.Sees<DialogWnd>());
    }

    [Fact]
    public void AStageIsSweptTwiceAndFoughtAgain()
    {
        ComeBackWith(record =>
        {
            // Three tickets are just enough: the first sweep takes two and the second takes one,
            // which leaves 0 for the refusal at the end.
            record.Items = [new ItemData(record.Character.Id, Ticket, 3) { Id = Guid.NewGuid() }];
            record.Stages = [.. Settings.Stages.Where(stage => stage.Id is <= 100104 or Shore).Select(stage => new StageData { StageId = stage.Id, Rate = 4 })];
            (record.Character.Level, record.Character.MainTalkFlag) = (40, Settings.MainFlag.Max(flag => flag.Id));
        });
        Win(Shore);
        SkipToTheSpoils();

        Player.Press<BattleResult>("DropSkipBtn");
        Player.Press<SkipWnd>("PlusBtn");
        Player.PressTwice<SkipWnd>("SkipBtn");
        var first = Player.Await<SkipResultWnd>();
        // This early Close must not take the window away; it is still pressed and read below, and
        // is gone only after the second sweep.
        first.Close();
        Player.Press<SkipResultWnd>("SkipBtn");
        Assert.Equal($"+{2 * Settings.Stages.Find(Shore)!.CharExp}", Player.Read<SkipResultWnd>("GetCharExp"));
        Player.Press<SkipWnd>("CancelBtn");
        Player.Press<SkipResultWnd>("SkipBtn");
        Player.Press<SkipWnd>("SkipBtn");
        // The second sweep shows its result in a new window. Waiting for the old one to go makes
        // sure that the next press reaches the new one.
        Player.WaitFor(() => !first.Alive());
        Player.Press<SkipResultWnd>("SkipBtn");
        // No ticket is left, so a further sweep is answered with a message.
        Assert.Equal(Settings.GetString(3108), Player.ReadMessage());
        Player.Press<SkipResultWnd>("ExitBtn");
        Assert.Equal(("0", 0), (Player.Read<BattleResult>("SkipItemCount"), Get<ItemManager>().GetItemCount(Ticket)));
        // One win, two sweeps and then one more make four clears.
        Assert.Equal(4u, Get<MapManager>().GetStage(Shore)!.ClearCnt);

        // Both settings are switched on so that the restart asks first, which the press on the
        // Yes/No window below relies on.
        Get<PlayerSetting>().CommonSetting!.DetailSettingMode = Get<PlayerSetting>().DetailSetting!.RestartBattleAlert = true;
        Player.Press<BattleResult>("DropLaunchBtn");
        Player.PressTwice<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true });
        Assert.Equal(Shore, Wnd.m_StageSetting.Id);
        Assert.Null(WindowHost.Find<BattleResult>());
    }

    [Fact]
    public void TapsLeadPastALevelAndAChallengeAndARefusedRetryKeepsTheScreen()
    {
        // Who was caught shows behind any number of items.
        var reply = SampleResult.Win(drops: 13);
        // Takes two events with different quests, since rows sharing a quest would be merged into
        // one on the screen.
        var quests = Settings.BattleEvents.Where(row => row.CompleteQuest != 0).DistinctBy(row => row.CompleteQuest).Take(2).ToArray();
        // The first quest has two entries, and the second is the new one.
        reply.NewFinishBattleEventQuest = [.. new[] { 0, 0, 1 }.Select(i => new EventFinishData { BattleEventID = quests[i].Id, QuestID = quests[i].CompleteQuest, NewClear = i == 1 })];
        Show(reply);
        // The first tap only finishes the counting: the final figures are there at once, but the
        // screen has not moved past this step.
        Player.Press<BattleResult>("SkipAniBtn");
        Assert.Single(Player.All<SoundSource>(), sound => sound.Clip?.Name == "unit_levelup");
        Assert.Equal((BattleResult.Step.ShowAddResourceEnd, "12,850"), (ResultScreen.m_Step, Player.Read<BattleResult>("MoneyText")));
        Assert.Equal($"{Settings.Exps.Find(5)!.MonsterExp - 50}", Player.Read(Player.All<UnitInfo>()[^1], "ExpValue"));
        // Two have caught up with the player.
        Assert.Equal([true, false, false, true, false], Player.All<UnitInfo>().Select(card => Player.Sees(Spot.In(card, "LevelLimit"))));
        // The second tap brings up the level window, and only a third one after closing it reaches
        // the end of the animation.
        Player.Press<BattleResult>("SkipAniBtn");
        Player.Press<PlayerLvUpWnd>("OKClickBtn");
        Player.Press<BattleResult>("SkipAniBtn");
        Assert.Equal(BattleResult.Step.AniEnd, ResultScreen.m_Step);

        Player.Pass(1);
        // The three entries make two rows, and only the quest with NewClear is lit.
        Assert.Equal([false, true], Player.All<ResultChallengeRow>().Select(row => Player.Sees(Spot.In(row, "ChallengeOptionLight"))));
        Player.Press<BattleResultChallenge>("OkBtn");
        Player.AwaitGone<BattleResultChallenge>();
        // The last drop is the caught unit, so holding it opens the tip for an enemy and not the
        // one for an item.
        Player.Hold(Player.All<DropObj>()[^1], 1, () => Player.Await<BaseEnemyTipObj>());

        // Without the question the press goes straight to the retry, whose refusal must leave the
        // result open, as the press on DropOkBtn then shows.
        Get<PlayerSetting>().DetailSetting!.RestartBattleAlert = false;
        Player.Press<BattleResult>("DropLaunchBtn");
        Assert.Equal(Settings.GetString(3103), Player.ReadMessage());
        Player.Press<BattleResult>("DropOkBtn");
        AwaitHub();
    }

    [Fact]
    public void AnAnswerThatLacksARecordIsToldAndLeadsHome()
    {
        var reply = SampleResult.Win();
        // The screen needs the old coins to count from, so their absence has to end in a message
        // and the way home.
        reply.OldCoinData = null;
        Show(reply);
        Player.ReadMessage();
        AwaitHub();
        Assert.Null(WindowHost.Find<BattleResult>());
    }

    /// <summary>
    /// In the first row level 6 costs 1000 and level 7 costs 2000. From level 5 with 300 to level 6
    /// with 800 is 700 + 800 = 1500. The bar then stands at 800 / 2000 = 0.4 with 1200 to go. Past
    /// level 7 the cost is 0, which must give a full bar and nothing needed.
    /// </summary>
    [Theory]
    [InlineData(5, 300, 6, 800, 1500, 1, 0.4f, 1200)]
    [InlineData(5, 300, 5, 900, 600, 0, 0.9f, 100)]
    [InlineData(5, 300, 7, 0, 2700, 2, 1, 0)]
    [InlineData(7, 0, 7, 0, 0, 0, 1, 0)]
    public void ExperienceCountsThroughTheLevels(int level, int exp, int newLevel, int newExp, long gain, int rises, float fill, long needed)
    {
        var count = new ExpCount(to => to switch { 6 => 1000, 7 => 2000, _ => 0 }, level, exp, newLevel, newExp);
        // Thirty steps of 0.05 make 1.5, enough to bring the count to its end, and Advance returns
        // true for each level gained on the way.
        Assert.Equal(rises, Enumerable.Range(0, 30).Count(_ => count.Advance(0.05f)));
        Assert.Equal((gain, newLevel, fill, needed), (count.Gain, count.Level, count.Fill, count.Needed));
    }

    [Fact]
    public void NothingIsMissingToTheLevelAfterTheHighest()
    {
        var reply = SampleResult.Win(heroes: 2);
        // The player and the hero are both at level 60, before and after the battle, so the card
        // has no next level to count towards.
        reply.UpdateCharacterData!.Level = reply.OldHeros![0].Level = reply.UpdateHeros![0].Level = 60;
        Show(reply);
        Player.Press<BattleResult>("SkipAniBtn");
        var card = Player.All<UnitInfo>()[0];
        Assert.Equal(("MAX", false, false), (Player.Read(card, "ExpValue"), Player.Sees(Spot.In(card, "ToNext")), Player.Sees(Spot.In(card, "LevelLimit"))));
    }

    private static void Show(M2C_BattleFinish reply)
    {
        Get<LoadingCanvas>().ShowLoading();
        BattleResult.Open(reply);
    }

    private static M2C_BattleFinish Win(uint stage)
    {
        M2C_BattleFinish? reply = null;
        // The listener is added before the stage is entered so that the answer cannot be missed,
        // and it keeps the first one. By the time the result screen is open the answer has
        // arrived, which the return relies on.
        Get<BattleManager>().OnBattleFinish.Add(answer => reply ??= answer);
        Enter(stage);
        Launch();
        Defeat(Board.GetEnemyBattleUnitList);
        Player.Await<BattleResult>();
        return reply!;
    }
}
