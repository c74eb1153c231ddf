/*
 * Battles are fought against a practice server that runs on small tables and stage files written
 * just for it. A test starts a battle with Fight, which returns a finished report of a victory,
 * changes what the case is about, sends the report and checks the reply, the pushed messages, the
 * quests or the letters. The start has to come first, because the report's log of steps is built
 * from the seed in the start's reply. The fixture holds one server and one client signed in as
 * "ann", and xUnit builds it anew for each case, so no progress is carried from one case to
 * another.
 */
using GameCore;
using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using GameCore.FatigueGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MailsGameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using GameCore.VitemsGameCore;
using PracticeServer;
using Vyr.World;

namespace Client.Tests.Practice;

public sealed class BattleTests : IDisposable
{
    /// <summary>Kinds of quests with their two targets. Battles are fought in area 1, against wolves: row 7 with the picture 70.</summary>
    private static readonly string[] AskedOfBattles =
    [
        "ClearStageMulit 0 0", "DepleteAP 0 0", "ClearEasyStage 0 0", "ClearHardStage 0 0", "ClearFreeStage 0 0", "ClearDailyStage 0 0",
        "MonsterPvpBattleTimes 0 0", "MonsterPvpBattleWinTimes 0 0", "ClearStageArea 1 0", "ClearStageArea 2 0",
        "ClearOrderStage 1 0", "ClearOrderStage 2 1", "ClearOrderStageMulit 4 0", "ClearOrderStageMulit 2 1", "ClearGuideStage 1 0", "ConsignQuestItem 30 0",
        "DefeatEnemy 0 0", "DefeatEnemy 7 0", "DefeatEnemy 0 7", "DefeatEnemy 0 70", "DefeatEnemy 70 0", "DefeatEnemy 8 7",
        "DefeatTargetAreaEnemy 1 0", "DefeatTargetAreaEnemy 1 7", "DefeatTargetAreaEnemy 1 70", "DefeatTargetAreaEnemy 1 8", "DefeatTargetAreaEnemy 2 7",
    ];

    /// <summary>
    /// The entries of AskedOfBattles are split at their spaces and become quests from id 100 on, so
    /// each needs three parts: "ClearStageArea 1 0" at index 8 is quest 108 with the targets 1 and
    /// 0. They ask for 99, far more than a test reaches, so they keep counting and none is
    /// finished. Ids in one table refer to rows of others, as stage 1's opinion='1 2' does to two
    /// rows of stage_opinion, so a changed id has to be followed through the tables and the
    /// expected values.
    /// </summary>
    private readonly PracticeFiles _files = new(
        ("hero.xml", "<hero id='1' name='Ann' sort_num='1'/>"),
        ("item.xml", "<item id='1' item_name='Gold' effect_type='物品'/><item id='3' item_name='Ticket' effect_type='物品'/><item id='30' item_name='Ore' effect_type='物品'/><item id='32' item_name='Prize' effect_type='物品'/><item id='31' item_name='Fang' effect_type='物品'/>"),
        ("exp.xml", string.Concat(Enumerable.Range(1, 5).Select(level => $"<exp id='{level}' hero_exp='100' char_exp='100' ap_limit='20'/>"))),
        ("enemy.xml", "<enemy id='7' picid='70' name='Wolf' monster_id='1' drop='31' dropnum='1' dropprob='1'/>"),
        ("stage_area.xml", "<stage_area id='1'/>"),
        ("tutorial.xml", "<tutorial id='1' kind='Main' group_id='1'/><tutorial id='2' kind='Dispersion' group_id='3'/>"),
        ("stage_opinion.xml", "<stage_opinion id='1' act_type='敵方全滅' reward_item='3#5'/><stage_opinion id='2' act_type='指定回合內勝利' act_val1='3' reward_item='3'/>"
            + "<stage_opinion id='3' act_type='指定敵方資訊角色血量％以上' act_val1='8' act_val2='50'/><stage_opinion id='4' act_type='指定敵方資訊角色剩餘數量以上' act_val1='8' act_val2='1'/>"),
        ("battle_event.xml", "<battle_event id='5' stage='1' quest='9'/><battle_event id='6' stage='2' quest='10'/>"),
        ("quest.xml", string.Concat(Enumerable.Range(9, 2).Select(id => $"<quest id='{id}' open='YES' quest_type1='ForBattleEvent' finish_num1='1' get_item='32#4'/>"))
            + "<quest id='11' open='YES' quest_type1='ForBattleEvent' finish_num1='2' get_item='32#1'/>"
            + "<quest id='12' open='YES' quest_type1='TargetCharaLaunch' finish_target1='1' finish_num1='2'/>"
            + string.Concat(AskedOfBattles.Select(asked => asked.Split(' ')).Select((asked, i) =>
                $"<quest id='{100 + i}' open='YES' quest_type1='{asked[0]}' finish_target1='{asked[1]}' finish_target2='{asked[2]}' finish_num1='99'/>"))),
        ("battle_obj.xml", "<battle_obj id='2' objtype='蒐集任務' param='11'/>"),
        ("iap.xml", "<iap group_id='7' sale='YES' name='Card' type='PeriodCard' parameter1='30' parameter4='1'/>"),
        ("system_effect.xml", "<system_effect group_id='1' effect='DailyStageItemDropAdd' integer_parameter='1'/><system_effect group_id='1' effect='StageGetMoneyAdd' percent_parameter='0.5'/>"),
        ("monster.xml", "<monster id='1' name='Wolf'/>"),
        // Room for one more than the first monster. Wolves are caught for certain.
        ("sysval.xml", TestGameData.Least["sysval.xml"] + "<sysval id='38' sp_val='2'/><sysval id='319' sp_val='7'/>"),
        ("dungeon.xml", "<dungeon id='4' open='是' first_bonus='30'><floordata floornum='1' stageid='2'/></dungeon>"),
        ("stage.xml", "<stage id='2' stage_type='地下城'/>"
            + "<stage id='4' alert_monster='7' stage_info='0-1,1-0#1-2,1-7#1-3,1-7/1' opinion='3 4' stage_area_id='1' open='true' stage_type='Daily'/>"
            + "<stage id='3' stage_area_id='1' open='true' stage_type='Daily' drop_prob1='30#1' drop_count_prob1='2#1' drop_prob2='1#1' drop_count_prob2='100#1' opinion='1 1 1'/>"
            + "<stage id='1' alert_monster='7' reward_item='30' stage_info='1' stage_area_id='1' open='true' stage_type='主線_簡單' cost_ap='8' char_exp_reward='150' drop_prob1='30#1' drop_count_prob1='2#1' opinion='1 2'/>"));

    private readonly PracticeServerHost _server;
    private readonly PlainClient _client;

    /// <summary>
    /// The stage file is written before the server starts, so it is there whenever the server reads
    /// it. The client signs in last, and what the server pushes at the login can be read until the
    /// first question is asked.
    /// </summary>
    public BattleTests()
    {
        var stages = Directory.CreateDirectory(Path.Combine(_files.Resources, "StageInfoVyr")).FullName;
        // The name 1.txt goes with stage_info='1' of stage 1. The 2 among the parameters matches
        // the battle_obj row, whose param 11 is the quest that
        // FindsAddUpOverBattlesAndOnlyWhatTheStageHoldsCounts collects for.
        File.WriteAllText(Path.Combine(stages, "1.txt"), """{"cBirthType":1,"uHeroID":7}#{"cEventType":4,"pParam":["0","2","",""]}""");
        _server = _files.StartServer();
        _client = new(_server.Address, "ann");
    }

    [Fact]
    public void AVictoryIsPaidOnceHoweverOftenItIsReported()
    {
        var finish = Fight(out _);
        // What is paid comes from the tables and not from the report's GetItems: 2 Ore from
        // drop_prob1 and drop_count_prob1 of stage 1, 1 Fang for the wolf, and 5 Tickets from
        // '3#5' of the first goal.
        var won = _client.Ask<M2C_BattleFinish>(finish);

        // Passed goals are written as index#1. The battle ended in turn 5, so the first goal (all
        // enemies beaten) is met, while the second (a victory within 3 turns) is missing.
        Assert.Equal((BattleFinishResult.Win, BattleRate.B, "0#1"), (won.Result, won.Rate, won.UpdateStageData!.OpinionPass));
        // The stage gives 150 experience and a level takes 100, which is enough for one level.
        Assert.Equal((1, 2), (won.OldCharacterData!.Level, won.UpdateCharacterData!.Level));
        // The one wolf's drop, whatever items are claimed.
        Assert.Equal([(30u, 2), (31u, 1), (3u, 5)], won.GetItemDatas.Single().GetItems.Select(item => (item.ItemId, item.Count)));
        Assert.Contains(_client.Pushed, message => message is M2C_UpdateItem);
        Assert.Contains(_client.Pushed, message => message is M2C_UpdateFatigue);

        // The very same report is answered again as a victory, but the clear count stays 1 and no
        // items are pushed. Pushed can show this because it doesn't keep the messages of the
        // question before.
        Assert.Equal(1u, _client.Ask<M2C_BattleFinish>(finish).UpdateStageData!.ClearCnt);
        Assert.DoesNotContain(_client.Pushed, message => message is M2C_UpdateItem);

        // This client has never said that anybody saw it.
        using var next = new PlainClient(_server.Address, "ann");
        // A second connection of the same player finds the loot in a letter. There is one letter,
        // although the report was sent twice. The name and the number are joined by a no-break
        // space.
        Assert.EndsWith("Ore\u00A0×2, Fang\u00A0×1, Ticket\u00A0×5", Assert.Single(next.Ask<M2C_LoadMailList>(new C2M_LoadMailList()).Mails).Content);
    }

    [Fact]
    public void AGoalWhoseRewardCantBeReadIsWonWithoutIt()
    {
        var finish = Fight(out _);
        // Turn 3 is still within the limit of 3, so both goals are met. The second goal's reward
        // is '3' without a '#' and a count, so it adds nothing, and item 3 is listed once, for the
        // first goal.
        finish.endTurn = 3;
        var won = _client.Ask<M2C_BattleFinish>(finish);
        Assert.Equal((BattleFinishResult.Win, "0#1/1#1"), (won.Result, won.UpdateStageData!.OpinionPass));
        Assert.Single(won.GetItemDatas.Single().GetItems, item => item.ItemId == 3);
    }

    [Fact]
    public void AGuestWhoIsStillWellMeetsItsGoals()
    {
        var finish = Fight(out _, 4);
        // Stage 4 has the goals 3 and 4, both about enemy row 8. 5 of 9 hit points are about 55 %,
        // which reaches the 50 % of goal 3, and one guest left standing is the 1 that goal 4 asks
        // for.
        finish.AllyHeroDatas = [new() { EnemyId = 8, Hp = 5, MaxHp = 9 }];
        Assert.Equal("0#1/1#1", _client.Ask<M2C_BattleFinish>(finish).UpdateStageData!.OpinionPass);
    }

    [Fact]
    public void APeriodCardAddsToADailyStage_FoughtOrSwept()
    {
        // The 7 in the card number is the group_id of the card in iap.xml. Its effects add one to
        // an item drop and half to the money: 2 + 1 = 3 Ore and 100 × 1.5 = 150 Gold.
        _client.Ask<M2C_GetVitem>(new C2M_GetVitem { CardNo = "BUY7" });
        var won = _client.Ask<M2C_BattleFinish>(Fight(out _, 3));
        // The sweep has to follow the victory, because a stage that was never won is refused with
        // StageRateError. Its reply is of the same type as a battle's, so one check serves both.
        var swept = _client.Ask<M2C_BattleFinish>(new C2M_BattleSkip { uStageID = 3, SkipCount = 1 });

        Assert.All([won, swept], reply => Assert.Equal([(30u, 3), (1u, 150)], reply.GetItemDatas.Single().GetItems.Take(2).Select(item => (item.ItemId, item.Count))));
    }

    [Fact]
    public void ABattleAndASweepThatNobodySawAreNamedAtTheNextLogin()
    {
        _client.Ask<M2C_BattleFinish>(Fight(out _, 3));
        // A sweep's reply has one entry in GetItemDatas for each run, so the Ore is summed over
        // both. The letter must name this total and not the amount of a single run.
        var swept = _client.Ask<M2C_BattleFinish>(new C2M_BattleSkip { uStageID = 3, SkipCount = 2 });
        var count = swept.GetItemDatas.SelectMany(run => run.GetItems).Where(item => item.ItemId == 30).Sum(item => item.Count);
        // The first client stays connected and has not reported that the results were seen, so the
        // new login finds one letter for the battle and one for the sweep.
        using var next = new PlainClient(_server.Address, "ann");
        var mails = next.Ask<M2C_LoadMailList>(new C2M_LoadMailList()).Mails;
        Assert.Equal(2, mails.Length);
        Assert.Single(mails, mail => mail.Content.StartsWith("You have won"));
        Assert.Single(mails, mail => mail.Content.StartsWith("You have swept") && mail.Content.Contains($"×{count}"));
    }

    [Fact]
    public void AllThatWereCaughtAreKept_AndTheNextBattleAsksForRoom()
    {
        var finish = Fight(out _, 4);
        // The mark is set before the entry is repeated, so both wolves carry it. Stage 4 is used
        // because its stage_info names enemy 7 twice; in stage 1 only one wolf would count.
        finish.BattleHeroDatas[0].Captured = true;
        finish.BattleHeroDatas = [.. Enumerable.Repeat(finish.BattleHeroDatas[0], 2)];
        finish.MonsterCaptured = [.. Enumerable.Repeat(new CapturedCheck { uEnemyID = 7, prob = CapturedCheck.Encode(1000) }, 2)];

        Assert.Equal([1u, 1u], _client.Ask<M2C_BattleFinish>(finish).GetNewMonsters);
        // One monster at the start and two caught make three, above the limit of 2 in sysval 38.
        // The catch is kept whole, and only the next start is refused. Fight can't be used here,
        // as it insists on a successful start.
        Assert.Equal(BattleStartResult.MonsterCountMax, _client.Ask<M2C_BattleStart>(new C2M_BattleStart { uStageID = 4 }).Result);
    }

    [Fact]
    public void AChallengePaysOnceAndOnlyInItsOwnStage()
    {
        // The challenge isn't among the player's quests before it is met in a battle, so there is
        // no reward to ask for yet.
        Assert.Equal(M2C_GetQuestReward.ResultType.NoQuestData, _client.Ask<M2C_GetQuestReward>(new C2M_GetQuestReward { QuestXid = 9 }).Result);
        foreach (var isFirst in new[] { true, false })
        {
            var finish = Fight(out _);
            // battle_event ties quest 9 to stage 1 and quest 10 to stage 2. Both are claimed in
            // stage 1, and only quest 9 may be answered.
            finish.CollectData = [new() { uQuestID = 9, nCount = 1 }, new() { uQuestID = 10, nCount = 1 }];
            var challenge = Assert.Single(_client.Ask<M2C_BattleFinish>(finish).NewFinishBattleEventQuest);
            Assert.Equal((9u, true, isFirst), (challenge.QuestID, challenge.IsClear, challenge.NewClear));
            // The prize of '32#4' comes with the battle itself, without a request for the reward:
            // 4 are pushed after the first victory and none after the second, where the challenge
            // is still clear but no longer new.
            var prizes = _client.Pushed.OfType<M2C_UpdateItem>().SelectMany(push => push.UpdateItems).Where(item => item.SettingId == 32);
            Assert.Equal(isFirst ? 4 : 0, prizes.Sum(item => item.Count));
        }
    }

    [Fact]
    public void FindsAddUpOverBattlesAndOnlyWhatTheStageHoldsCounts()
    {
        foreach (var result in new[] { M2C_GetQuestReward.ResultType.NotComplete, M2C_GetQuestReward.ResultType.Success })
        {
            var finish = Fight(out _);
            // Quest 11 needs 2 finds. Each battle claims 50 but is credited with 1, so the reward
            // is refused after the first battle and granted after the second. If the claim were
            // believed, the first would do.
            finish.CollectData = [new() { uQuestID = 11, nCount = 50 }];
            // Thirty fallen wolves are reported where the stage has one, and one Fang is paid.
            finish.BattleHeroDatas = [.. Enumerable.Repeat(finish.BattleHeroDatas[0], 30)];
            Assert.Equal(1, _client.Ask<M2C_BattleFinish>(finish).GetItemDatas[0].GetItems.Single(item => item.ItemId == 31).Count);
            Assert.Equal(result, _client.Ask<M2C_GetQuestReward>(new C2M_GetQuestReward { QuestXid = 11 }).Result);
        }
    }

    [Fact]
    public void ALostBattleCountsForWhoWasTakenIntoIt()
    {
        // The hero's id is given by the server and pushed at the login, so it has to be read
        // before the first question replaces the pushed messages.
        var hero = _client.Pushed.OfType<M2C_LoadHero>().Single().Datas!.Single().Id;
        // Quest 12 asks for two battles with hero 1. The loss "1" counts, "0" adds nothing, and
        // the victory "2" brings the count to two. Were "0" counted as well, the reward would
        // already be ready in the second round.
        foreach (var (result, reward) in new[] { ("1", M2C_GetQuestReward.ResultType.NotComplete), ("0", M2C_GetQuestReward.ResultType.NotComplete), ("2", M2C_GetQuestReward.ResultType.Success) })
        {
            var finish = Fight(out _);
            (finish.pResult, finish.BattleHeroDatas) = (result, [new() { HeroId = hero }]);
            _client.Ask<M2C_BattleFinish>(finish);
            Assert.Equal(reward, _client.Ask<M2C_GetQuestReward>(new C2M_GetQuestReward { QuestXid = 12 }).Result);
        }
    }

    [Fact]
    public void AVictoryCountsForTheQuestsThatTheScreensSayItServes()
    {
        // The test reads the same tables into settings of its own and asks Serves, for each quest,
        // whether the stage helps it. That set must equal the conditions of the quests the server
        // pushed as changed, so a quest missing on either side fails. Stage 1 is a main stage that
        // costs 8 points and stage 4 a daily one without a cost, so the two give different sets.
        var settings = TestGameData.New();
        SettingLoader.LoadGameSetting(settings, _files.Settings);
        foreach (var stage in new[] { 1u, 4u })
        {
            _client.Ask<M2C_BattleFinish>(Fight(out _, stage));
            var counted = _client.Pushed.OfType<M2C_UpdateQuest>().SelectMany(push => push.UpdateQuests!).Select(quest => settings.Quests.Find(quest.QuestXid)!.QuestCondition);
            Assert.Equal(
                settings.Quests.Select(quest => quest.QuestCondition).Where(asked => settings.Stages.Find(stage)!.Serves(asked, settings)).ToHashSet(),
                counted.ToHashSet());
        }
    }

    [Fact]
    public void ABattleThatWasNotFoughtIsRefused()
    {
        var finish = Fight(out _);
        // The checksum no longer fits the steps. The refusal doesn't use up the battle: the next
        // report, whose steps can't be read, gets VerifiesError again and not BattleDataNotFound.
        finish.StepCheck++;
        Assert.Equal(BattleFinishResult.VerifiesError, _client.Ask<M2C_BattleFinish>(finish).Result);
        finish.StepData = [255, 255, 255, 255];
        Assert.Equal(BattleFinishResult.VerifiesError, _client.Ask<M2C_BattleFinish>(finish).Result);
        // No battle was started in stage 2. The steps are still unreadable here, so the missing
        // battle is noticed before they are looked at.
        finish.uStageID = 2;
        Assert.Equal(BattleFinishResult.BattleDataNotFound, _client.Ask<M2C_BattleFinish>(finish).Result);
        Assert.Equal(BattleFinishResult.StageRateError, _client.Ask<M2C_BattleFinish>(new C2M_BattleSkip { uStageID = 1, SkipCount = 1 }).Result);
    }

    [Fact]
    public void ADungeonKeepsItsWoundsAndIsLeftOnce()
    {
        // The stage is a floor of dungeon 4 and can't be started until the dungeon has been
        // entered.
        Assert.Equal(BattleStartResult.StageNotOpen, _client.Ask<M2C_BattleStart>(new C2M_BattleStart { uStageID = 2, battleType = BattleType.Dungeon }).Result);
        Assert.Equal(0, _client.Ask<M2C_IntoDungeon>(new C2M_IntoDungeon { DungeonId = 4 }).Result);

        // The first enemy falls in the first try, so in the second the other one is reported as number 0.
        foreach (var hps in new[] { new[] { 0, 50 }, [10] })
        {
            var loss = Fight(out _, 2, BattleType.Dungeon);
            loss.pResult = "1";
            // Index is the place among the enemies that were still standing. The first try leaves
            // them at 0 and 50, so 100 and 50 are lost. In the second try the survivor is number 0
            // with 10 left, which must be stored as 90 lost for enemy 1.
            loss.BattleHeroDatas = [.. hps.Select((hp, i) => new BattleHeroData { dataType = 2, EnemyId = 7, Hp = hp, MaxHp = 100, Index = (byte)i })];
            _client.Ask<M2C_BattleFinish>(loss);
        }
        var finish = Fight(out var start, 2, BattleType.Dungeon);
        Assert.Equal(4u, start.uDungeonId);
        Assert.Equal([(0, 100u), (1, 90u)], start.DungeonDatas!.Select(data => ((int)data.Index, data.HpLost)).Order());
        // A guest in the dungeon is remembered by its HeroId. It loses 100 − 25 = 75, and this is
        // the only wound left after the victory, as those of the beaten floor's enemies are gone.
        finish.AllyHeroDatas = [new() { HeroId = Guid.NewGuid(), EnemyId = 7, Hp = 25, MaxHp = 100 }];
        Assert.Equal(BattleFinishResult.Win, _client.Ask<M2C_BattleFinish>(finish).Result);
        Assert.Equal(75u, Assert.Single(_client.Ask<M2C_GetDungeonData>(new C2M_GetDungeonData()).Datas).HpLost);
        Assert.Equal(BattleFinishResult.SkipFunctionDidNotOpen, _client.Ask<M2C_BattleFinish>(new C2M_BattleSkip { uStageID = 2, SkipCount = 1 }).Result);

        var left = _client.Ask<M2C_RetreatDungeon>(new C2M_RetreatDungeon { DungeonId = 4 });
        Assert.Equal((0, 1), (left.UpdateCharacterData!.DungeonCount, left.UpdateCharacterData.DungeonClear));
        // Leaving used up the one visit: DungeonCount is 0, so the dungeon can't be entered again.
        Assert.Equal((byte)M2C_IntoDungeon.ResultType.NoTime, _client.Ask<M2C_IntoDungeon>(new C2M_IntoDungeon { DungeonId = 4 }).Result);
    }

    [Fact]
    public void ARetreatFromAFloorLeavesTheGaugesAsTheyWereAndHealsNobody()
    {
        _client.Ask<M2C_IntoDungeon>(new C2M_IntoDungeon { DungeonId = 4 });
        var hero = Guid.NewGuid();
        // The loss "1" stores 10 lost and the gauges at 60. The first retreat "0" raises the loss
        // to 60 but leaves the gauges, though it reports 0. The second claims full health, and the
        // loss stays 60. All three expected values are 60, but only the first comes from hit
        // points.
        foreach (var (result, hp, gauge) in new[] { ("1", 90, 60u), ("0", 40, 0u), ("0", 100, 0u) })
        {
            var finish = Fight(out _, 2, BattleType.Dungeon);
            finish.pResult = result;
            finish.BattleHeroDatas = [new() { HeroId = hero, Hp = hp, MaxHp = 100, Aoyi = gauge, Tactic = gauge }];
            _client.Ask<M2C_BattleFinish>(finish);
        }
        var left = _client.Ask<M2C_GetDungeonData>(new C2M_GetDungeonData()).Datas.Single(data => data.UnitId == hero);
        Assert.Equal((60u, 60u, 60u), (left.HpLost, left.Aoyi, left.Tactic));
    }

    [Theory]
    [InlineData(0, 1, 1), InlineData(0, 7, 0), InlineData(3, 4, 3)]
    public void AVictoryEndsOnlyTheBattleLessonThatIsNext(byte learned, byte reported, byte after)
    {
        var finish = Fight(out _);
        _client.Ask<M2C_ChangeCharacterData>(new C2M_ChangeCharacterData { ChangeType = ChangeDataType.SetTutorialFlag, ChangeId = learned });
        (finish.TStep, finish.DispersionTutorialGroup) = (reported, 3);
        var character = _client.Ask<M2C_BattleFinish>(finish).UpdateCharacterData!;
        // Group 3 is the third bit of TFlag, 1 << 2 = 0b100. It is set in all three cases, whether
        // or not the main step moves on.
        Assert.Equal((after, 0b100), (character.TStep, character.TFlag & 0b100));
    }

    /// <summary>
    /// Starts a battle and returns the report of a victory without sending it, so that the caller
    /// can change it first. The start must succeed; a test that expects a refusal asks for the
    /// start directly.
    /// </summary>
    private C2M_BattleFinish Fight(out M2C_BattleStart start, uint stage = 1, BattleType type = BattleType.Normal)
    {
        start = _client.Ask<M2C_BattleStart>(new C2M_BattleStart { uStageID = stage, battleType = type });
        Assert.Equal(BattleStartResult.Success, start.Result);
        // The log takes the seed of this very start, and the checksum is read after the step was
        // added. A report with steps changed later has to get a new checksum, or it is refused.
        var log = new BattleStepCollection(start.StepSeed);
        log.Add(Guid.NewGuid(), BattleCommand.Atk, 1, 0, 0, 1, 0);
        // By default one wolf has fallen, since Hp is left at 0. Turn 5 is too late for the goal
        // of 3 turns, and the claimed numbers of items 31 and 30 differ from those that are paid,
        // so a test would notice if they were believed.
        return new C2M_BattleFinish
        {
            uStageID = stage,
            battleType = type,
            pResult = "2",
            endTurn = 5,
            StepData = log.ToTransmissionData(),
            StepCheck = log.CheckSum,
            BattleHeroDatas = [new() { dataType = (byte)BattleHeroData.DataType.Enemy, EnemyId = 7, MaxHp = 9 }],
            GetItems = [new(31, 5), new(30, 1)],
        };
    }

    /// <summary>
    /// The client goes before the server it is connected to, and the files go last because the
    /// server runs on them.
    /// </summary>
    public void Dispose()
    {
        _client.Dispose();
        _server.Dispose();
        _files.Dispose();
    }
}
